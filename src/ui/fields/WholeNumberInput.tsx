import type { FieldProps } from './FieldRow'
import { FormInput } from './FormInput'
import { useWholeNumber, type WholeNumber } from './wholeNumber'

interface WholeNumberInputProps extends Omit<FieldProps<unknown>, keyof WholeNumber>, WholeNumber {
  inputWidth?: number
}

/** A whole number that is only typed, and may be missing. */
export const WholeNumberInput = ({ value, onChange, ...field }: WholeNumberInputProps) => (
  <FormInput {...field} {...useWholeNumber({ value, onChange })} />
)
