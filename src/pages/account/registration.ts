import type { Affiliation } from '../../forms/AffiliationFields'
import type { FurtherAffiliations } from '../../forms/AffiliationList'
import { Company, QzUser } from '../../records/members'

/** A member's record as the steps fill it in. The plain texts among its values are only known to their fields. */
export interface Registration extends Affiliation {
  further: FurtherAffiliations
  company: Company
  password?: string
  repeatPassword?: string
}

export const newRegistration = (): Registration => ({ further: new Map(), company: Company.create() })

/** Members of the entrepreneurs' organisation give their company, all others their work. */
export const isEntrepreneur = ({ dept, further }: Registration) =>
  [dept, ...[...further.values()].map(affiliation => affiliation.dept)].some(each => each?.code === 'QYJLYH')

/** Follows the last choice of organisations: a company may have been filled in before. */
export function memberOf(registration: Registration): QzUser {
  const enterprise = isEntrepreneur(registration)
  const company = enterprise ? registration.company : Company.create()
  const deptList = [...registration.further.values()]
  return QzUser.write(Object.assign(QzUser.create(), registration, { enterprise, company, deptList }))
}
