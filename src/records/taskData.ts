import { bool, double, header, integer, type RecordOf, record, text } from './record'

export const TaskCommit = record({
  ...header,
  workflowId: text,
  workflowKey: text,
  workflowDefId: text,
  taskId: text,
  taskName: text,
  taskCategory: text,
  taskKey: text,
  commit: bool,
  json: text,
  envJson: text,
  userId: text,
})
export type TaskCommit = RecordOf<typeof TaskCommit>

export const ProcessParam = record({
  ...header,
  userId: text,
  workflowId: text,
  workflowKey: text,
  taskId: text,
  taskKey: text,
  name: text,
  field: text,
  clazz: text,
  integerVal: integer,
  longVal: text, // too long for a number
  doubleVal: double,
  boolVal: bool,
  strVal: text,
  info: () => TaskParamDef,
  infoId: text,
  paramType: integer,
  processParam: bool,
  taskParam: bool,
  path: text,
  taskCondition: bool,
  taskConditionName: text,
})
export type ProcessParam = RecordOf<typeof ProcessParam>

export const TaskParamDef = record({
  ...header,
  workflowKey: text,
  taskEntityId: text,
  taskKey: text,
  method: integer,
  name: text,
  field: text,
  clazz: text,
  displayType: text,
  paramValue: text,
  optionType: text,
  optionValue: text,
  paramType: integer,
  isRequired: bool,
  isReadable: bool,
  isWritable: bool,
  nextTaskAssignee: bool,
  processParam: bool,
  taskParam: bool,
  taskCondition: bool,
  taskConditionName: text,
  path: text,
  relationAttr: text,
  relationAttrValue: text,
  relationAttrOp: text,
})
export type TaskParamDef = RecordOf<typeof TaskParamDef>
