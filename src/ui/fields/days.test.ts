import { expect, test } from 'vitest'
import { writeDateTime } from '../dates'
import { daysOfMonth, extendRange, nearestDay } from './days'

const may = (day: number, hour = 0) => new Date(2024, 4, day, hour)

test.each([
  ['the first tap starts a range', [], 8, [8]],
  ['the second ends it', [8], 12, [8, 12]],
  ['the second may be the earlier one', [8], 3, [3, 8]],
  ['the same day twice is a range of one day', [8], 8, [8, 8]],
  ['the third starts anew', [3, 8], 5, [5]],
])('%s', (_, range, tapped, next) => {
  expect(
    extendRange(
      range.map(day => may(day)),
      may(tapped),
    ),
  ).toEqual(next.map(day => may(day)))
})

test('a moment outside the calendar opens it at the nearest day', () => {
  const opensAt = (moment: Date) => nearestDay(moment, may(10), may(20))
  expect([may(2, 9), may(15, 9), may(20, 9), may(28, 9)].map(opensAt)).toEqual([may(10), may(15), may(20), may(20)])
})

test('a month has its own days', () => {
  const february = daysOfMonth(new Date(2024, 1, 14)).map(day => writeDateTime(day, 'MM-dd'))
  expect([february.length, february[0], february.at(-1)]).toEqual([29, '02-01', '02-29'])
})
