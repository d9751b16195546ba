import { AttachFile } from '../../records/files'
import { Dept, QzUser, WorkFlowInfo } from '../../records/members'
import { bool, header, integer, type RecordOf, record, text } from '../../records/record'

/** What a partner reports, or a project that is to be approved. */
export const CooperationData = record({
  ...header,
  workflowId: text,
  workFlowInfo: () => WorkFlowInfo,
  type: text,
  title: text,
  content: text,
  desc: text,
  url: text,
  attachList: () => [AttachFile],
  userId: text,
  user: () => QzUser,
  deptId: text,
  dept: () => Dept,
  publishStatus: bool,
  publishTime: text,
  delete: bool,
  status: integer,
  auditStatus: text,
  auditTime: text,
})
export type CooperationData = RecordOf<typeof CooperationData>
