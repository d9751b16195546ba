import { dateText } from '../ui/dates'

/** A record as the server sends it. */
export type RecordValues = Record<string, unknown>

/** What a record holds under a path such as "user.dept.deptName"; undefined where something on the way is missing. */
export const lookupRecordPath = (record: RecordValues, path: string) =>
  path.split('.').reduce<unknown>((value, key) => (value as RecordValues | null | undefined)?.[key], record)

/** Numbers and truth values read as they are written, records and lists don't read at all. */
export const plainText = (value: unknown) => (typeof value === 'object' || value === undefined ? '' : String(value))

/** The text of a field, which may show several values of the record: the parts of an address, days and hours. */
export function fieldValueText(record: RecordValues, keys: string[]): string {
  const texts = keys.map(key => plainText(lookupRecordPath(record, key)))
  if (keys[0] === 'days' && keys[1] === 'hours') return `共计${texts[0]}天${texts[1]}小时`
  return texts.join('')
}

/** Start and end. Where nobody chose times only the days are shown; plain days stand as they were entered. */
export function periodTexts([start, end]: unknown[], withTimes: boolean): string[] {
  const pattern = withTimes ? 'yyyy-MM-dd HH:mm' : 'yyyy/MM/dd'
  const asEntered = !withTimes && !plainText(start).includes(':')
  return [start, end].map(time => (asEntered ? plainText(time) : dateText(time, pattern)))
}
