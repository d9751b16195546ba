import { type Source, useSource } from '../../app/useLoaded'
import { FormSelect } from '../../ui/fields/FormSelect'
import { FormField, useFormState, useFormValue, ValidatedFormField } from '../../ui/fields/form'
import type { Option } from '../../ui/fields/options'
import { RadioField } from '../../ui/fields/RadioField'
import { requireNonEmpty } from '../../ui/fields/validation'
import { approvalStepOf, end, nextStepOf } from './noticeApproval'

/** Whether a notice is approved before it can be published, and by whom, as fields of its form. */
export function NoticeApprovalFields() {
  const needsApproval = useFormValue(({ isAudit }) => isAudit === true)
  return (
    <>
      <FormField<boolean> name="isAudit" validate={requireNonEmpty}>
        {field => <RadioField label="是否审核" required options={yesOrNo} {...field} />}
      </FormField>
      {needsApproval && <Approver />}
    </>
  )
}

const yesOrNo: Option<boolean>[] = [
  { name: '是', value: true },
  { name: '否', value: false },
]

function Approver() {
  const form = useFormState()
  const steps = useSource(approvalSteps)
  const chosen = useFormValue(approvalStepOf)
  const choose = (key: string | null) => {
    const title = key === null ? null : (steps.value?.find(({ value }) => value === key)?.name ?? '')
    const step = { nextTaskDefinitionKey: key, nextTaskDefinitionKeyTitle: title }
    form.set({ workFlowInfo: { ...nextStepOf(form.values), ...step } })
  }
  return (
    <ValidatedFormField value={chosen} validate={requireNonEmpty}>
      {error => (
        <FormSelect label="审核人" required error={error} options={steps} clearable value={chosen} onChange={choose} />
      )}
    </ValidatedFormField>
  )
}

const approvalSteps: Source<Option[]> = {
  path: '/admin/notice/task/node/list',
  read: (steps: { id: string; name: string }[]) =>
    steps.filter(({ id }) => id !== end).map(({ id, name }) => ({ name, value: id })),
}
