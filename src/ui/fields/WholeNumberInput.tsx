import type { FieldProps } from './FieldRow'
import { FormInput } from './FormInput'
import { useWholeNumber, type WholeNumber } from './wholeNumber'

interface WholeNumberInputProps extends Omit<FieldProps<unknown>, keyof WholeNumber>, WholeNumber {
  inputWidth?: number
}

/** A whole number to type. */
export const WholeNumberInput = ({ value, onChange, ...field }: WholeNumberInputProps) => (
  <FormInput {...field} {...useWholeNumber({ value, onChange })} />
)
