import { useLoaded } from '../../app/useLoaded'
import { CompanyInfoFormPage } from '../../forms/CompanyInfoFormPage'
import { RowsPage } from '../../ui/RowsPage'
import { WhenLoaded } from '../../ui/WhenLoaded'
import { loadMember, type Profile } from './profile'

/** The company is saved as a whole, so the form asks for it anew: the page below may have been open for long. */
export function MyCompanyInfoPage({ member: { id }, save }: Profile) {
  const member = useLoaded(loadMember, String(id))
  if (member.value) return <CompanyInfoFormPage company={member.value.company} save={company => save({ company })} />
  return (
    <RowsPage title="企业信息">
      <WhenLoaded of={member}>{() => null}</WhenLoaded>
    </RowsPage>
  )
}
