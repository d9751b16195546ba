import { useState } from 'react'
import { apiPost } from '../../app/requests'
import { useLayer } from '../../app/stack'
import { Form, FormField, FormState } from '../../ui/fields/form'
import { RadioField } from '../../ui/fields/RadioField'
import { requireNonEmpty } from '../../ui/fields/validation'
import { SheetPanel } from '../../ui/SheetPanel'
import { AssocActivity, activityModule } from './assocActivities'

/** Asks whether the member comes. Closes with the activity as it is afterwards. */
export function AssocJoinSheet({ activity }: { activity: AssocActivity }) {
  const { close } = useLayer<AssocActivity>()
  const [form] = useState(() => new FormState({ joinStatus: null }))
  const send = async () => {
    if (!form.validate()) return
    const choice = `id=${activity.id}&joinStatus=${form.values.joinStatus}`
    const reply = await apiPost(`${activityModule}/user/join?${choice}`, {}, { repeatable: true })
    close(AssocActivity.read(reply.json()))
  }
  return (
    <SheetPanel title="参加活动" height={200} saveLabel="确定" onSave={send}>
      <Form form={form}>
        <FormField name="joinStatus" validate={requireNonEmpty}>
          {field => <RadioField label="确认参加" options={choices} {...field} />}
        </FormField>
      </Form>
    </SheetPanel>
  )
}

const choices = [
  { name: '参加', value: '1' },
  { name: '不参加', value: '2' },
]
