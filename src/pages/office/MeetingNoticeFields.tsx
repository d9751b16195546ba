import { type ReactNode, useEffect, useRef } from 'react'
import type { Loaded } from '../../app/loaded'
import { type Source, useSource } from '../../app/useLoaded'
import { FieldRow } from '../../ui/fields/FieldRow'
import { FormInput } from '../../ui/fields/FormInput'
import { FormSelect } from '../../ui/fields/FormSelect'
import { FormField, useFormState, useFormValue } from '../../ui/fields/form'
import type { Option } from '../../ui/fields/options'
import { TextInputBox } from '../../ui/fields/TextInputBox'
import { requireNonEmpty } from '../../ui/fields/validation'
import { useWholeNumber, type WholeNumber } from '../../ui/fields/wholeNumber'
import styles from './MeetingNoticeFields.module.css'
import { fillSmsTemplate } from './smsTemplate'

/** How often and in which words the invited members hear of a meeting, as fields of its form. */
export function MeetingNoticeFields() {
  const templates = useSource(smsTemplates)
  const bySms = useFormValue(({ smsNotice }) => smsNotice === true)
  useFilledText()
  return (
    <>
      <FormField<string | number | null> name="noticeCycle" validate={requireNonEmpty}>
        {({ error, ...cycle }) => (
          <FieldRow label="通知周期" required error={error} layout="line">
            <span className={styles.cycle}>
              共通知
              <CycleBox {...cycle} />次
            </span>
          </FieldRow>
        )}
      </FormField>
      <Note>从第二次通知起仅通知未回复人员</Note>
      {bySms && <SmsFields templates={templates} />}
    </>
  )
}

const CycleBox = (cycle: WholeNumber) => <TextInputBox label="通知周期" {...useWholeNumber(cycle)} />

function SmsFields({ templates }: { templates: Loaded<Template[]> }) {
  const form = useFormState()
  const choose = (id: string | null) => {
    const content = templates.value?.find(({ value }) => value === id)?.content
    form.set({ smsTemplateId: id, smsTemplateContent: content ?? null })
    if (content) form.set({ smsContent: fillSmsTemplate(content, form.values) })
  }
  return (
    <>
      <FormField name="smsTemplateId">
        {({ value }) => <FormSelect label="短信模板" value={value} options={templates} clearable onChange={choose} />}
      </FormField>
      <FormField name="smsContent" validate={requireNonEmpty}>
        {field => <FormInput label="短信内容" required maxLines={6} {...field} />}
      </FormField>
      <Note>短信内容最后会自动加上“请回复【参加】或【请假】”</Note>
    </>
  )
}

const Note = ({ children }: { children: ReactNode }) => <p className={styles.note}>{children}</p>

/** The text follows its template, and so the other fields, until the member writes it differently. */
function useFilledText() {
  const form = useFormState()
  const text = useFormValue(values => fillSmsTemplate(String(values.smsTemplateContent ?? ''), values))
  const before = useRef(text)
  useEffect(() => {
    if (text !== before.current && (form.values.smsContent ?? '') === before.current) form.set({ smsContent: text })
    before.current = text
  }, [form, text])
}

interface Template extends Option {
  content?: string | null
}

const smsTemplates: Source<Template[]> = {
  path: '/admin/sms/template/select',
  read: (templates: { id: string; name: string; content?: string | null }[]) =>
    templates.map(({ id, name, content }) => ({ name, value: id, content })),
}
