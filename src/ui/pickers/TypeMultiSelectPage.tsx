import { type ChosenType, subtypes } from './choices'
import { TreeChoicePage, type TreePickerProps } from './TreeChoicePage'

/** Subtypes of one type. */
export function TypeMultiSelectPage(picker: TreePickerProps<ChosenType>) {
  return <TreeChoicePage {...picker} offer={subtypes} leavesOnly />
}
