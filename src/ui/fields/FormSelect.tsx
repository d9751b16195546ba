import { useRef } from 'react'
import { isEmpty } from '../../app/loaded'
import { choose } from './choose'
import type { FieldProps } from './FieldRow'
import { OptionPicker } from './OptionPicker'
import { asLoaded, initialOptionPath, type Offered, type Option, optionDisplayName } from './options'
import { hintFor, PickerField, type PickerFieldLook } from './PickerField'
import { isMissing } from './validation'

interface FormSelectProps extends FieldProps<string | null>, PickerFieldLook {
  options: Offered
  /** Offers "清除", which gives null. */
  clearable?: boolean
}

/** Chooses one of a list or, as what is also called a TreeSelectField, of a tree. */
export function FormSelect({ options, value, onChange, clearable, enabled = true, ...field }: FormSelectProps) {
  const offered = asLoaded(options)
  const isChosen = !isMissing(value)
  const empty = isEmpty(offered)
  // The owner may look the choice up in what came after the sheet had been opened.
  const latest = useRef(onChange)
  latest.current = onChange

  const picker = (each: Option[]) => (
    <OptionPicker options={each} start={initialOptionPath(each, value)} clearable={clearable && isChosen} />
  )
  const take = (chosen: Option[]) => latest.current(chosen.at(-1)?.value ?? null)
  const open = () => !empty && choose(offered, picker, take)
  return (
    <PickerField
      {...field}
      enabled={enabled || offered.state === 'failed'}
      text={offered.value && optionDisplayName(offered.value, value)}
      hint={hintFor(offered, isChosen, empty ? '暂无选项' : undefined)}
      onOpen={enabled ? open : offered.ready}
    />
  )
}
