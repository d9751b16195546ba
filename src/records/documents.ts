import { AttachFile } from './files'
import { FormContent, FormDefinition } from './formDefinitions'
import { approvedHeader, Dept, QzUser } from './members'
import { bool, header, integer, type RecordOf, record, text } from './record'

export const Document = record({
  ...approvedHeader,
  category: integer,
  docType: text,
  userId: text,
  deptId: text,
  dept: () => Dept,
  subject: text,
  qzNo: text,
  source: text,
  year: text,
  docNo: integer,
  docNoType: integer,
  copies: text,
  secret: text,
  priority: text,
  redHeader: text,
  signer: text,
  mainSend: text,
  copyTo: text,
  attachment: text,
  issuanceUnit: text,
  issuanceDate: text,
  editionUnit: text,
  editionDate: text,
  annotation: text,
  content: text,
  countersign: bool,
  signerList: () => [DocumentSigner],
  attachList: () => [AttachFile],
  status: integer,
  auditStatus: text,
  publishStatus: bool,
  publishTime: text,
  formId: text,
  form: () => FormDefinition,
  formDataId: text,
  formData: () => FormContent,
  templateId: text,
  template: () => DocumentTemplate,
  userList: () => [DocumentUserLink],
  receiveUser: () => DocumentUserLink,
  generatePdf: bool,
  taskAssignee: text,
})
export type Document = RecordOf<typeof Document>

const DocumentUserLink = record({
  ...header,
  referId: text,
  userId: text,
  username: text,
  user: () => QzUser,
})

const DocumentSigner = record({
  ...header,
  referId: text,
  userId: text,
  user: () => QzUser,
  sortOrder: integer,
})

const DocumentTemplate = record({
  ...header,
  category: integer,
  type: text,
  title: text,
  formId: text,
  form: () => FormDefinition,
  formName: text,
  formKey: text,
  delete: bool,
  enable: bool,
})
