import { Document } from '../../records/documents'
import { AttachFile } from '../../records/files'
import { approvedHeader, Dept, QzUser } from '../../records/members'
import { bool, header, integer, type RecordOf, record, shortHeader, text } from '../../records/record'

/** Written by the general office, or by one of the committees. */
export const Notice = record({
  ...approvedHeader,
  documentId: text,
  document: () => Document,
  documentFileId: text,
  documentFile: () => AttachFile,
  deptId: text,
  dept: () => Dept,
  title: text,
  category: text,
  type: text,
  content: text,
  isPublic: bool,
  isAudit: bool,
  noticeDate: text,
  attachId: text,
  attach: () => AttachFile,
  publishStatus: bool,
  publishTime: text,
  author: text,
  userCount: integer,
  orgs: () => [NoticeDept],
  users: () => [NoticeReceiver],
  receiveUser: () => NoticeReceiver,
  auditUsers: () => [NoticeUser],
  enable: bool,
  userId: text,
  publicDate: text,
  loseDate: text,
  status: integer,
  auditStatus: text,
  auditTime: text,
  taskAssignee: text,
})
export type Notice = RecordOf<typeof Notice>

/** The values of `type`. */
export const noticeTypes = { committee: '1', office: '2' }

/** Somebody whom a notice is for. */
const NoticeReceiver = record({
  ...shortHeader,
  noticeId: text,
  userId: text,
  user: () => QzUser,
  sortOrder: integer,
  look: bool,
  lookTime: text,
})

/** Somebody who approves a notice. */
const NoticeUser = record({
  ...header,
  noticeId: text,
  userId: text,
  username: text,
  qzUser: () => QzUser,
  sortOrder: integer,
})

const NoticeDept = record({ ...shortHeader, noticeId: text, deptId: text, dept: () => Dept })
