import { given } from '../../app/answers'
import { apiPost } from '../../app/requests'
import { useLayer } from '../../app/stack'
import { FormInput } from '../fields/FormInput'
import { Form, FormField, useForm } from '../fields/form'
import { UserListField } from '../fields/peopleFields'
import { SheetPanel } from '../SheetPanel'
import type { ChosenUser } from './choices'
import type { QuickGroup } from './organisation'
import type { SelectionNode } from './selectionTree'

interface QuickGroupEditPageProps {
  /** Without one a new group is made. */
  group?: QuickGroup
  tree: SelectionNode[]
}

/** Answers with the group as it was saved. */
export function QuickGroupEditPage({ group, tree }: QuickGroupEditPageProps) {
  const { close } = useLayer<QuickGroup>()
  const form = useForm<Partial<QuickGroup>>(group ?? {})
  const save = async () => {
    const reply = await apiPost('/admin/quick/user/group', form.values)
    close({ ...reply.json<QuickGroup>(), ...form.values })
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
