import { AttachFile } from '../../records/files'
import { approvedHeader, sender } from '../../records/members'
import { bool, integer, type RecordOf, record, text } from '../../records/record'

/** What a partner reports, or a project that is to be approved. */
export const CooperationData = record({
  ...approvedHeader,
  type: text,
  title: text,
  content: text,
  desc: text,
  url: text,
  attachList: () => [AttachFile],
  ...sender,
  publishStatus: bool,
  publishTime: text,
  delete: bool,
  status: integer,
  auditStatus: text,
  auditTime: text,
})
export type CooperationData = RecordOf<typeof CooperationData>
