import { showToast } from '../../app/toast'
import { useSource } from '../../app/useLoaded'
import { StepForm } from '../../forms/approval/ApprovalForm'
import type { ApprovalTask } from '../../forms/approval/approvalFields'
import { approvalKinds, type KindProps } from '../../forms/approval/approvalKinds'
import { nextSteps, ownSignature } from '../../forms/approval/approvalLists'
import type { RecordValues } from '../../forms/recordText'
import { FieldRow } from '../../ui/fields/FieldRow'
import { FormInput } from '../../ui/fields/FormInput'
import { FormField, useForm, useFormValue } from '../../ui/fields/form'
import { SignaturePad } from '../../ui/fields/SignaturePad'
import { requireNonEmpty } from '../../ui/fields/validation'
import { OptionChip } from '../../ui/OptionChip'
import { officialDocument } from '../../ui/viewers/storedFile'
import { askedFields, sentValues } from './askedFields'
import { DocumentTabsPage } from './DocumentTabsPage'
import styles from './documents.module.css'
import { FileRow } from './FileRow'
import { sentDocuments } from './modules'
import { SignRecordTimeline } from './SignRecordTimeline'

interface SendDocumentAuditPageProps {
  taskId: string
  referId: string
}

/** Where an approver signs a document that is to be sent. Closes with "yes" when that is done. */
export const SendDocumentAuditPage = ({ taskId, referId }: SendDocumentAuditPageProps) => (
  <DocumentTabsPage
    title="发文审核"
    tab="公文签批"
    path={`${sentDocuments}/task?taskId=${taskId}&referId=${referId}&type=2`}
    history={({ eventLogList }) => <SignRecordTimeline records={eventLogList} />}
  >
    {({ task }) => (
      <>
        <FileRow label="公文文件" file={officialDocument(referId)}>
          查看公文
        </FileRow>
        {task && <SignForm task={{ ...task, id: taskId, referId }} />}
      </>
    )}
  </DocumentTabsPage>
)

function SignForm({ task }: { task: ApprovalTask }) {
  const form = useForm<RecordValues>({})
  const offered = useSource(nextSteps(task.taskKey)).value
  const body = () => {
    const asked = askedFields(task, form.values, offered)
    if (form.validate()) return sentValues(task, asked, form.values)
    const missing = asked.find(({ field, isRequired }) => isRequired && requireNonEmpty(form.values[field]))
    showToast(`${missing?.name}不能为空`)
  }
  return (
    <StepForm module={sentDocuments} task={task} form={form} body={body}>
      <AskedFields task={task} />
    </StepForm>
  )
}

function AskedFields({ task }: { task: ApprovalTask }) {
  const values = useFormValue((entered: RecordValues) => entered)
  const offered = useSource(nextSteps(task.taskKey)).value
  return askedFields(task, values, offered).map(field => {
    const Kind = sheetKinds[field.displayType]
    return Kind && <Kind key={field.field} field={field} task={task} />
  })
}

const Decision = ({ field, task }: KindProps) => (
  <FormField name={field.field} validate={requireNonEmpty}>
    {({ value, error, onChange }) => (
      <FieldRow label={field.name} required error={error} layout="column">
        <div className={styles.decisions}>
          {isLastWord(task) && <OptionChip label="通过" selected={value === 'succ'} onTap={() => onChange('succ')} />}
          <OptionChip label="上报审核" selected={value === 'next'} onTap={() => onChange('next')} />
          <OptionChip label="完善待报" selected={value === 'back'} onTap={() => onChange('back')} />
        </div>
      </FieldRow>
    )}
  </FormField>
)

/** The desks of those who can let a document go. */
const isLastWord = ({ taskKey }: ApprovalTask) => taskKey === 'Activity_1lzjv6o' || taskKey === 'Activity_1hgv2y1'

const Opinion = ({ field }: KindProps) => (
  <FormField<string> name={field.field}>{entry => <FormInput label={field.name} maxLines={8} {...entry} />}</FormField>
)

const signaturePage = { title: '设置签名', hint: '请在此区域内手写签名' }

function Signature({ field }: KindProps) {
  const stored = useSource(ownSignature)
  return (
    <FormField<string> name={field.field} validate={requireNonEmpty}>
      {entry => <SignaturePad label={field.name} required storedSignature={stored} page={signaturePage} {...entry} />}
    </FormField>
  )
}

const sheetKinds: typeof approvalKinds = {
  ...approvalKinds,
  decision: Decision,
  opinion: Opinion,
  signature: Signature,
}
