import { useRef } from 'react'
import { choose } from './choose'
import type { FieldProps } from './FieldRow'
import { OptionPicker } from './OptionPicker'
import { asLoaded, initialOptionPath, type Offered, type Option, optionDisplayName } from './options'
import { hintFor, PickerField, type PickerFieldLook } from './PickerField'
import { isMissing } from './validation'

interface SelectProps extends FieldProps<string | null>, PickerFieldLook {
  options: Offered
}

interface FormSelectProps extends SelectProps {
  /** Offers "清除", which gives null. */
  clearable?: boolean
}

export function FormSelect(select: FormSelectProps) {
  const empty = asLoaded(select.options).value?.length === 0
  return <Select {...select} hint={empty ? '暂无选项' : undefined} closed={empty} />
}

/** A select over departments. */
export const TreeSelectField = (select: SelectProps) => <Select {...select} />

interface ShownSelectProps extends FormSelectProps {
  hint?: string
  /** A tap opens nothing. */
  closed?: boolean
}

function Select({ options, value, onChange, hint, closed, clearable, enabled = true, ...field }: ShownSelectProps) {
  const offered = asLoaded(options)
  // The owner may look the choice up in what came after the sheet had been opened.
  const latest = useRef(onChange)
  latest.current = onChange

  const picker = (each: Option[]) => (
    <OptionPicker options={each} start={initialOptionPath(each, value)} clearable={clearable && !isMissing(value)} />
  )
  const take = (chosen: Option[]) => latest.current(chosen.at(-1)?.value ?? null)
  const open = () => !closed && choose(offered, picker, take)
  return (
    <PickerField
      {...field}
      enabled={enabled || offered.state === 'failed'}
      text={offered.value && optionDisplayName(offered.value, value)}
      hint={hintFor(offered, !isMissing(value), hint)}
      onOpen={enabled ? open : offered.ready}
    />
  )
}
