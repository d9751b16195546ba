import { Document } from '../../records/documents'
import { AttachFile } from '../../records/files'
import { approvedHeader, Dept, QzUser } from '../../records/members'
import { bool, header, integer, type RecordOf, record, text } from '../../records/record'

/** Where the entrepreneurs' association keeps its activities. */
export const activityModule = '/admin/entre/assoc/activity'

export const AssocActivity = record({
  ...approvedHeader,
  title: text,
  startTime: text,
  endTime: text,
  address: text,
  content: text,
  qrCode: text,
  userCount: integer,
  documentId: text,
  document: () => Document,
  documentFileId: text,
  documentFile: () => AttachFile,
  attachList: () => [AttachFile],
  presenterList: () => [AssocActivityPresenter],
  remark: text,
  userList: () => [AssocActivityUser],
  userId: text,
  user: () => QzUser,
  userDeptId: text,
  userDept: () => Dept,
  publishStatus: bool,
  publishTime: text,
  status: integer,
  /** What the member who asks has replied to the invitation. */
  receiveUser: () => AssocActivityUser,
})
export type AssocActivity = RecordOf<typeof AssocActivity>

export const AssocActivityUser = record({
  ...header,
  activityId: text,
  userId: text,
  user: () => QzUser,
  joinStatus: text,
  signIn: bool,
  signInTime: text,
  status: integer,
})
export type AssocActivityUser = RecordOf<typeof AssocActivityUser>

const AssocActivityPresenter = record({
  ...header,
  activityId: text,
  userId: text,
  username: text,
  user: () => QzUser,
})
