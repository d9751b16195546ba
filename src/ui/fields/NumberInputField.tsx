import { type FieldProps, FieldRow } from './FieldRow'
import { InputRow } from './InputRow'

/** A whole number to type or to count up and down. A missing one counts as 0. */
export function NumberInputField({ value, onChange, ...field }: FieldProps<number>) {
  return (
    <FieldRow {...field} layout="line">
      <InputRow label={field.label} value={value ?? 0} onChange={onChange} />
    </FieldRow>
  )
}
