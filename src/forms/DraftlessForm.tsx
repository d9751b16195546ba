import type { ReactNode } from 'react'
import { useLayer } from '../app/stack'
import { ThemeButton } from '../ui/buttons'
import { Form, type FormState } from '../ui/fields/form'
import { FormFooter } from './FormFooter'

interface DraftlessFormProps<Values extends object> {
  form: FormState<Values>
  sendLabel?: string
  /** Sends what was entered; gives nothing where that can't be sent yet. */
  send: () => Promise<unknown>
  children: ReactNode
}

/** Fields that are sent or left: nothing of them is kept as a draft. Their page closes with "yes" once they are sent. */
export function DraftlessForm<Values extends object>({
  form,
  sendLabel = '提交',
  send,
  children,
}: DraftlessFormProps<Values>) {
  const { close } = useLayer<'yes'>()
  const submit = async () => {
    if (await send()) close('yes')
  }
  return (
    <Form form={form}>
      <section>{children}</section>
      <FormFooter>
        <ThemeButton type="outline" onPress={() => close()}>
          返回
        </ThemeButton>
        <ThemeButton onPress={submit}>{sendLabel}</ThemeButton>
      </FormFooter>
    </Form>
  )
}
