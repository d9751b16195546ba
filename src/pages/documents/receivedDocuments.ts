import { AttachFile } from '../../records/files'
import { approvedHeader, Dept, QzUser } from '../../records/members'
import { header, integer, type RecordOf, record, text } from '../../records/record'

/** An official document that the office has received. */
export const ReceivedDocument = record({
  ...approvedHeader,
  userId: text,
  deptId: text,
  dept: () => Dept,
  issuanceUnit: text,
  copies: text,
  source: text,
  year: text,
  docNo: text,
  secret: text,
  incident: text,
  title: text,
  docFileId: text,
  docFile: () => AttachFile,
  receiveDate: text,
  attachList: () => [AttachFile],
  deptList: () => [ReceivedDocumentDept],
  receiveDept: () => ReceivedDocumentDept,
  receiveUser: () => ReceivedDocumentUser,
  status: integer,
  auditStatus: text,
})
export type ReceivedDocument = RecordOf<typeof ReceivedDocument>

/** A department that a document was passed on to. */
const ReceivedDocumentDept = record({
  ...header,
  referId: text,
  deptId: text,
  deptName: text,
  dept: () => Dept,
})

/** Somebody to whom a document was passed on. */
const ReceivedDocumentUser = record({
  ...header,
  referId: text,
  userId: text,
  userName: text,
  user: () => QzUser,
})
