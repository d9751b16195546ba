import { useReply } from '../../app/loaded'
import { apiPost } from '../../app/requests'
import { useLayer } from '../../app/stack'
import { isEntrepreneur } from '../../forms/entrepreneurs'
import { FormFooter } from '../../forms/FormFooter'
import { RecordView } from '../../forms/RecordView'
import type { QzUser } from '../../records/members'
import { ThemeButton } from '../../ui/buttons'
import { FormInput } from '../../ui/fields/FormInput'
import { Form, FormField, useForm } from '../../ui/fields/form'
import { RadioField } from '../../ui/fields/RadioField'
import { requireNonEmpty } from '../../ui/fields/validation'
import { RowsPage } from '../../ui/RowsPage'
import { MemberRows } from './MemberRows'

/** Decides whether somebody who has registered becomes a member. */
export function MemberAuditPage({ id }: { id: string }) {
  const applicant = useReply<QzUser>(`/admin/qz/user?id=${id}`)
  return (
    <RowsPage title="Drux员信息">
      <RecordView
        formCode="App_ZZJS_MYZC"
        record={applicant}
        extraRowsIndex={6}
        extraRows={applicant.value && <MemberRows member={applicant.value} />}
      >
        {applicant.value && <Decision applicant={applicant.value} />}
      </RecordView>
    </RowsPage>
  )
}

function Decision({ applicant }: { applicant: QzUser }) {
  const { close } = useLayer<'yes'>()
  const form = useForm({ auditState: null, auditRemark: applicant.auditRemark })
  const submit = async () => {
    if (!form.validate()) return
    const enterprise = isEntrepreneur(applicant) || applicant.enterprise
    await apiPost('/admin/qz/user/audit', { ...applicant, enterprise, ...form.values })
    close('yes')
  }
  return (
    <Form form={form}>
      <section>
        <FormField name="auditState" validate={requireNonEmpty}>
          {field => <RadioField label="审核结果" required options={decisions} {...field} />}
        </FormField>
        <FormField name="auditRemark">{field => <FormInput label="审核意见" maxLines={6} {...field} />}</FormField>
      </section>
      <FormFooter>
        <ThemeButton type="outline" onPress={() => close()}>
          返回
        </ThemeButton>
        <ThemeButton onPress={submit}>提交</ThemeButton>
      </FormFooter>
    </Form>
  )
}

const decisions = [
  { name: '通过', value: '1' },
  { name: '不通过', value: '2' },
]
