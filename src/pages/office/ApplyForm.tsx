import type { ReactNode } from 'react'
import { useLayer } from '../../app/stack'
import { SmallThemeButton } from '../../ui/buttons'
import { Form, type FormState } from '../../ui/fields/form'
import styles from './ApplyForm.module.css'

interface ApplyFormProps<Values extends object> {
  form: FormState<Values>
  send: (values: Values) => Promise<unknown>
  children: ReactNode
}

/** A form whose fields are laid out here. Its page closes with "yes" once the server has taken the values. */
export function ApplyForm<Values extends object>({ form, send, children }: ApplyFormProps<Values>) {
  const { close } = useLayer<'yes'>()
  const submit = async () => {
    if (!form.validate()) return
    await send(form.values)
    close('yes')
  }
  return (
    <Form form={form}>
      {children}
      <footer className={styles.buttons}>
        <SmallThemeButton type="outline" width={300} height={80} onPress={() => close()}>
          返回
        </SmallThemeButton>
        <SmallThemeButton width={300} height={80} onPress={submit}>
          申请
        </SmallThemeButton>
      </footer>
    </Form>
  )
}
