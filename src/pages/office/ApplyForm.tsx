import type { ReactNode } from 'react'
import { useLayer } from '../../app/stack'
import { FormFooter } from '../../forms/FormFooter'
import { ThemeButton } from '../../ui/buttons'
import { Form, type FormState } from '../../ui/fields/form'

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
      <section>{children}</section>
      <FormFooter>
        <ThemeButton type="outline" onPress={() => close()}>
          返回
        </ThemeButton>
        <ThemeButton onPress={submit}>申请</ThemeButton>
      </FormFooter>
    </Form>
  )
}
