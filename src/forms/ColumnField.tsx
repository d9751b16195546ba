import { type ReactNode, useRef } from 'react'
import type { FieldProps } from '../ui/fields/FieldRow'
import { useFormState, useFormValue, ValidatedFormField } from '../ui/fields/form'
import { validateFieldValue } from '../ui/fields/validation'
import { type ColumnDefinition, isRequired, keysOf } from './columns'

/** What every kind of field is given. */
export interface KindProps {
  column: ColumnDefinition
}

interface ColumnFieldProps<Values> extends KindProps {
  /** The record's keys that the field reads and writes; those of the column, unless it needs others. */
  keys?: string[]
  /** What must not be missing when the field is required. */
  checked?: (values: Values) => unknown
  children: (field: FieldProps<Values> & { value: Values }) => ReactNode
}

/** A field over several of the record's values. They come and go as a list in the order of their keys. */
export function ColumnField<Values extends unknown[]>(props: ColumnFieldProps<Values>) {
  const { column, keys = keysOf(column), checked = ([first]) => first, children } = props
  const form = useFormState()
  const values = useFormValues(keys) as Values
  const required = useFormValue(record => isRequired(column, record))
  const validate = (value: unknown) => (required ? validateFieldValue(value, column) : undefined)
  const change = (next: Values) => {
    const changes = keys.map((key, place) => [key, next[place]] as const)
    form.set(Object.fromEntries(changes.filter(([key, value]) => value !== form.values[key])))
  }
  return (
    <ValidatedFormField value={checked(values)} validate={validate}>
      {error => children({ label: column.name, required, error, value: values, onChange: change })}
    </ValidatedFormField>
  )
}

interface ValueFieldProps<Value> extends KindProps {
  children: (field: FieldProps<Value | null> & { value: Value | null }) => ReactNode
}

/** A field over one value. */
export function ValueField<Value = string>({ column, children }: ValueFieldProps<Value>) {
  return (
    <ColumnField<[Value | null]> column={column} keys={[column.field ?? '']}>
      {({ value: [value], onChange, ...field }) => children({ ...field, value, onChange: next => onChange([next]) })}
    </ColumnField>
  )
}

/** The same list until one of its values changes. What the record lacks is null. */
function useFormValues(keys: string[]): unknown[] {
  const latest = useRef<unknown[]>([])
  return useFormValue(record => {
    const values = keys.map(key => record[key] ?? null)
    const { current } = latest
    if (values.length !== current.length || values.some((value, place) => value !== current[place]))
      latest.current = values
    return latest.current
  })
}
