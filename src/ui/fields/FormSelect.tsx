import type { FieldProps } from './FieldRow'
import { pickOption } from './OptionPicker'
import { initialOptionPath, type Option, optionDisplayName } from './options'
import { PickerField, type PickerFieldLook } from './PickerField'

interface SelectProps extends FieldProps<string | null>, PickerFieldLook {
  options: Option[]
}

interface FormSelectProps extends SelectProps {
  /** Offers "清除", which gives null. */
  clearable?: boolean
}

export function FormSelect({ clearable, ...select }: FormSelectProps) {
  const empty = select.options.length === 0
  return <Select {...select} hint={empty ? '暂无选项' : undefined} onOpen={() => !empty && choose(select, clearable)} />
}

/** A select over departments, which may still be on their way from the server when it is opened. */
export function TreeSelectField(select: SelectProps) {
  return <Select {...select} onOpen={() => choose(select)} />
}

async function choose({ options, value, onChange }: SelectProps, clearable = false) {
  const start = initialOptionPath(options, value)
  const chosen = await pickOption({ options, start, clearable: clearable && !!value })
  if (chosen) onChange(chosen.at(-1)?.value ?? null)
}

interface ShownSelectProps extends SelectProps {
  hint?: string
  onOpen: () => void
}

function Select({ options, value, hint, ...field }: ShownSelectProps) {
  // A value without a name isn't a missing one.
  return <PickerField {...field} text={optionDisplayName(options, value)} hint={value ? '' : hint} />
}
