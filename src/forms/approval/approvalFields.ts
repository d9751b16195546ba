import type { FieldFormat } from '../../ui/fields/validation'
import type { RecordValues } from '../recordText'

/** One thing that a step of an approval asks for. */
export interface ApprovalField extends FieldFormat {
  /** The label. */
  name: string
  field: string
  displayType: string
  isRequired?: boolean | null
  /** What the entered value is; "other" and none mean that it says nothing about the record. */
  clazz?: string | null
  /** Options as JSON, see `ApprovalOption`. */
  optionValue?: string | null
  /** The field is there only for certain values of these other fields, which are joined by ",". */
  relationAttr?: string | null
  relationAttrOp?: string | null
  relationAttrValue?: string | null
}

export interface ApprovalOption {
  title: string
  value: unknown
}

/** One step of an approval. */
export interface ApprovalTask {
  id: string
  referId: string
  name?: string | null
  taskKey?: string | null
  entity?: { fields?: ApprovalField[] | null } | null
  /** What was entered, once the step is done. */
  result?: RecordValues | null
}

export const fieldsOf = (task: Pick<ApprovalTask, 'entity'>) => task.entity?.fields ?? []

/** Whether one of the fields that this one depends on has such a value. */
export function isApprovalFieldVisible(field: ApprovalField, values: RecordValues): boolean {
  const { relationAttr, relationAttrOp, relationAttrValue } = field
  if (relationAttr === null || relationAttr === undefined) return true
  const holds = relations[relationAttrOp ?? '1']
  return relationAttr.split(',').some(name => holds?.(textOf(values[name]), textOf(relationAttrValue)))
}

type Text = string | undefined

const relations: Record<string, (value: Text, reference: Text) => boolean> = {
  1: (value, reference) => value === reference,
  2: (value, reference) => value !== reference,
  3: (value, reference) => numberIn(value) > numberIn(reference),
  4: (value, reference) => numberIn(value) >= numberIn(reference),
  5: (value, reference) => numberIn(value) < numberIn(reference),
  6: (value, reference) => numberIn(value) <= numberIn(reference),
  7: () => true,
}

const textOf = (value: unknown): Text => (value === null || value === undefined ? undefined : String(value))

/** Compared with what isn't a number, nothing is greater or less. */
const numberIn = (text: Text) => (text?.trim() ? Number(text) : Number.NaN)

/** Check boxes that exclude each other name the others. */
export const excludedBy = ({ relationAttr, relationAttrOp }: ApprovalField): string[] =>
  relationAttr && relationAttrOp === '7' ? relationAttr.split(',') : []

/**
 * What is sent for the entered values. Where the decision points away from the next step, the approval ends. That
 * stands in the copy alone: were the request refused, it would end an approval that is granted later.
 */
export function approvalBody(fields: ApprovalField[], values: RecordValues): RecordValues {
  const nextStep = fields.find(({ displayType }) => displayType === 'taskKeyList')
  const decision = textOf(values[nextStep?.relationAttr ?? ''])
  if (decision === undefined || decision === textOf(nextStep?.relationAttrValue)) return values
  return { ...values, nextTaskDefinitionKey: 'EndEvent', nextTaskDefinitionKeyTitle: null }
}
