import { AttachFile } from './files'
import { approvedHeader, Dept, QzUser } from './members'
import { bool, header, integer, type RecordOf, record, shortHeader, text } from './record'

export const Meeting = record({
  ...approvedHeader,
  type: text,
  reportDate: text,
  reportStartTime: text,
  reportEndTime: text,
  deptId: text,
  dept: () => Dept,
  title: text,
  startTime: text,
  endTime: text,
  address: text,
  content: text,
  qrCode: text,
  attachList: () => [AttachFile],
  noticeAttachId: text,
  noticeAttachList: () => [AttachFile],
  presenters: () => [MeetingPresenter],
  remark: text,
  publishStatus: bool,
  publishTime: text,
  status: integer,
  userId: text,
  user: () => QzUser,
  users: () => [MeetingUser],
  userCount: integer,
  noticeTypes: text,
  offlineNotice: bool,
  platformNotice: bool,
  smsNotice: bool,
  telephoneNotice: bool,
  noticeCycle: integer,
  beginTask: bool,
  endTask: bool,
  signFileId: text,
  signFile: () => AttachFile,
  receiveUser: () => MeetingUser,
  smsContent: text,
})
export type Meeting = RecordOf<typeof Meeting>

const MeetingUser = record({
  ...header,
  meetingId: text,
  userId: text,
  user: () => QzUser,
  joinStatus: text,
  signIn: bool,
  signInTime: text,
  status: integer,
})

const MeetingPresenter = record({
  ...shortHeader,
  meetingId: text,
  userId: text,
  username: text,
  user: () => QzUser,
})
