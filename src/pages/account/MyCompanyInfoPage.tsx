import { useLayer } from '../../app/stack'
import { Company } from '../../records/members'
import { SaveButton } from '../../ui/buttons'
import { Form, useForm } from '../../ui/fields/form'
import { RowsPage } from '../../ui/RowsPage'
import { CompanyFields } from './CompanyFields'
import type { Profile } from './profile'

export function MyCompanyInfoPage({ member, save }: Profile) {
  const { close } = useLayer()
  const form = useForm({ company: member.company ?? Company.create() })

  async function submit() {
    if (!form.validate()) return
    await save(form.values)
    close('yes')
  }
  return (
    <RowsPage title="企业信息" actions={<SaveButton onPress={submit} />}>
      <Form form={form}>
        <CompanyFields />
      </Form>
    </RowsPage>
  )
}
