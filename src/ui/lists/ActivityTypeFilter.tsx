import { useReply } from '../../app/loaded'
import { PickerField } from '../fields/PickerField'
import { subtypes } from '../pickers/choices'
import { layOut, type SelectionNode } from '../pickers/selectionTree'
import { chooseSubtypes } from '../pickers/TypeTreePage'
import { type TypeNode, typeTree } from '../pickers/types'

/** The ids of the subtypes that are looked for, by their type's code. */
export type TypeFilter = Record<string, string[]>

interface ActivityTypeFilterProps {
  label: string
  value: TypeFilter
  onChange: (value: TypeFilter) => void
}

export function ActivityTypeFilter({ label, value, onChange }: ActivityTypeFilterProps) {
  const types = useReply<TypeNode[]>('/admin/sysCategory/type/findTreeData?categoryKey=SOCIETY_ACTIVITY_TYPE')
  const tree = typeTree(types ?? [])
  const ids = Object.values(value).flat()
  const chosen = tree.flatMap(leavesOf).filter(leaf => ids.includes(leaf.value))

  const choose = async () => {
    const entries = chosen.map(leaf => subtypes.entryOf(leaf.value, leaf))
    const picked = await chooseSubtypes(label, tree, entries)
    if (!picked) return
    const wanted = new Set(picked.map(({ typeId }) => typeId))
    const byType = tree.map(type => [
      type.code,
      leavesOf(type)
        .map(leaf => leaf.value)
        .filter(id => wanted.has(id)),
    ])
    onChange(Object.fromEntries(byType.filter(([, found]) => found?.length)))
  }
  return (
    <PickerField
      frame="boxed"
      label={label}
      text={chosen.map(({ name }) => name).join('、')}
      placeholder="请选择"
      onOpen={choose}
    />
  )
}

const leavesOf = (type: SelectionNode) =>
  layOut([type], ({ value }) => value).flatMap(({ id, node }) => (id === undefined ? [] : [node]))
