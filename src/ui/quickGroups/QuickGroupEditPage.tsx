import { useRef } from 'react'
import { given } from '../../app/loaded'
import { loadForSending } from '../../app/loadForSending'
import { saveRecord } from '../../app/requests'
import { useLayer } from '../../app/stack'
import { FormInput } from '../fields/FormInput'
import { Form, FormField, useForm } from '../fields/form'
import { UserListField } from '../fields/peopleFields'
import type { ChosenUser } from '../pickers/choices'
import type { QuickGroup } from '../pickers/organisation'
import type { SelectionNode } from '../pickers/selectionTree'
import { SheetPanel } from '../SheetPanel'

interface QuickGroupEditPageProps {
  /** Without one a new group is made. */
  group?: QuickGroup
  tree: SelectionNode[]
  /** The new group that the server has got though its reply never came. */
  findArrived: (sent: Partial<QuickGroup>) => Promise<QuickGroup | undefined>
}

/** Answers with the group as it was saved. */
export function QuickGroupEditPage({ group, tree, findArrived }: QuickGroupEditPageProps) {
  const { close } = useLayer<QuickGroup>()
  const form = useForm<Partial<QuickGroup>>(group ?? {})
  const sent = useRef<Partial<QuickGroup>>()
  const save = async () => {
    // Sent again without its id, it would be entered twice.
    const { current: before } = sent
    const arrived = !group && before ? await loadForSending(() => findArrived(before)) : undefined
    sent.current = form.values
    const values = { ...form.values, ...(arrived && { id: arrived.id }) }
    const reply = await saveRecord('/admin/quick/user/group', values)
    close({ ...reply.json<QuickGroup>(), ...values })
  }
  return (
    <SheetPanel title="编辑快捷模块" onSave={save}>
      <Form form={form}>
        <FormField name="title">{field => <FormInput label="模块名称" required {...field} />}</FormField>
        <FormField<ChosenUser[]> name="dtlList">
          {field => <UserListField label="成员" tree={given(tree)} {...field} />}
        </FormField>
        <FormField name="remark">{field => <FormInput label="备注" {...field} />}</FormField>
      </Form>
    </SheetPanel>
  )
}
