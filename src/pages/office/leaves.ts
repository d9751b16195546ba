import { approvedHeader, Dept } from '../../records/members'
import { integer, type RecordOf, record, text, type Unread } from '../../records/record'

/** A leave of the office's staff, or the cancellation of one, which reports the time that was really taken. */
export const LeaveApplication = record({
  ...approvedHeader,
  leaveType: text,
  userId: text,
  username: text,
  type: text,
  startTime: text,
  endTime: text,
  days: integer,
  hours: integer,
  reason: text,
  deptId: text,
  dept: () => Dept,
  qzJob: text,
  referLeaveId: text,
  referLeave: () => LeaveApplication,
  status: integer,
  auditStatus: text,
})
export type LeaveApplication = RecordOf<typeof LeaveApplication>

/** The values of `leaveType`. */
export const leaveKinds = { leave: '1', cancellation: '2' }

export const isCancellation = ({ leaveType }: Unread<LeaveApplication>) => leaveType === leaveKinds.cancellation

/** Only a leave that was granted can be cancelled. */
export const isCancellable = ({ leaveType, status }: LeaveApplication) => leaveType === leaveKinds.leave && status === 2

export const durationOf = ({ days, hours }: LeaveApplication) => `共计${days ?? 0}天${hours ?? 0}小时`
