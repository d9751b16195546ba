import { useRef } from 'react'
import { apiGet } from '../../app/requests'
import { announced } from '../../app/screens'
import { serverBaseUrl } from '../../app/server'
import { openPage, useLayer } from '../../app/stack'
import { type Source, useSource } from '../../app/useLoaded'
import { LoadedPage } from '../../forms/LoadedPage'
import { IfEditable } from '../../forms/openForm'
import { type Submission, SubmitButtons } from '../../forms/SubmitButtons'
import { sendRecord } from '../../forms/sendRecord'
import { people } from '../../forms/serverLists'
import { FieldRow } from '../../ui/fields/FieldRow'
import { FormInput } from '../../ui/fields/FormInput'
import { FormSelect } from '../../ui/fields/FormSelect'
import { Form, FormField, useForm, useFormState, useFormValue } from '../../ui/fields/form'
import { type Option, yearOptions } from '../../ui/fields/options'
import { UserListField } from '../../ui/fields/peopleFields'
import { RichTextField } from '../../ui/fields/RichTextField'
import { requireNonEmpty } from '../../ui/fields/validation'
import type { ChosenUser } from '../../ui/pickers/choices'
import { WebPage } from '../../ui/web/WebPage'
import styles from './EvaluationNoticeFormPage.module.css'
import { type EvaluationForm, EvaluationMethod, EvaluationNotice } from './evaluations'

/** A new notice without an id. */
export const EvaluationNoticeFormPage = ({ id = '' }: { id?: string }) => (
  <LoadedPage title={id ? '编辑考评通知' : '添加考评通知'} load={loadNotice} id={id}>
    {notice => (
      <IfEditable record={{ ...notice }}>
        <NoticeForm notice={notice} />
      </IfEditable>
    )}
  </LoadedPage>
)

async function loadNotice(id: string): Promise<EvaluationNotice> {
  if (id === '') return { ...EvaluationNotice.create(), publishStatus: false }
  return EvaluationNotice.read((await apiGet(`/admin/evaluation/notice?id=${id}`)).json())
}

function NoticeForm({ notice }: { notice: EvaluationNotice }) {
  const { close } = useLayer<'yes'>()
  const form = useForm(notice)
  const receivers = useSource(people)
  const save = async ({ detail, commit }: Submission) => {
    await sendRecord('/admin/evaluation/notice', commit ? { ...detail, status: 1 } : detail, commit)
    close('yes')
  }
  return (
    <Form form={form}>
      <FormField name="title" validate={requireNonEmpty}>
        {field => <FormInput label="通知标题" required maxLines={2} maxLength={500} {...field} />}
      </FormField>
      <FormField<number | null> name="year" validate={requireNonEmpty}>
        {({ value, onChange, ...field }) => (
          <FormSelect
            label="通知年度"
            required
            clearable
            options={yearOptions()}
            value={value?.toString()}
            onChange={year => onChange(year === null ? null : Number(year))}
            {...field}
          />
        )}
      </FormField>
      <MethodField />
      <MethodForms />
      <FormField<string> name="content" validate={requireNonEmpty}>
        {field => <RichTextField label="通知内容" required {...field} />}
      </FormField>
      <FormField<ChosenUser[]> name="userList" validate={requireNonEmpty}>
        {field => <UserListField label="接收用户" required tree={receivers} {...field} />}
      </FormField>
      <SubmitButtons primaryLabel="提交" onSubmit={save} />
    </Form>
  )
}

/** The notice holds the method itself beside its id: the choice counts once both are there. */
function MethodField() {
  const form = useFormState()
  const methods = useSource(methodOptions)
  const latest = useRef<string | null>()
  const choose = async (methodId: string | null) => {
    latest.current = methodId
    const method = methodId && (await announced(loadMethod(methodId)))
    if (latest.current === methodId && method !== undefined) form.set({ methodId, method })
  }
  return (
    <FormField name="methodId" validate={requireNonEmpty}>
      {field => <FormSelect label="考核办法" required clearable options={methods} {...field} onChange={choose} />}
    </FormField>
  )
}

/** What will be filled in by the chosen method. */
function MethodForms() {
  const forms = useFormValue(({ method }: EvaluationNotice) => method?.formList)
  return (
    forms && (
      <FieldRow label="考评表" layout="column">
        {forms.map(({ id, form }) => form && <FormLink key={id} form={form} />)}
      </FieldRow>
    )
  )
}

const loadMethod = async (id: string) =>
  EvaluationMethod.read((await apiGet(`/admin/evaluation/method?id=${id}`)).json())

function FormLink({ form: { title, formId } }: { form: EvaluationForm }) {
  const open = () => openPage(<WebPage title={title ?? ''} url={`${serverBaseUrl}/admin/formExec?id=${formId}`} />)
  return (
    <button type="button" className={styles.link} onClick={open}>
      {title}
    </button>
  )
}

const methodOptions: Source<Option[]> = {
  path: '/admin/evaluation/method/select',
  read: (methods: { id: string; title: string }[]) => methods.map(({ id, title }) => ({ name: title, value: id })),
}
