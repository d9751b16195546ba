import { type Loaded, together } from '../../app/loaded'
import { ChosenEntries } from '../fields/ChosenEntries'
import { choose, showPicker } from '../fields/choose'
import type { FieldProps } from '../fields/FieldRow'
import { type ChosenUser, nameOfUser } from '../pickers/choices'
import { groupTree, type QuickGroup } from '../pickers/organisation'
import { SelectableUserPickerPage } from '../pickers/SelectableUserPickerPage'
import type { SelectionNode } from '../pickers/selectionTree'
import { SheetPanel } from '../SheetPanel'
import { QuickGroupListPage } from './QuickGroupListPage'
import styles from './QuickModuleField.module.css'

interface QuickModuleFieldProps extends FieldProps<ChosenUser[]> {
  tree: Loaded<SelectionNode[]>
  groups: Loaded<QuickGroup[]>
}

/** People from the organisation, or whole groups that the member keeps. */
export function QuickModuleField({ value, onChange, tree, groups, ...field }: QuickModuleFieldProps) {
  const chosen = value ?? []
  const both = together(tree, groups)
  const page = { title: field.label, chosen }
  const pick = () =>
    choose(
      both,
      ([people, own]) => <SelectableUserPickerPage {...page} groups={groupTree(own)} tree={people} />,
      onChange,
    )

  const manage = async () => {
    const panel = ([people, own]: [SelectionNode[], QuickGroup[]]) => (
      <SheetPanel title="快捷模块管理">
        <QuickGroupListPage groups={own} reload={groups.reload} tree={people} />
      </SheetPanel>
    )
    await showPicker(both, panel, { dismissible: false })
    groups.reload()
  }
  return (
    <div className={styles.field}>
      <ChosenEntries {...field} counted names={chosen.map(nameOfUser)} onOpen={pick} />
      <button type="button" className={styles.manage} onClick={manage}>
        快捷模块管理
      </button>
    </div>
  )
}
