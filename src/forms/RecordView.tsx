import type { ReactNode } from 'react'
import { DetailRow } from '../ui/rows/DetailRow'
import { Harmless } from './Harmless'
import { Depts, type FieldOfRecord, recordKinds } from './recordKinds'
import type { RecordValues } from './recordText'
import { columnsOf } from './serverLists'
import { Sources, useSource } from './sources'

/** Names the definitions that lay a record out; some modules have several kinds of records. */
export type FormCode = string | ((record: RecordValues) => string)

export interface RecordViewProps {
  formCode: FormCode
  /** Nothing is shown before it is there. */
  record: RecordValues | null | undefined
  /** Rows of the page's own. */
  extraRows?: ReactNode
  /** How many of the record's fields stand before them. A record with fewer goes without. */
  extraRowsIndex?: number
}

/** A record to read, field by field. */
export function RecordView(view: RecordViewProps) {
  return (
    <Sources>
      <Fields {...view} />
    </Sources>
  )
}

function Fields({ formCode, record, extraRows, extraRowsIndex = 0 }: RecordViewProps) {
  const code = typeof formCode === 'string' ? formCode : record && formCode(record)
  const columns = useSource(code ? columnsOf(code) : undefined)
  if (!record || !columns) return null
  const rows = columns
    .filter(({ display }) => display === true)
    .map((column, place) => (
      <Harmless key={place} label={column.name}>
        <Field column={column} record={record} />
      </Harmless>
    ))
  return (
    <>
      {rows.slice(0, extraRowsIndex)}
      {rows.length >= extraRowsIndex && extraRows}
      {rows.slice(extraRowsIndex)}
    </>
  )
}

function Field(field: FieldOfRecord) {
  const { name, displayType } = field.column
  if (displayType === 'orgs') return <Depts {...field} />
  const Value = recordKinds[displayType]
  return <DetailRow label={name} value={Value && <Value {...field} />} />
}
