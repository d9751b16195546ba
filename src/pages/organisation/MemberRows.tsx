import { isEntrepreneur } from '../../forms/entrepreneurs'
import type { Company, QzUser } from '../../records/members'
import { regionName } from '../../ui/fields/areas'
import { DetailRow } from '../../ui/rows/DetailRow'

/** What a member does: entrepreneurs have a company, all others a post. */
export function MemberRows({ member }: { member: QzUser }) {
  if (isEntrepreneur(member)) return <CompanyRows {...member.company} />
  return (
    <>
      <DetailRow label="工作单位" value={member.unitName} />
      <DetailRow label="职务" value={member.job} />
    </>
  )
}

const CompanyRows = ({ province, city, district, putAddress, ...company }: Partial<Company>) => (
  <>
    <DetailRow label="公司名称" value={company.companyName} />
    <DetailRow label="统一社会信用代码" value={company.companyCode} />
    <DetailRow label="社保职⼯⼈数" value={company.insurancePersonNum} />
    <DetailRow label="年度纳税额" value={company.yearRatalMoney} />
    <DetailRow
      label="公司地址"
      value={[regionName([province ?? null, city ?? null, district ?? null]), putAddress].join('')}
    />
    <DetailRow label="经营范围" value={company.businessScope} />
  </>
)
