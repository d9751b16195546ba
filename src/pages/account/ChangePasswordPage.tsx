import { useRef } from 'react'
import { mayBeDone } from '../../app/failures'
import { apiPost } from '../../app/requests'
import { SaveButton } from '../../ui/buttons'
import { showAlertDialog } from '../../ui/dialogs'
import { Form, FormField, useForm } from '../../ui/fields/form'
import { RowsPage } from '../../ui/RowsPage'
import { PasswordField } from './PasswordField'

const fields = [
  { name: 'oldPassword', label: '请输⼊旧密码', missing: '请输入当前密码!' },
  { name: 'password', label: '请输⼊新密码', missing: '请输入新密码!' },
  { name: 'repeatPassword', label: '请再次输⼊新密码', missing: '请重复输入一次新密码!' },
] as const

const none = { oldPassword: '', password: '', repeatPassword: '' }

export function ChangePasswordPage() {
  const form = useForm(none)
  /** Then the next try may be refused because that one had worked. */
  const hadNoReply = useRef(false)

  async function submit() {
    const passwords = form.values
    const missing = fields.find(({ name }) => !passwords[name])?.missing
    if (missing) return showAlertDialog(missing)
    if (passwords.password !== passwords.repeatPassword) return showAlertDialog('两次密码不相同!')
    const { text } = await apiPost('/admin/sa/user/changePassword', passwords, { repeatable: true }).catch(error => {
      hadNoReply.current ||= mayBeDone(error)
      throw error
    })
    if (text !== 'success') return showAlertDialog(hadNoReply.current ? `${text}（刚才的修改可能已经成功）` : text)
    hadNoReply.current = false
    form.set(none)
    return showAlertDialog('修改成功!')
  }

  return (
    <RowsPage title="更改密码" actions={<SaveButton onPress={submit} />}>
      <Form form={form}>
        {fields.map(({ name, label }) => (
          <FormField key={name} name={name}>
            {field => <PasswordField label={label} {...field} />}
          </FormField>
        ))}
      </Form>
    </RowsPage>
  )
}
