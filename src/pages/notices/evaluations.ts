import { Document } from '../../records/documents'
import { AttachFile } from '../../records/files'
import { FormDefinition } from '../../records/formDefinitions'
import { Dept, QzUser, sender } from '../../records/members'
import { bool, header, integer, type RecordOf, record, shortHeader, skippedMap, text } from '../../records/record'

/** Tells members that their year is evaluated, and by which method. */
export const EvaluationNotice = record({
  ...header,
  siteId: text,
  title: text,
  content: text,
  year: integer,
  ...sender,
  status: integer,
  publishStatus: bool,
  publishTime: text,
  documentId: text,
  document: () => Document,
  methodId: text,
  method: () => EvaluationMethod,
  userList: () => [EvaluationResult],
  receiveUser: () => EvaluationResult,
})
export type EvaluationNotice = RecordOf<typeof EvaluationNotice>

/** Somebody who is evaluated, with the forms that were filled in. */
const EvaluationResult = record({
  ...shortHeader,
  referId: text,
  userId: text,
  user: () => QzUser,
  formDataList: () => [EvaluationFormData],
})

const EvaluationFormData = record({
  ...header,
  noticeId: text,
  methodId: text,
  formId: text,
  form: () => EvaluationForm,
  resultId: text,
  userId: text,
  user: () => QzUser,
})

export const EvaluationForm = record({
  ...header,
  title: text,
  type: text,
  year: integer,
  desc: text,
  formId: text,
  form: () => FormDefinition,
  userId: text,
  deptId: text,
  dept: () => Dept,
  delete: bool,
  enable: bool,
})
export type EvaluationForm = RecordOf<typeof EvaluationForm>

export const EvaluationMethod = record({
  ...header,
  siteId: text,
  title: text,
  year: text,
  content: text,
  status: text,
  publishStatus: bool,
  publishTime: text,
  startTime: text,
  endTime: text,
  userId: text,
  deptId: text,
  dept: () => Dept,
  formList: () => [EvaluationMethodForm],
  attachList: () => [AttachFile],
})
export type EvaluationMethod = RecordOf<typeof EvaluationMethod>

/** A form's place in a method. */
const EvaluationMethodForm = record({
  ...header,
  referId: text,
  formId: text,
  form: () => EvaluationForm,
  sortOrder: integer,
  formData: skippedMap,
})
