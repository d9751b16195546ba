import { bool, header, integer, type RecordOf, record, text } from '../../records/record'
import { parseDateTime, writeDateTime } from '../../ui/dates'

export const HolidayCalendar = record({
  ...header,
  year: integer,
  name: text,
  beginTime: text,
  endTime: text,
  totalDay: integer,
  enable: bool,
  repairDay: bool,
  dayList: () => [HolidayDay],
})
export type HolidayCalendar = RecordOf<typeof HolidayCalendar>

/** A day on which the office works to make up for a holiday. */
export const HolidayDay = record({ ...header, referId: text, day: text })
export type HolidayDay = RecordOf<typeof HolidayDay>

type Schedule = Pick<HolidayCalendar, 'beginTime' | 'totalDay'>

/** The office counts the days that lie between the first and the last: seven from 1 October end on the 8th. */
export function lastDay({ beginTime, totalDay }: Schedule): string | null {
  const last = beginTime ? parseDateTime(beginTime, 'yyyy-MM-dd') : undefined
  last?.setDate(last.getDate() + (totalDay ?? 1))
  return last ? writeDateTime(last, 'yyyy-MM-dd') : null
}
