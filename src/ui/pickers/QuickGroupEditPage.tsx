import { useState } from 'react'
import { given } from '../../app/answers'
import { apiPost } from '../../app/requests'
import { useLayer } from '../../app/stack'
import { FormInput } from '../fields/FormInput'
import { UserListField } from '../fields/peopleFields'
import { SheetPanel } from '../SheetPanel'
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
  const [values, setValues] = useState<Partial<QuickGroup>>(group ?? {})
  const set = (changes: Partial<QuickGroup>) => setValues(before => ({ ...before, ...changes }))

  const save = async () => {
    const reply = await apiPost('/admin/quick/user/group', values)
    close({ ...reply.json<QuickGroup>(), ...values })
  }
  return (
    <SheetPanel title="编辑快捷模块" onSave={save}>
      <FormInput label="模块名称" required value={values.title} onChange={title => set({ title })} />
      <UserListField label="成员" tree={given(tree)} value={values.dtlList} onChange={dtlList => set({ dtlList })} />
      <FormInput label="备注" value={values.remark} onChange={remark => set({ remark })} />
    </SheetPanel>
  )
}
