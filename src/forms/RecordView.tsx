import type { ReactNode } from 'react'
import { ErrorBoundary } from '../app/ErrorBoundary'
import { type Loaded, together } from '../app/loaded'
import { useLoaded } from '../app/useLoaded'
import { DetailRow } from '../ui/rows/DetailRow'
import { WhenLoaded } from '../ui/WhenLoaded'
import type { ColumnDefinition } from './columns'
import { Depts, type FieldOfRecord, recordKinds } from './recordKinds'
import type { RecordValues } from './recordText'
import { loadColumns } from './serverLists'

/** Names the definitions that lay a record out; some modules have several kinds of records. */
export type FormCode = string | ((record: RecordValues) => string)

/** What a page adds to a record, which may have to fill it. */
type Addition<Values> = ReactNode | ((record: Values) => ReactNode)

export interface RecordViewProps<Values extends RecordValues = RecordValues> {
  formCode: FormCode
  record: Loaded<Values>
  /** What stands above the record. */
  heading?: Addition<Values>
  /** Rows of the page's own. */
  extraRows?: Addition<Values>
  /** How many of the record's fields stand before them. A record with fewer goes without. */
  extraRowsIndex?: number
  /** What follows the record. It appears together with it, so that nothing moves away from under a finger. */
  children?: Addition<Values>
}

/** A record to read, field by field. */
export function RecordView<Values extends RecordValues>({ formCode, record, ...additions }: RecordViewProps<Values>) {
  const { heading, extraRows, extraRowsIndex = 0, children } = additions
  const code = typeof formCode === 'string' ? formCode : record.value && formCode(record.value)
  const columns = useLoaded(loadColumns, code)
  return (
    <WhenLoaded of={together(columns, record)}>
      {([columns, record]) => {
        const rows = rowsOf(columns, record)
        const filled = (addition: Addition<Values>) => (typeof addition === 'function' ? addition(record) : addition)
        return (
          <>
            {filled(heading)}
            {rows.slice(0, extraRowsIndex)}
            {rows.length >= extraRowsIndex && filled(extraRows)}
            {rows.slice(extraRowsIndex)}
            {filled(children)}
          </>
        )
      }}
    </WhenLoaded>
  )
}

const rowsOf = (columns: ColumnDefinition[], record: RecordValues) =>
  columns
    .filter(({ display }) => display === true)
    .map((column, place) => (
      <ErrorBoundary key={place} instead={<DetailRow label={column.name} />}>
        <Field column={column} record={record} />
      </ErrorBoundary>
    ))

function Field(field: FieldOfRecord) {
  const { name, displayType } = field.column
  if (displayType === 'orgs') return <Depts {...field} />
  const Value = recordKinds[displayType]
  return <DetailRow label={name} value={Value && <Value {...field} />} />
}
