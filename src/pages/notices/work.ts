import { AttachFile } from '../../records/files'
import { Dept, QzUser, sender } from '../../records/members'
import { ReadReceipt } from '../../records/readReceipts'
import { bool, header, integer, type RecordOf, record, shortHeader, text } from '../../records/record'

/** What the office gives others to do. */
export const WorkAssignment = record({
  ...header,
  siteId: text,
  title: text,
  content: text,
  attachList: () => [AttachFile],
  status: integer,
  publishStatus: bool,
  publishTime: text,
  deptId: text,
  dept: () => Dept,
  deptList: () => [WorkAssignmentDept],
  users: () => [WorkAssignmentReceipt],
  /** The member's own; none before it was opened. */
  receiveUser: () => WorkAssignmentReceipt,
  receiveDept: () => WorkAssignmentDept,
  crUserId: text,
})
export type WorkAssignment = RecordOf<typeof WorkAssignment>

const WorkAssignmentDept = record({ ...shortHeader, workId: text, deptId: text, dept: () => Dept })

export const WorkAssignmentReceipt = record({
  ...header,
  userId: text,
  user: () => QzUser,
  workId: text,
  look: bool,
  lookTime: text,
})
export type WorkAssignmentReceipt = RecordOf<typeof WorkAssignmentReceipt>

/** What an organisation reports of a year or a quarter. */
export const WorkSummary = record({
  ...header,
  siteId: text,
  title: text,
  type: text,
  year: integer,
  quarter: integer,
  summary: text,
  advise: text,
  nextPlan: text,
  ...sender,
  receiveDeptId: text,
  receiveDept: () => Dept,
  status: integer,
  publishStatus: bool,
  publishTime: text,
  attachList: () => [AttachFile],
  lookUserList: () => [ReadReceipt],
  lookUser: () => ReadReceipt,
})
export type WorkSummary = RecordOf<typeof WorkSummary>
