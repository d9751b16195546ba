import type { ReactNode } from 'react'
import { Form, type FormState } from '../ui/fields/form'
import { SendOrLeave, type SendOrLeaveProps } from './FormFooter'

interface AnswerFormProps<Values extends object> extends SendOrLeaveProps {
  form: FormState<Values>
  children: ReactNode
}

/** Fields that are sent or left: nothing of them is kept as a draft. Their page closes with "yes" once they are sent. */
export const AnswerForm = <Values extends object>({ form, children, ...buttons }: AnswerFormProps<Values>) => (
  <Form form={form}>
    <section>{children}</section>
    <SendOrLeave {...buttons} />
  </Form>
)
