import { AttachFile } from './files'
import { Dept, QzUser, sender } from './members'
import { ReadReceipt } from './readReceipts'
import { bool, header, integer, type RecordOf, record, text } from './record'

export const DuesNotice = record({
  ...header,
  title: text,
  year: integer,
  startTime: text,
  endTime: text,
  ...sender,
  attachList: () => [AttachFile],
  expenseList: () => [DuesExpense],
  users: () => [DuesNoticeReceiver],
  status: integer,
  publishStatus: bool,
  publishTime: text,
  lookUserList: () => [ReadReceipt],
  lookUser: () => ReadReceipt,
  receiveUser: () => DuesNoticeReceiver,
})
export type DuesNotice = RecordOf<typeof DuesNotice>

export const DuesExpense = record({
  ...header,
  noticeId: text,
  notice: () => DuesNotice,
  title: text,
  year: integer,
  startTime: text,
  endTime: text,
  userId: text,
  user: () => QzUser,
  userDeptId: text,
  userDept: () => Dept,
  deptId: text,
  dept: () => Dept,
  attachList: () => [AttachFile],
  status: integer,
  delete: integer, // a number here, true or false elsewhere
  publishTime: text,
  lookUserList: () => [ReadReceipt],
  lookUser: () => ReadReceipt,
})
export type DuesExpense = RecordOf<typeof DuesExpense>

const DuesNoticeReceiver = record({
  ...header,
  referId: text,
  userId: text,
  user: () => QzUser,
  look: bool,
  lookTime: text,
})
