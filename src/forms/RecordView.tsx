import type { ReactNode } from 'react'
import { Harmless } from '../app/Harmless'
import { useLoaded } from '../app/loaded'
import { useLayer } from '../app/stack'
import { LoadFailure } from '../ui/LoadFailure'
import { Loading } from '../ui/Loading'
import { DetailRow } from '../ui/rows/DetailRow'
import { Depts, type FieldOfRecord, recordKinds } from './recordKinds'
import type { RecordValues } from './recordText'
import { loadColumns } from './serverLists'
import { Sources } from './sources'

/** Names the definitions that lay a record out; some modules have several kinds of records. */
export type FormCode = string | ((record: RecordValues) => string)

export interface RecordViewProps {
  formCode: FormCode
  /** Undefined while it is on its way, null when it couldn't be had. */
  record: RecordValues | null | undefined
  /** Rows of the page's own. */
  extraRows?: ReactNode
  /** How many of the record's fields stand before them. A record with fewer goes without. */
  extraRowsIndex?: number
  /** What follows the record. It appears together with it, so that nothing moves away from under a finger. */
  children?: ReactNode
}

/** A record to read, field by field. */
export function RecordView({ formCode, record, extraRows, extraRowsIndex = 0, children }: RecordViewProps) {
  const { restart } = useLayer()
  const code = typeof formCode === 'string' ? formCode : record && formCode(record)
  const columns = useLoaded(loadColumns, code ?? undefined)
  if (record === null || columns === null) return <LoadFailure onRetry={restart} />
  if (!record || !columns) return <Loading />
  const rows = columns
    .filter(({ display }) => display === true)
    .map((column, place) => (
      <Harmless key={place} instead={<DetailRow label={column.name} />}>
        <Field column={column} record={record} />
      </Harmless>
    ))
  return (
    <Sources>
      {rows.slice(0, extraRowsIndex)}
      {rows.length >= extraRowsIndex && extraRows}
      {rows.slice(extraRowsIndex)}
      {children}
    </Sources>
  )
}

function Field(field: FieldOfRecord) {
  const { name, displayType } = field.column
  if (displayType === 'orgs') return <Depts {...field} />
  const Value = recordKinds[displayType]
  return <DetailRow label={name} value={Value && <Value {...field} />} />
}
