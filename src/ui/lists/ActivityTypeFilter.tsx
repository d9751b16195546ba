import { derived } from '../../app/loaded'
import { useSource } from '../../app/useLoaded'
import { showPicker } from '../fields/choose'
import type { FieldProps } from '../fields/FieldRow'
import { hintFor, PickerField } from '../fields/PickerField'
import { type ChosenType, subtypes } from '../pickers/choices'
import { layOut, type SelectionNode } from '../pickers/selectionTree'
import { TypeMultiSelectPage } from '../pickers/TypeMultiSelectPage'
import { activityTypes, typeTree } from '../pickers/types'
import type { ChosenActivityTypes } from './filters'

export function ActivityTypeFilter({ label, value, onChange }: FieldProps<ChosenActivityTypes>) {
  const types = derived(useSource(activityTypes), typeTree)
  const ids = Object.values(value ?? {}).flat()
  const chosenIn = (tree: SelectionNode[]) =>
    tree
      .flatMap(leavesOf)
      .filter(leaf => ids.includes(leaf.value))
      .map(leaf => subtypes.entryOf(leaf.value, leaf))

  const choose = async () => {
    const picked = await showPicker<SelectionNode[], ChosenType[]>(types, tree => (
      <TypeMultiSelectPage title={label} tree={tree} chosen={chosenIn(tree)} />
    ))
    if (!picked) return
    const isPicked = ({ value: id }: SelectionNode) => picked.some(({ typeId }) => typeId === id)
    const idsOf = (type: SelectionNode) =>
      leavesOf(type)
        .filter(isPicked)
        .map(leaf => leaf.value)
    onChange(Object.fromEntries((await types.ready()).map(type => [type.code, idsOf(type)])))
  }
  const names = derived(types, tree => chosenIn(tree).map(({ typeName }) => typeName))
  const hint = hintFor(types, ids.length > 0)
  return <PickerField frame="boxed" label={label} text={names.value?.join('、')} hint={hint} onOpen={choose} />
}

const leavesOf = (type: SelectionNode) =>
  layOut([type], ({ value }) => value).flatMap(({ id, node }) => (id === undefined ? [] : node))
