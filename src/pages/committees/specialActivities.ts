import { AttachFile } from '../../records/files'
import { Dept, QzUser, WorkFlowInfo } from '../../records/members'
import { SysCategory } from '../../records/publicity'
import { header, integer, type RecordOf, record, text } from '../../records/record'

/** An activity that a committee or a line of work applies for. */
export const SpecialActivity = record({
  ...header,
  workflowId: text,
  workFlowInfo: () => WorkFlowInfo,
  title: text,
  startTime: text,
  endTime: text,
  type: text,
  content: text,
  types: () => [SpecialActivityType],
  attachList: () => [AttachFile],
  userId: text,
  user: () => QzUser,
  deptId: text,
  dept: () => Dept,
  userDeptId: text,
  userDept: () => Dept,
  specialDeptId: text,
  specialDept: () => Dept,
  status: integer,
  auditStatus: text,
  publishTime: text,
})
export type SpecialActivity = RecordOf<typeof SpecialActivity>

const SpecialActivityType = record({
  ...header,
  workflowId: text,
  workFlowInfo: () => WorkFlowInfo,
  activityId: text,
  activity: () => SpecialActivity,
  typeId: text,
  typeName: text,
  sysCategory: () => SysCategory,
})
