import { Meeting } from '../../records/meetings'
import { Dept, QzUser, WorkFlowInfo } from '../../records/members'
import { header, integer, type RecordOf, record, text } from '../../records/record'

/** A member's request to be excused from a meeting. */
export const MeetingLeave = record({
  ...header,
  workflowId: text,
  workFlowInfo: () => WorkFlowInfo,
  type: text,
  title: text,
  meetingId: text,
  meeting: () => Meeting,
  reason: text,
  userId: text,
  user: () => QzUser,
  deptId: text,
  dept: () => Dept,
  applyTime: text,
  status: integer,
  auditStatus: text,
})
export type MeetingLeave = RecordOf<typeof MeetingLeave>
