import { type ChosenType, subtypes } from './choices'
import { TreeChoicePage, type TreePickerProps } from './TreeChoicePage'

export function TypeMultiSelectPage(picker: TreePickerProps<ChosenType>) {
  return <TreeChoicePage {...picker} offer={subtypes} leavesOnly />
}
