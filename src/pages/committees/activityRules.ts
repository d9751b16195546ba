import { formatDateTimeMinutes, parseDateTime, writeDateTime } from '../../ui/dates'
import { type StatusTable, statusTags } from '../../ui/TagChip'
import type { AssocActivity } from './assocActivities'

type Invitation = Pick<AssocActivity, 'status' | 'receiveUser'>

export const canJoin = ({ status, receiveUser }: Invitation) => status === 2 && receiveUser?.joinStatus === '0'

/** Whoever comes is welcome, also after having declined. */
export const canCheckIn = ({ status, receiveUser }: Invitation) =>
  status === 3 && receiveUser !== null && !receiveUser.signInTime

/** To the minute, as it was chosen. */
export function hasEnded(endTime: string | null | undefined, now: Date): boolean {
  const end = formatDateTimeMinutes(endTime)
  return end !== '' && end < writeDateTime(now, minutes)
}

/** How long an activity lasts, in whole hours. */
export function hoursText(startTime: string | null, endTime: string | null): string {
  const [start, end] = [startTime, endTime].map(time => parseDateTime(time ?? '', minutes))
  if (!start || !end) return ''
  const hours = Math.trunc((end.getTime() - start.getTime()) / 3600_000)
  return `${hours > 99 ? '99+' : hours}小时`
}

const minutes = 'yyyy-MM-dd HH:mm'

export const activityStatuses: StatusTable = {
  0: ['待提交', 'red'],
  1: ['待发布', 'orange'],
  2: ['待举办', 'orange'],
  3: ['正在举办', 'green'],
  4: ['已结束', 'gray'],
  5: ['已取消', 'red'],
}
export const activityStatusTag = statusTags(activityStatuses)
