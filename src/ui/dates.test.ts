import { expect, test } from 'vitest'
import {
  dateText,
  formatDateSlashes,
  formatDateTimeMinutes,
  formatRelativeDateTime,
  parseDateTime,
  writeDateTime,
} from './dates'

test.each([
  ['2024-03-01 08:30:15', '2024-03-01 08:30', '2024/03/01'],
  ['2024-03-01 08:30:00.0', '2024-03-01 08:30', '2024/03/01'],
  ['2024-03-01 08:30', '2024-03-01 08:30', '2024/03/01'],
  ['2024-03-01T08:30:15', '2024-03-01 08:30', '2024/03/01'],
  ['2024-3-1', '2024-03-01 00:00', '2024/03/01'],
  ['0000-00-00 00:00:00', '', ''],
  ['2024-02-30 08:00:00', '', ''],
  ['三月一日', '', ''],
  ['', '', ''],
  [null, '', ''],
])('%s reads "%s" and "%s"', (sent, minutes, slashes) => {
  expect(formatDateTimeMinutes(sent)).toBe(minutes)
  expect(formatDateSlashes(sent)).toBe(slashes)
})

const noon = '2024-05-10 12:00:00'
const newYear = '2024-01-01 09:00:00'

test.each([
  [noon, '2024-05-10 00:00:00', '今天 00:00'],
  [noon, '2024-05-10 18:05:00', '今天 18:05'],
  [noon, '2024-05-09 23:59:59', '昨天 23:59'],
  [noon, '2024-05-08 00:00:00', '前天 00:00'],
  [noon, '2024-05-07 23:59:59', '05-07 23:59'],
  [noon, '2024-05-11 08:00:00', '05-11 08:00'],
  [noon, '2023-05-10 12:00:00', '2023-05-10 12:00'],
  [newYear, '2023-12-31 23:00:00', '2023-12-31 23:00'],
  [noon, '', ''],
  [noon, undefined, ''],
])('at %s, %s reads "%s"', (now, sent, shown) => {
  expect(formatRelativeDateTime(sent, new Date(now))).toBe(shown)
})

test.each([
  ['2024-03-07 8:5', 'yyyy-MM-dd HH:mm', '2024-03-07 08:05'],
  ['2024', 'yyyy', '2024'],
  ['07:05', 'HH:mm', '07:05'],
  ['2024年03月', 'yyyy年MM月', '2024年03月'],
  ['2024-03-01', 'yyyy-MM-dd HH:mm', undefined],
  ['', 'yyyy', undefined],
])('"%s" as %s is read and written as %s', (text, pattern, written) => {
  const date = parseDateTime(text, pattern)
  expect(date && writeDateTime(date, pattern)).toBe(written)
})

test.each([
  ['2024-05-01 08:30:00', 'yyyy-MM-dd HH:mm', '2024-05-01 08:30'],
  ['2024-05-01 08:30', 'yyyy-MM-dd', '2024-05-01'],
  ['2024-05-01', 'yyyy-MM-dd HH:mm', '2024-05-01 00:00'],
  ['09:05:00', 'HH:mm', '09:05'],
  [2024, 'yyyy', '2024'],
  [new Date(2024, 0, 1).getTime(), 'yyyy-MM-dd', '2024-01-01'],
  ['五月初', 'yyyy-MM-dd', '五月初'],
  [null, 'yyyy-MM-dd', ''],
  [{ year: 2024 }, 'yyyy-MM-dd', ''],
])('%s as %s reads "%s"', (value, pattern, text) => {
  expect(dateText(value, pattern)).toBe(text)
})
