import { useSource } from '../app/useLoaded'
import type { Company } from '../records/members'
import { AddressField } from '../ui/fields/AddressField'
import { FormInput } from '../ui/fields/FormInput'
import { useFormState, useFormValue, ValidatedFormField } from '../ui/fields/form'
import { NumberInputField } from '../ui/fields/NumberInputField'
import { publicAreas } from '../ui/fields/publicAreas'
import { requireNonEmpty } from '../ui/fields/validation'

type TextKey = 'companyName' | 'companyCode' | 'putAddress' | 'businessScope'

/** The fields of `company` in the values of the form around them. */
export function CompanyFields() {
  const form = useFormState()
  const company = useFormValue((values: { company: Company }) => values.company)
  const set = (changes: Partial<Company>) => form.set({ company: { ...company, ...changes } })

  const textField = (label: string, key: TextKey) => (
    <ValidatedFormField value={company[key]} validate={requireNonEmpty}>
      {error => (
        <FormInput label={label} required error={error} value={company[key]} onChange={text => set({ [key]: text })} />
      )}
    </ValidatedFormField>
  )
  return (
    <>
      {textField('公司名称', 'companyName')}
      {textField('统一社会信用代码', 'companyCode')}
      <NumberInputField
        label="社保职⼯⼈数"
        required
        value={company.insurancePersonNum}
        onChange={insurancePersonNum => set({ insurancePersonNum })}
      />
      <NumberInputField
        label="年度纳税额"
        required
        value={company.yearRatalMoney}
        onChange={yearRatalMoney => set({ yearRatalMoney })}
      />
      <AddressField
        label="公司地址"
        areas={useSource(publicAreas)}
        value={[company.province, company.city, company.district]}
        onChange={([province, city, district]) => set({ province, city, district })}
      />
      {textField('详细地址', 'putAddress')}
      {textField('经营范围', 'businessScope')}
    </>
  )
}
