import { expect, test } from 'vitest'
import { canCheckIn, canJoin, hasEnded, hoursText } from './activityRules'
import { AssocActivityUser } from './assocActivities'

const invited = (joinStatus: string, signInTime: string | null = null) => ({
  ...AssocActivityUser.create(),
  joinStatus,
  signInTime,
})

interface Case {
  status: number | null
  receiveUser: AssocActivityUser | null
  offered?: string
}

test.each<Case>([
  { status: 2, receiveUser: invited('0'), offered: '参加' },
  { status: 2, receiveUser: invited('1') },
  { status: 2, receiveUser: null },
  { status: 3, receiveUser: invited('0'), offered: '打卡' },
  { status: 3, receiveUser: invited('2'), offered: '打卡' },
  { status: 3, receiveUser: invited('1', '2026-05-06 09:00:00') },
  { status: 3, receiveUser: null },
  ...[0, 1, 4, 5, null].map(status => ({ status, receiveUser: invited('0') })),
])('status $status with the reply $receiveUser.joinStatus offers $offered', ({ offered, ...activity }) => {
  expect([canJoin(activity) && '参加', canCheckIn(activity) && '打卡'].filter(Boolean)).toEqual(
    offered ? [offered] : [],
  )
})

test.each([
  ['2026-05-06 09:30', false],
  ['2026-05-06 09:29', true],
  ['2026-05-06 09:30:00', false],
  [null, false],
  ['下周三', false],
])('what ends at %s is over at half past nine: %s', (endTime, over) => {
  expect(hasEnded(endTime, new Date(2026, 4, 6, 9, 30, 40))).toBe(over)
})

test.each([
  ['2026-05-06 09:00:00', '2026-05-06 10:30:00', '1小时'],
  ['2026-05-06 09:00:00', '2026-05-10 12:59:59', '99小时'],
  ['2026-05-06 09:00:00', '2026-05-10 13:00:00', '99+小时'],
  ['2026-05-06 09:00:00', '2026-05-06 07:30:00', '-1小时'],
  ['2026-05-06 09:00:00', null, ''],
])('from %s to %s it lasts %s', (start, end, text) => {
  expect(hoursText(start, end)).toBe(text)
})
