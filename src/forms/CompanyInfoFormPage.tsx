import { useLayer } from '../app/stack'
import { Company } from '../records/members'
import { SaveButton } from '../ui/buttons'
import { Form, useForm } from '../ui/fields/form'
import { RowsPage } from '../ui/RowsPage'
import { CompanyFields } from './CompanyFields'

interface CompanyInfoFormPageProps {
  company: Company | null | undefined
  /** Without it the opener keeps the company with the member's other data. */
  save?: (company: Company) => Promise<void>
}

/** A member's company. The page closes with it once it is saved. */
export function CompanyInfoFormPage({ company, save }: CompanyInfoFormPageProps) {
  const { close } = useLayer<Company>()
  const form = useForm({ company: company ?? Company.create() })

  async function submit() {
    if (!form.validate()) return
    await save?.(form.values.company)
    close(form.values.company)
  }
  return (
    <RowsPage title="企业信息" actions={<SaveButton onPress={submit} />}>
      <Form form={form}>
        <CompanyFields />
      </Form>
    </RowsPage>
  )
}
