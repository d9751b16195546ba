import { type ChosenUser, people } from './choices'
import { TreeChoicePage, type TreePickerProps } from './TreeChoicePage'

export function UserTreePickerPage(picker: TreePickerProps<ChosenUser>) {
  return <TreeChoicePage {...picker} offer={people} />
}
