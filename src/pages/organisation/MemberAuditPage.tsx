import { loadForSending } from '../../app/loadForSending'
import { apiPost } from '../../app/requests'
import { getJson } from '../../app/useLoaded'
import { DraftlessForm } from '../../forms/DraftlessForm'
import { isEntrepreneur } from '../../forms/entrepreneurs'
import { tellDecidedMeanwhile } from '../../forms/openForm'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import type { QzUser } from '../../records/members'
import { FormInput } from '../../ui/fields/FormInput'
import { FormField, useForm } from '../../ui/fields/form'
import { RadioField } from '../../ui/fields/RadioField'
import { requireNonEmpty } from '../../ui/fields/validation'
import { MemberRows } from './MemberRows'

/** Decides whether somebody who has registered becomes a member. */
export const MemberAuditPage = ({ id }: { id: string }) => (
  <RecordDetailPage<QzUser>
    title="Drux员信息"
    module="/admin/qz/user"
    formCode="App_ZZJS_MYZC"
    id={id}
    extraRowsIndex={6}
    extraRows={applicant => <MemberRows member={applicant} />}
  >
    {applicant => <Decision applicant={applicant} />}
  </RecordDetailPage>
)

function Decision({ applicant }: { applicant: QzUser }) {
  const form = useForm({ auditState: null, auditRemark: applicant.auditRemark })
  const send = async () => {
    if (!form.validate()) return
    const now = await loadForSending(giveUp => getJson<QzUser>(`/admin/qz/user?id=${applicant.id}`, giveUp))
    if (Number(now.auditState ?? 0) !== 0) {
      tellDecidedMeanwhile()
      return true
    }
    return apiPost('/admin/qz/user/audit', {
      ...now,
      enterprise: isEntrepreneur(now) || now.enterprise,
      ...form.values,
    })
  }
  return (
    <DraftlessForm form={form} send={send}>
      <FormField name="auditState" validate={requireNonEmpty}>
        {field => <RadioField label="审核结果" required options={decisions} {...field} />}
      </FormField>
      <FormField name="auditRemark">
        {field => <FormInput label="审核意见" maxLines={6} maxLength={500} {...field} />}
      </FormField>
    </DraftlessForm>
  )
}

const decisions = [
  { name: '通过', value: '1' },
  { name: '不通过', value: '2' },
]
