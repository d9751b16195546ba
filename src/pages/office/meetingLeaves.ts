import { Meeting } from '../../records/meetings'
import { approvedHeader, sender } from '../../records/members'
import { integer, type RecordOf, record, text } from '../../records/record'

/** A member's request to be excused from a meeting. */
export const MeetingLeave = record({
  ...approvedHeader,
  type: text,
  title: text,
  meetingId: text,
  meeting: () => Meeting,
  reason: text,
  ...sender,
  applyTime: text,
  status: integer,
  auditStatus: text,
})
export type MeetingLeave = RecordOf<typeof MeetingLeave>
