import { bool, header, integer, type RecordOf, record, text } from './record'

export const FormDefinition = record({
  ...header,
  referId: text,
  groupName: text,
  formName: text,
  formKey: text,
  formType: text,
  formCategory: text,
  workflowKey: text,
  formCode: text,
  formBody: () => FormBody,
  sortOrder: integer,
  formData: () => FormContent,
  formDataId: text,
  sys: bool,
  rootEntity: text,
  entityId: text,
  entity: () => FormEntity,
})
export type FormDefinition = RecordOf<typeof FormDefinition>

const FormBody = record({
  id: text,
  sortOrder: integer,
  bodyName: text,
  subForms: () => [FormDefinition],
})

export const FormContent = record({
  ...header,
  formId: text,
  content: text,
})
export type FormContent = RecordOf<typeof FormContent>

const FormEntity = record({
  ...header,
  title: text,
  entityName: text,
  tableName: text,
  comment: text,
  isCrTable: bool,
  isTablePrefix: bool,
  fields: () => [EntityField],
  sys: bool,
})

const EntityField = record({
  ...header,
  entityId: text,
  columnName: text,
  fieldName: text,
  type: text,
  clazz: text,
  sqlType: text,
  title: text,
  nullable: bool,
  lengths: integer,
  enums: text,
  comment: text,
  referEntity: text,
  isPointer: bool,
  referField: text,
  self: text,
  defaultValue: text,
  cascadeInsert: bool,
  cascadeUpdate: bool,
  cascadeDelete: bool,
  cascadeSelect: bool,
  ignoreSelect: bool,
  selectType: integer, // not the true or false of that name in a form's columns
  isCommitSet: bool,
  sortOrder: integer,
})
