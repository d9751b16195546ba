import { mayBeDone } from '../../app/failures'
import { apiPost } from '../../app/requests'
import { openPage, returnToFirstPage } from '../../app/stack'
import { showToast } from '../../app/toast'
import { CompanyFields } from '../../forms/CompanyFields'
import { WorkFields } from '../../forms/WorkFields'
import { showAlertDialog } from '../../ui/dialogs'
import { FormInput } from '../../ui/fields/FormInput'
import { FormField, type FormState, useForm } from '../../ui/fields/form'
import { requireNonEmpty, validateFieldValue, validatePhone } from '../../ui/fields/validation'
import { OrganisationFields } from './OrganisationFields'
import { PasswordField } from './PasswordField'
import { RegistrationStep } from './RegistrationStep'
import { memberOf, newRegistration, type Registration } from './registration'

/** Four steps fill in one form. Each is a page of its own, so that "back" leads to the step before. */
export function RegistrationPage() {
  const form = useForm(newRegistration)
  return (
    <RegistrationStep form={form} first onNext={() => openPage(<OrganisationsStep form={form} />)}>
      <FormField name="realname" validate={requireNonEmpty}>
        {field => <FormInput label="姓名" required {...field} />}
      </FormField>
      <FormField name="phone" validate={validatePhone}>
        {field => <FormInput label="电话" required inputMode="tel" {...field} />}
      </FormField>
      <FormField name="idCard" validate={number => validateFieldValue(number, { dataFormat: 'idCard' })}>
        {field => <FormInput label="身份证号码" required {...field} />}
      </FormField>
      <FormField name="majors">
        {field => <FormInput label="现从事专业" onClear={() => field.onChange(null)} {...field} />}
      </FormField>
    </RegistrationStep>
  )
}

interface StepProps {
  form: FormState<Registration>
}

function OrganisationsStep({ form }: StepProps) {
  return (
    <RegistrationStep form={form} onNext={() => openPage(<WorkStep form={form} />)}>
      <OrganisationFields />
    </RegistrationStep>
  )
}

function WorkStep({ form }: StepProps) {
  return (
    <RegistrationStep form={form} onNext={() => openPage(<PasswordStep form={form} />)}>
      {memberOf(form.values).enterprise ? <CompanyFields /> : <WorkFields />}
    </RegistrationStep>
  )
}

function PasswordStep({ form }: StepProps) {
  return (
    <RegistrationStep form={form} nextLabel="注册" onNext={() => register(form)}>
      <FormField name="password">{field => <PasswordField label="密码" {...field} />}</FormField>
      <FormField name="repeatPassword">{field => <PasswordField label="确认密码" {...field} />}</FormField>
    </RegistrationStep>
  )
}

async function register(form: FormState<Registration>) {
  const { password, repeatPassword, unansweredPhone } = form.values
  if (!password) return showAlertDialog('请输入密码!')
  if (!repeatPassword) return showAlertDialog('请输入确认密码!')
  if (password !== repeatPassword) return showAlertDialog('两次密码不相同!')
  const member = memberOf(form.values)
  const { text } = await apiPost('/admin/qz/user/register', member, { repeatable: true }).catch(error => {
    if (mayBeDone(error)) form.set({ unansweredPhone: member.phone })
    throw error
  })
  if (text !== 'success')
    return showAlertDialog(member.phone === unansweredPhone ? `${text}（刚才的注册可能已经成功，请尝试登录）` : text)
  showToast('注册成功！')
  returnToFirstPage()
}
