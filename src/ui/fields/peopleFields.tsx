import type { Loaded } from '../../app/loaded'
import { type ChosenDept, type ChosenUser, nameOfDept, nameOfUser } from '../pickers/choices'
import { DepartmentTreePickerPage } from '../pickers/DepartmentTreePickerPage'
import { nameOfPerson, type Person, SelectedUsersPage } from '../pickers/SelectedUsersPage'
import type { SelectionNode } from '../pickers/selectionTree'
import { UserTreePickerPage } from '../pickers/UserTreePickerPage'
import { ChosenEntries } from './ChosenEntries'
import { choose, showPicker } from './choose'
import type { FieldProps } from './FieldRow'

interface MemberPickerFieldProps<Someone> extends FieldProps<Someone[]> {
  people: Loaded<Someone[]>
}

interface TreeFieldProps<Entry> extends FieldProps<Entry[]> {
  tree: Loaded<SelectionNode[]>
}

/** Members, or departments, from a plain list. */
export function MemberPickerField<Someone extends Person>(props: MemberPickerFieldProps<Someone>) {
  const { value, onChange, people, ...field } = props
  const page = { title: field.label, chosen: value ?? [] }
  return (
    <ChosenEntries
      {...field}
      names={page.chosen.map(nameOfPerson)}
      onOpen={mode => choose(people, known => <SelectedUsersPage {...page} people={known} mode={mode} />, onChange)}
    />
  )
}

/** People from the organisation. */
export function UserListField({ value, onChange, tree, ...field }: TreeFieldProps<ChosenUser>) {
  const page = { title: field.label, chosen: value ?? [] }
  return (
    <ChosenEntries
      {...field}
      counted
      names={page.chosen.map(nameOfUser)}
      onOpen={() => choose(tree, known => <UserTreePickerPage {...page} tree={known} />, onChange)}
    />
  )
}

export function DepartmentPickerField({ value, onChange, tree, ...field }: TreeFieldProps<ChosenDept>) {
  const page = { title: field.label, chosen: value ?? [] }
  return (
    <ChosenEntries
      {...field}
      counted
      names={page.chosen.map(nameOfDept)}
      onOpen={() => choose(tree, known => <DepartmentTreePickerPage {...page} tree={known} />, onChange)}
    />
  )
}

/** Departments to look at. */
export function DepartmentListField({ value, tree, label }: Omit<TreeFieldProps<ChosenDept>, 'onChange'>) {
  const page = { title: label, chosen: value ?? [] }
  return (
    <ChosenEntries
      label={label}
      counted
      readOnly
      names={page.chosen.map(nameOfDept)}
      onOpen={() => showPicker(tree, known => <DepartmentTreePickerPage {...page} tree={known} readOnly />)}
    />
  )
}
