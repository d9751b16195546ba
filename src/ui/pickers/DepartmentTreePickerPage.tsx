import { type ChosenDept, depts } from './choices'
import { TreeChoicePage, type TreePickerProps } from './TreeChoicePage'

export function DepartmentTreePickerPage(picker: TreePickerProps<ChosenDept> & { readOnly?: boolean }) {
  return <TreeChoicePage {...picker} offer={depts} />
}
