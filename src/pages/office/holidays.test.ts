import { expect, test } from 'vitest'
import { lastDay } from './holidays'

test.each([
  ['2024-10-01', 7, '2024-10-08'],
  ['2024-10-01', 0, '2024-10-01'],
  ['2024-10-01', null, '2024-10-02'],
  ['2024-12-30', 3, '2025-01-02'],
  ['2024-02-28', 1, '2024-02-29'],
  ['2023-02-28', 1, '2023-03-01'],
  [null, 7, null],
])('a holiday from %s with %s days ends on %s', (beginTime, totalDay, endTime) => {
  expect(lastDay({ beginTime, totalDay })).toBe(endTime)
})
