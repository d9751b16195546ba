import { expect, test } from 'vitest'
import { quarterOf, quarterOptions } from './quarters'

test.each([
  [new Date(2026, 0, 31), ['2026年第1季度', '2025年第4季度'], '2023,2'],
  [new Date(2026, 11, 31), ['2026年第4季度', '2026年第3季度'], '2024,1'],
])('on %s the quarters go back from the current one', (today, newest, oldest) => {
  const options = quarterOptions(oldest, today)
  expect(options.slice(0, 2).map(({ name }) => name)).toEqual(newest)
  expect([options.length, options.at(-1)?.value]).toEqual([12, oldest])
})

test('a quarter that was chosen long ago keeps its name', () => {
  expect(quarterOptions('2022,1', new Date(2026, 0, 31)).at(-1)).toEqual({ name: '2022年第1季度', value: '2022,1' })
})

test.each([
  ['2026,1', '2026-01-01', '2026-03-31'],
  ['2026,4', '2026-10-01', '2026-12-31'],
])('the quarter %s begins and ends with its months', (value, startDate, endDate) => {
  expect(quarterOf(value)).toMatchObject({ startDate, endDate })
})
