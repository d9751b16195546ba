import { expect, test } from 'vitest'
import { isOpenForUpload } from './dues'

const [start, end] = ['2024-05-06 08:00:00', '2024-05-08 18:00:00']

test.each([
  ['before the period', start, end, '2024-05-06 07:59:59', false],
  ['at its first moment', start, end, '2024-05-06 08:00:00', false],
  ['within it', start, end, '2024-05-06 08:00:01', true],
  ['at its last moment', start, end, '2024-05-08 18:00:00', false],
  ['within one that was sent to the minute', '2024-05-06 08:00', '2024-05-08 18:00', '2024-05-08 17:59:59', true],
  ['without an end', start, null, '2024-05-07 08:00:00', false],
  ['without a beginning', null, end, '2024-05-07 08:00:00', false],
])('%s', (_, startTime, endTime, now, open) => {
  expect(isOpenForUpload({ startTime, endTime }, new Date(now.replace(' ', 'T')))).toBe(open)
})
