import { useReply } from '../../app/loaded'
import type { FieldProps } from '../fields/FieldRow'
import { PickerField } from '../fields/PickerField'
import { subtypes } from '../pickers/choices'
import { layOut, type SelectionNode } from '../pickers/selectionTree'
import { chooseSubtypes } from '../pickers/TypeTreePage'
import { type TypeNode, typeTree } from '../pickers/types'
import type { ChosenActivityTypes } from './filters'

export function ActivityTypeFilter({ label, value, onChange }: FieldProps<ChosenActivityTypes>) {
  const types = useReply<TypeNode[]>('/admin/sysCategory/type/findTreeData?categoryKey=SOCIETY_ACTIVITY_TYPE')
  const tree = typeTree(types ?? [])
  const ids = Object.values(value ?? {}).flat()
  const chosen = tree
    .flatMap(leavesOf)
    .filter(leaf => ids.includes(leaf.value))
    .map(leaf => subtypes.entryOf(leaf.value, leaf))

  const choose = async () => {
    const picked = (await chooseSubtypes(label, tree, chosen))?.map(({ typeId }) => typeId)
    const idsOf = (type: SelectionNode) =>
      leavesOf(type).flatMap(leaf => (picked?.includes(leaf.value) ? leaf.value : []))
    if (picked) onChange(Object.fromEntries(tree.map(type => [type.code, idsOf(type)])))
  }
  return (
    <PickerField frame="boxed" label={label} text={chosen.map(({ typeName }) => typeName).join('、')} onOpen={choose} />
  )
}

const leavesOf = (type: SelectionNode) =>
  layOut([type], ({ value }) => value).flatMap(({ id, node }) => (id === undefined ? [] : node))
