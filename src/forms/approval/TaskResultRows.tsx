import type { ReactNode } from 'react'
import { ErrorBoundary } from '../../app/ErrorBoundary'
import { type ChosenUser, nameOfUser } from '../../ui/pickers/choices'
import { DetailRow } from '../../ui/rows/DetailRow'
import { Signature } from '../../ui/Signature'
import { optionsIn } from '../columns'
import { AttachedFiles } from '../recordKinds'
import { plainText, type RecordValues } from '../recordText'
import {
  type ApprovalField,
  type ApprovalOption,
  type ApprovalTask,
  fieldsOf,
  isApprovalFieldVisible,
} from './approvalFields'

/** What was entered when a step of an approval was done. */
export function TaskResultRows({ task }: { task: ApprovalTask }) {
  const result = task.result ?? {}
  return fieldsOf(task)
    .filter(field => saysSomething(field) && isApprovalFieldVisible(field, result))
    .map(field => (
      <ErrorBoundary key={field.field} instead={<DetailRow label={field.name} />}>
        <Row field={field} result={result} />
      </ErrorBoundary>
    ))
}

const saysSomething = ({ clazz }: ApprovalField) => clazz && clazz !== 'other'

interface RowProps {
  field: ApprovalField
  result: RecordValues
}

function Row({ field, result }: RowProps) {
  const read = resultKinds[field.displayType] ?? plainText
  return <DetailRow label={field.name} value={read(result[field.field], { field, result })} />
}

/** How an entered value reads, by the field's `displayType`. Other kinds read as they are written. */
const resultKinds: Record<string, (value: unknown, row: RowProps) => ReactNode> = {
  file: value => <AttachedFiles value={value} />,
  fileList: value => <AttachedFiles value={value} />,
  radio: optionTitle,
  select: optionTitle,
  // The server keeps the people as text.
  treePerson: value =>
    optionsIn<ChosenUser>(value as string)
      .map(nameOfUser)
      .join(','),
  taskKeyList: (_, { result }) => plainText(result.nextTaskDefinitionKeyTitle),
  signature: (value, { field }) => (value ? <Signature path={plainText(value)} alt={field.name} /> : null),
}

function optionTitle(value: unknown, { field }: RowProps) {
  return optionsIn<ApprovalOption>(field.optionValue).find(option => String(option.value) === String(value))?.title
}
