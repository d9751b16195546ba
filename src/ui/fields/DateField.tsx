import { dateText, parseDateTime, writeDateTime } from '../dates'
import { pickDate } from './DatePicker'
import type { FieldProps } from './FieldRow'
import { pickOption } from './OptionPicker'
import { initialOptionPath, yearOptions } from './options'
import { PickerField, type PickerFieldLook } from './PickerField'
import { pickTime } from './TimePicker'

interface DateFieldProps extends FieldProps<string | null>, PickerFieldLook {
  /** How the value is written. It also tells what is picked: a day, a day with its time, a time, or a year. */
  format?: string
}

export function DateField({ value, onChange, format = 'yyyy-MM-dd', ...field }: DateFieldProps) {
  const text = dateText(value, format)
  const choose = async () => {
    const picked = await pickText(text, format)
    if (picked !== undefined) onChange(picked)
  }
  // The row that a bare field stands in says what is to be chosen. Years come in a list, as in a select.
  const hint = field.frame === 'bare' || format === 'yyyy' ? '请选择' : `请选择${field.label}`
  return <PickerField {...field} text={text} hint={field.enabled === false ? '' : hint} onOpen={choose} />
}

async function pickText(text: string, format: string): Promise<string | null | undefined> {
  if (format === 'yyyy') return pickYear(text)
  const value = parseDateTime(text, format)
  const picked = await (format.includes('y') ? pickDate(value, format.includes('H')) : pickTime(value))
  return picked && writeDateTime(picked, format)
}

/** Null after "清除". */
async function pickYear(year: string): Promise<string | null | undefined> {
  const options = yearOptions()
  const start = initialOptionPath(options, year || String(new Date().getFullYear()))
  const chosen = await pickOption({ options, start, clearable: year !== '' })
  return chosen && (chosen[0]?.value ?? null)
}
