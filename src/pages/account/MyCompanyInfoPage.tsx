import { CompanyInfoFormPage } from '../../forms/CompanyInfoFormPage'
import type { Profile } from './profile'

export const MyCompanyInfoPage = ({ member, save }: Profile) => (
  <CompanyInfoFormPage company={member.company} save={company => save({ company })} />
)
