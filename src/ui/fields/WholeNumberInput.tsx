import type { FieldProps } from './FieldRow'
import { FormInput } from './FormInput'

interface WholeNumberInputProps extends Omit<FieldProps<string | null>, 'value'> {
  /** Records hold a number until somebody edits it. */
  value: string | number | null | undefined
  inputWidth?: number
}

/** A whole number to type. Emptied it is null, since the server takes no empty text for a number. */
export const WholeNumberInput = ({ value, onChange, ...field }: WholeNumberInputProps) => (
  <FormInput {...field} inputMode="numeric" value={value?.toString()} onChange={text => onChange(digitsIn(text))} />
)

/** Chinese keyboards write wide digits, too. */
export const digitsIn = (text: string) => text.normalize('NFKC').replace(/\D/g, '') || null
