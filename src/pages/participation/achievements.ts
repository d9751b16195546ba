import { Document } from '../../records/documents'
import { AttachFile } from '../../records/files'
import { AdoptTag } from '../../records/manuscripts'
import { approvedHeader, Dept, QzUser, sender } from '../../records/members'
import { bool, header, integer, type RecordOf, record, skippedList, text } from '../../records/record'

/** What came of a member's or a unit's part in politics. */
export const Achievement = record({
  ...approvedHeader,
  type: text,
  title: text,
  content: text,
  desc: text,
  url: text,
  attachList: () => [AttachFile],
  publishStatus: bool,
  publishTime: text,
  auditUserId: text,
  auditRemark: text,
  auditTime: text,
  ...sender,
  commendFileId: text,
  commendFile: () => AttachFile,
  commendDeptId: text,
  commendDept: () => Dept,
  commendTime: text,
  grantDeptId: text,
  grantDept: () => Dept,
  adoptList: () => [AdoptTag],
  awardList: () => [AchievementAward],
  awardCount: integer,
  notices: skippedList,
  status: integer,
  auditStatus: text,
  top: integer,
})
export type Achievement = RecordOf<typeof Achievement>

const AchievementAward = record({
  ...header,
  achievementId: text,
  achievement: () => Achievement,
  ...sender,
  documentId: text,
  document: () => Document,
  userList: () => [AchievementAwardUser],
})

const AchievementAwardUser = record({
  ...header,
  referId: text,
  userId: text,
  user: () => QzUser,
})

export const achievementTypeNames: Record<string, string> = { 2: '调研工作', 6: '机制建设', 7: '民主监督' }
