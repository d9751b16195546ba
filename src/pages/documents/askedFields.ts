import {
  type ApprovalField,
  type ApprovalTask,
  fieldsOf,
  isApprovalFieldVisible,
} from '../../forms/approval/approvalFields'
import type { NextStep } from '../../forms/approval/approvalLists'
import type { RecordValues } from '../../forms/recordText'

const whenHandedOn = { relationAttr: 'auditStatus', relationAttrValue: 'next' }

/** What the sheet that goes around with a document asks for. Each desk fills in its part. */
const sheet: ApprovalField[] = [
  { name: '审核结果', field: 'auditStatus', displayType: 'decision', isRequired: true },
  { name: '审核意见', field: 'auditRemark', displayType: 'opinion' },
  { name: '会签人', field: 'nextTaskDefinitionKey', displayType: 'taskKeyList', isRequired: true, ...whenHandedOn },
  { name: '处室会签', field: 'joinViews', displayType: 'treeDepts', isRequired: true, ...whenHandedOn },
]

/** Each desk signs in a place of its own; the first of them that a step asks for takes the signature. */
const signatureKeys = ['deptSign', 'signature', 'officeSign', 'secSign', 'viceChairmanSign', 'chairmanSign']

type Step = Pick<ApprovalTask, 'entity'>

const keysOf = (step: Step) => fieldsOf(step).map(({ field }) => field)

/** What can be seen at this step. It changes with what was chosen; a signature is always asked for. */
export function askedFields(step: Step, values: RecordValues, nextSteps: NextStep[] = []): ApprovalField[] {
  const keys = keysOf(step)
  const next = nextSteps.find(({ value }) => value === values.nextTaskDefinitionKey)
  const hidden = next?.category === 'CSLS' ? undefined : 'joinViews'
  const asked = sheet.filter(
    field => keys.includes(field.field) && field.field !== hidden && isApprovalFieldVisible(field, values),
  )
  const signature = signatureKeys.find(key => keys.includes(key)) ?? 'signature'
  return [...asked, { name: '手写签名', field: signature, displayType: 'signature', isRequired: true }]
}

/** What is sent of the values: neither what was hidden again, nor what this step has no place for. */
export function sentValues(step: Step, asked: ApprovalField[], values: RecordValues): RecordValues {
  const keys = keysOf(step)
  return Object.fromEntries(
    asked.filter(({ field }) => keys.includes(field)).map(({ field }) => [field, values[field]]),
  )
}
