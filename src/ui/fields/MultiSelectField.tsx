import { given } from '../../app/loaded'
import { MultiSelectPage, type NamedOption } from '../pickers/MultiSelectPage'
import { choose } from './choose'
import type { FieldProps } from './FieldRow'
import { PickerField } from './PickerField'

interface MultiSelectFieldProps<Option> extends FieldProps<Option[]> {
  options: Option[]
}

/** Several options of a plain list. */
export function MultiSelectField<Option extends NamedOption>(props: MultiSelectFieldProps<Option>) {
  const { value, onChange, options, ...field } = props
  const chosen = value ?? []
  const page = { title: field.label, chosen }
  const open = () => choose(given(options), known => <MultiSelectPage {...page} options={known} />, onChange)
  return <PickerField {...field} text={chosen.map(({ name }) => name).join(',')} onOpen={open} />
}
