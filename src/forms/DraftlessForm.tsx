import type { ReactNode } from 'react'
import { Form, type FormState } from '../ui/fields/form'
import { SendOrLeave, type SendOrLeaveProps } from './FormFooter'

interface DraftlessFormProps<Values extends object> extends SendOrLeaveProps {
  form: FormState<Values>
  children: ReactNode
}

/** Fields that are sent or left: nothing of them is kept as a draft. Their page closes with "yes" once they are sent. */
export const DraftlessForm = <Values extends object>({ form, children, ...buttons }: DraftlessFormProps<Values>) => (
  <Form form={form}>
    <section>{children}</section>
    <SendOrLeave {...buttons} />
  </Form>
)
