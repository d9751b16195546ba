import { useLayer } from '../../app/stack'
import { SaveButton } from '../../ui/buttons'
import { FormInput } from '../../ui/fields/FormInput'
import { Form, FormField, useForm } from '../../ui/fields/form'
import { requireNonEmpty, validatePhone } from '../../ui/fields/validation'
import { RowsPage } from '../../ui/RowsPage'
import type { Profile } from './profile'

interface ProfileField {
  title: string
  label: string
  /** Marks the field as required. */
  validate?: (value: string | null) => string | undefined
  inputMode?: 'tel'
}

const profileFields = {
  realname: { title: '更改姓名', label: '请输入姓名', validate: requireNonEmpty },
  phone: {
    title: '更改电话',
    label: '请输入电话',
    validate: validatePhone,
    inputMode: 'tel',
  },
  unitName: { title: '更改工作单位', label: '请输入工作单位' },
  job: { title: '更改职务', label: '请输入职务' },
  majors: { title: '更改现从事专业', label: '请输入现从事专业' },
} satisfies Record<string, ProfileField>

export type ProfileFieldName = keyof typeof profileFields

/** Changes one text of a member's profile. */
export function ProfileFieldPage({ name, member, save }: Profile & { name: ProfileFieldName }) {
  const { title, label, validate, inputMode }: ProfileField = profileFields[name]
  const { close } = useLayer()
  const form = useForm({ [name]: member[name] })

  async function submit() {
    if (!form.validate()) return
    await save(form.values)
    close('yes')
  }
  return (
    <RowsPage title={title} actions={<SaveButton onPress={submit} />}>
      <Form form={form}>
        <FormField name={name} validate={validate}>
          {field => <FormInput label={label} required={!!validate} inputMode={inputMode} {...field} />}
        </FormField>
      </Form>
    </RowsPage>
  )
}
