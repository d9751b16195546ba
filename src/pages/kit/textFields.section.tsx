/*
 * Shows the text, number and switch fields in one form, and a password box outside it. Section
 * owns the form and its first values, and Rows ties each field to a name in it. The save button
 * runs the validators of the form, which leaves the password out.
 */
import { useState } from 'react'
import { SaveButton } from '../../ui/buttons'
import { FormInput } from '../../ui/fields/FormInput'
import { Form, FormField, useForm } from '../../ui/fields/form'
import { NumberInputField } from '../../ui/fields/NumberInputField'
import { SwitchField } from '../../ui/fields/SwitchField'
import { TextInputBox } from '../../ui/fields/TextInputBox'
import { requireNonEmpty, validatePhone } from '../../ui/fields/validation'
import { WholeNumberInput } from '../../ui/fields/WholeNumberInput'
import { Page } from '../../ui/Page'
import styles from './kit.module.css'

export const title = '输入'

/**
 * Two lines, parted by a line break, for a field that may grow to six.
 */
const summary =
  '一季度共开展调研十二次，形成调研报告八篇，其中三篇获省领导批示。\n二季度拟继续围绕小微企业融资、乡村医疗和老旧小区改造开展专题调研。'

export function Section() {
  // Leaves out name, order, none and default, so these rows start without a value. On an untouched
  // form the validator of name meets exactly that.
  const form = useForm({ title: '全省参政议政工作会议', phone: '12345', summary, tax: 98, repair: true })
  return (
    <Page title={title} actions={<SaveButton onPress={() => form.validate()} />}>
      <Form form={form}>
        <Rows />
      </Form>
      <div className={styles.panel}>
        <Password />
      </div>
    </Page>
  )
}

/**
 * The two rows named title share a value, so the one that cannot be edited follows the other. The
 * field is spread last in each row, and its properties win over earlier ones of the same name.
 * Clearing the title stores null, not an empty string.
 */
function Rows() {
  return (
    <>
      <FormField name="name" validate={requireNonEmpty}>
        {field => <FormInput label="姓名" required {...field} />}
      </FormField>
      <FormField name="title">
        {field => <FormInput label="标题" maxLines={2} onClear={() => field.onChange(null)} {...field} />}
      </FormField>
      <FormField name="phone" validate={validatePhone}>
        {field => <FormInput label="手机号码" required inputMode="tel" {...field} />}
      </FormField>
      <FormField name="summary">{field => <FormInput label="工作总结" maxLines={6} {...field} />}</FormField>
      <FormField name="order">{field => <WholeNumberInput label="排序" inputWidth={500} {...field} />}</FormField>
      <FormField name="title">{field => <FormInput label="不可修改" enabled={false} {...field} />}</FormField>
      <FormField name="none">{field => <FormInput label="申请编号" enabled={false} {...field} />}</FormField>
      <FormField<number> name="tax">{field => <NumberInputField label="年度纳税额" required {...field} />}</FormField>
      <FormField<boolean> name="repair">{field => <SwitchField label="是否补班" required {...field} />}</FormField>
      <FormField<boolean> name="default">{field => <SwitchField label="默认地址" {...field} />}</FormField>
    </>
  )
}

function Password() {
  const [password, setPassword] = useState('123456')
  // Changes only how the text is shown. The password has a state of its own and survives the
  // switch.
  const [hidden, setHidden] = useState(true)
  // The explicit type matters wherever the button stands inside a form, as a button without one
  // submits it.
  const eye = (
    <button type="button" className={styles.eye} onClick={() => setHidden(!hidden)}>
      {hidden ? '显示' : '隐藏'}
    </button>
  )
  return (
    <TextInputBox
      large
      hint="请输入密码"
      password={hidden ? 'hidden' : 'shown'}
      value={password}
      onChange={setPassword}
      trailing={eye}
    />
  )
}
