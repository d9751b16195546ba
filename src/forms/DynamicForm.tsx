import { SpinLoading } from 'antd-mobile/2x'
import { memo, type ReactNode, useEffect, useState } from 'react'
import { ThemeButton } from '../ui/buttons'
import { Form, useForm, useFormState } from '../ui/fields/form'
import type { KindProps } from './ColumnField'
import type { ColumnDefinition } from './columns'
import styles from './DynamicForm.module.css'
import { type FormSettings, FormSettingsContext } from './FormSettings'
import { fieldKinds } from './fieldKinds'
import type { RecordValues } from './recordText'
import { columnsOf } from './serverLists'
import { asSent, Sources, useSource } from './sources'

export interface Submission {
  /** A copy of the values: what is set in it is gone if the server refuses. */
  detail: RecordValues
  /** False for a draft, whose fields weren't checked. */
  commit: boolean
}

interface ButtonsProps {
  /** While its promise is open no button takes a tap. When it fails, the form stands there as it was. */
  onSubmit: (submission: Submission) => Promise<unknown>
  /** One button, which submits, instead of two. */
  singleSubmit?: boolean
  primaryLabel?: string
  secondaryLabel?: string
}

interface FormProps extends FormSettings, ButtonsProps {
  formCode: string
  /** Hears every change with the names of what changed, and before that the loaded record, with no names. */
  onValuesChanged?: (values: RecordValues, changed: string[]) => void
  /** Fields of the owner, which live in the same values. */
  extraFields?: ReactNode
  /** How many of the form's own fields stand before them. */
  extraFieldsIndex?: number
  /** Leaves out the buttons. */
  readOnly?: boolean
}

export interface DynamicFormProps extends FormProps {
  /** The record to edit. Without it the form starts with `initialValues`. */
  recordUrl?: string
  initialValues?: RecordValues
}

/** A form whose fields the office defines on the server. */
export function DynamicForm({ recordUrl, initialValues = {}, ...form }: DynamicFormProps) {
  return (
    <Sources>
      {recordUrl ? <RecordForm recordUrl={recordUrl} {...form} /> : <ColumnsForm values={initialValues} {...form} />}
    </Sources>
  )
}

function RecordForm({ recordUrl, ...form }: FormProps & { recordUrl: string }) {
  const record = useSource<RecordValues>({ path: recordUrl, read: asSent })
  const { onValuesChanged } = form
  useEffect(() => {
    if (record) onValuesChanged?.(record, [])
  }, [record])
  return record ? <ColumnsForm values={record} {...form} /> : <SpinLoading className={styles.loading} />
}

function ColumnsForm({
  values,
  formCode,
  onValuesChanged,
  extraFields,
  extraFieldsIndex = 0,
  readOnly,
  ...props
}: ColumnsFormProps) {
  const form = useForm(values, onValuesChanged)
  const [settings] = useState<FormSettings>(props)
  const columns = useSource(columnsOf(formCode))?.filter(({ isEdit }) => isEdit === true)
  // No buttons either: they would post a record that nothing has checked.
  if (!columns) return <SpinLoading className={styles.loading} />
  return (
    <Form form={form}>
      <div className={styles.form}>
        <FormSettingsContext.Provider value={settings}>
          <Fields columns={columns.slice(0, extraFieldsIndex)} />
          {columns.length >= extraFieldsIndex && extraFields}
          <Fields columns={columns.slice(extraFieldsIndex)} />
        </FormSettingsContext.Provider>
        {!readOnly && <Buttons {...props} />}
      </div>
    </Form>
  )
}

interface ColumnsFormProps extends FormProps {
  values: RecordValues
}

const Fields = ({ columns }: { columns: ColumnDefinition[] }) =>
  columns.map((column, place) => <Field key={place} column={column} />)

/** Owners that follow the values are drawn anew with every key press; the fields needn't be. */
const Field = memo(function Field({ column }: KindProps) {
  const Kind = fieldKinds[column.displayType]
  return Kind && <Kind column={column} />
})

function Buttons({ onSubmit, singleSubmit, primaryLabel, secondaryLabel = '保存' }: ButtonsProps) {
  const form = useFormState()
  const [sending, setSending] = useState(false)
  const send = async (commit: boolean) => {
    setSending(true)
    try {
      await onSubmit({ detail: { ...form.values }, commit })
    } finally {
      setSending(false)
    }
  }
  const submit = () => form.validate() && send(true)
  const look = { width: 300, height: 80, disabled: sending }
  return (
    <footer className={singleSubmit ? `${styles.buttons} ${styles.single}` : styles.buttons}>
      {!singleSubmit && (
        <ThemeButton {...look} type="outline" onPress={() => send(false)}>
          {secondaryLabel}
        </ThemeButton>
      )}
      <ThemeButton {...look} onPress={submit}>
        {primaryLabel ?? (singleSubmit ? '提交' : '发布')}
      </ThemeButton>
    </footer>
  )
}
