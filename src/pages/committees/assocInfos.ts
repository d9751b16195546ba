import { author, type ModuleRecords } from '../../forms/lists/moduleRecords'
import { AttachFile } from '../../records/files'
import { approvedHeader, Dept, sender } from '../../records/members'
import { integer, type RecordOf, record, text, type Unread } from '../../records/record'

/** News that a member of the entrepreneurs' association reports. */
export const AssocContent = record({
  ...approvedHeader,
  title: text,
  content: text,
  attachList: () => [AttachFile],
  ...sender,
  specialDeptId: text,
  specialDept: () => Dept,
  userDeptId: text,
  userDept: () => Dept,
  publishTime: text,
  status: integer,
  auditStatus: text,
})
export type AssocContent = RecordOf<typeof AssocContent>

export const infos = {
  module: '/admin/entre/assoc/content',
  formCode: 'App_ZMGZWYH_XXFB',
  detailTitle: '信息详情',
  searchKey: 'title',
  lines: { 发布人: author },
  endMark: 'never',
} satisfies ModuleRecords<Unread<AssocContent>>
