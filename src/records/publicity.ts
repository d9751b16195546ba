import { AttachFile } from './files'
import { approvedHeader, Dept, sender } from './members'
import { bool, header, integer, type RecordOf, record, shortHeader, skippedList, text } from './record'

export const PublicityContent = record({
  ...approvedHeader,
  category: text,
  title: text,
  type: text,
  activityType: text,
  url: text,
  content: text,
  desc: text,
  activityTime: text,
  year: integer,
  isAudit: bool,
  startTime: text,
  endTime: text,
  types: () => [PublicityContentType],
  videoId: text,
  video: () => AttachFile,
  thumbId: text,
  thumb: () => AttachFile,
  coverId: text,
  cover: () => AttachFile,
  attachId: text,
  attach: () => AttachFile,
  attachList: () => [AttachFile],
  ...sender,
  userDeptId: text,
  userDept: () => Dept,
  specialDeptId: text,
  specialDept: () => Dept,
  publishStatus: bool,
  publishTime: text,
  delete: integer, // a number here, true or false elsewhere
  status: integer,
  auditStatus: text,
  top: integer,
  sortOrder: integer,
})
export type PublicityContent = RecordOf<typeof PublicityContent>

export const PublicityContentType = record({
  ...shortHeader,
  referId: text,
  typeId: text,
  typeCode: text,
  typeName: text,
})
export type PublicityContentType = RecordOf<typeof PublicityContentType>

export const SysCategory = record({
  ...header,
  categoryKey: text,
  name: text,
  code: text,
  typeKey: text,
  sortOrder: integer,
  parentId: text,
  struType: integer,
  flag: integer,
  ty: text,
  icon: text,
  enable: bool,
  remark: text,
  deptId: text,
  dept: () => Dept,
  children: skippedList, // a tree arrives flat, linked by parentId
})
export type SysCategory = RecordOf<typeof SysCategory>
