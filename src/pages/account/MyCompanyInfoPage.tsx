import { useLoaded } from '../../app/useLoaded'
import { CompanyInfoFormPage } from '../../forms/CompanyInfoFormPage'
import { PageWhenLoaded } from '../../ui/PageWhenLoaded'
import { loadMember, type Profile } from './profile'

/** The company is saved as a whole, so the form asks for it anew: the page below may have been open for long. */
export function MyCompanyInfoPage({ member: { id }, save }: Profile) {
  const member = useLoaded(loadMember, String(id))
  return (
    <PageWhenLoaded title="企业信息" of={member}>
      {({ company }) => <CompanyInfoFormPage company={company} save={changed => save({ company: changed })} />}
    </PageWhenLoaded>
  )
}
