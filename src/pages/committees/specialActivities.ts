import { AttachFile } from '../../records/files'
import { approvedHeader, Dept, sender } from '../../records/members'
import { SysCategory } from '../../records/publicity'
import { integer, type RecordOf, record, text } from '../../records/record'

/** An activity that a committee or a line of work applies for. */
export const SpecialActivity = record({
  ...approvedHeader,
  title: text,
  startTime: text,
  endTime: text,
  type: text,
  content: text,
  types: () => [SpecialActivityType],
  attachList: () => [AttachFile],
  ...sender,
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
  ...approvedHeader,
  activityId: text,
  activity: () => SpecialActivity,
  typeId: text,
  typeName: text,
  sysCategory: () => SysCategory,
})
