import { RightOutline } from 'antd-mobile-icons'
import { Fragment, type ReactNode, useEffect } from 'react'
import { useDictionary } from '../../app/dictionaries'
import { loadCurrentUser } from '../../app/member'
import { apiPost } from '../../app/requests'
import { useCurrentUser } from '../../app/session'
import { loadRecord } from '../../app/useLoaded'
import { DraftlessForm } from '../../forms/DraftlessForm'
import { LoadedPage } from '../../forms/LoadedPage'
import { FlowStepBadge } from '../../ui/FlowStepBadge'
import { FormInput } from '../../ui/fields/FormInput'
import { FormSelect } from '../../ui/fields/FormSelect'
import { FormField, useForm } from '../../ui/fields/form'
import { requireNonEmpty } from '../../ui/fields/validation'
import { RowsPage } from '../../ui/RowsPage'
import { DetailRow } from '../../ui/rows/DetailRow'
import styles from './LeaveFormPages.module.css'
import { LeavePeriodField, withWorkTime } from './LeavePeriodField'
import { LeaveRows } from './LeaveRows'
import { LeaveApplication, leaveKinds } from './leaves'

export function LeaveFormPage() {
  const { realname } = useCurrentUser()
  const types = useDictionary('LeaveType')
  useEffect(() => void loadCurrentUser(), [])
  return (
    <RowsPage title="请假申请">
      <Flow title="三天以下假期请假流程" steps={['提交请假申请', '处长审核']} />
      <Flow title="三天以上假期请假流程" steps={['提交请假申请', '处长审核', '秘书长审核']} />
      <LeaveForm fixed={{ leaveType: leaveKinds.leave }} reasonLabel="请假事由">
        <DetailRow label="申请人" value={realname} />
        <FormField name="type" validate={requireNonEmpty}>
          {field => <FormSelect label="请假类型" required options={types.options} clearable {...field} />}
        </FormField>
      </LeaveForm>
    </RowsPage>
  )
}

/** Reports how much of a leave was really taken. */
export const LeaveCancelFormPage = ({ id }: { id: string }) => (
  <LoadedPage title="销假申请" load={loadLeave} id={id}>
    {leave => (
      <>
        <LeaveRows leave={leave} heading="原请假内容" />
        <LeaveForm fixed={{ leaveType: leaveKinds.cancellation, referLeaveId: id }} reasonLabel="销假说明" />
      </>
    )}
  </LoadedPage>
)

const loadLeave = (id: string) => loadRecord(LeaveApplication, `/admin/leave?id=${id}`)

interface LeaveFormProps {
  fixed: Partial<LeaveApplication>
  reasonLabel: string
  children?: ReactNode
}

function LeaveForm({ fixed, reasonLabel, children }: LeaveFormProps) {
  const form = useForm<LeaveApplication>(() => ({ ...LeaveApplication.create(), ...fixed }))
  const send = async () => form.validate() && apiPost('/admin/leave/apply?commit=true', await withWorkTime(form.values))
  return (
    <DraftlessForm form={form} sendLabel="申请" send={send}>
      {children}
      <LeavePeriodField />
      <FormField name="reason">{field => <FormInput label={reasonLabel} maxLines={8} {...field} />}</FormField>
    </DraftlessForm>
  )
}

function Flow({ title, steps }: { title: string; steps: string[] }) {
  return (
    <section className={styles.flow}>
      <h2>{title}</h2>
      <div className={styles.steps}>
        {steps.map((step, index) => (
          <Fragment key={step}>
            {index > 0 && <RightOutline className={styles.arrow} />}
            <FlowStepBadge step={(index + 1) as 1 | 2 | 3}>{step}</FlowStepBadge>
          </Fragment>
        ))}
      </div>
    </section>
  )
}
