import { useMemo } from 'react'
import { showBottomSheet } from '../dialogs'
import { type ChosenUser, nameOfUser } from '../pickers/choices'
import { groupTree, type QuickGroup } from '../pickers/organisation'
import { QuickGroupListPage } from '../pickers/QuickGroupListPage'
import { SelectableUserPickerPage } from '../pickers/SelectableUserPickerPage'
import type { SelectionNode } from '../pickers/selectionTree'
import { SheetPanel } from '../SheetPanel'
import { ChosenEntries } from './ChosenEntries'
import { choose } from './choose'
import type { FieldProps } from './FieldRow'
import styles from './QuickModuleField.module.css'

interface QuickModuleFieldProps extends FieldProps<ChosenUser[]> {
  tree: SelectionNode[]
  groups: QuickGroup[]
  /** The member has been at the groups, which are to be loaded again. */
  onManaged: () => void
}

/** People from the organisation, or whole groups that the member keeps. */
export function QuickModuleField({ value, onChange, tree, groups, onManaged, ...field }: QuickModuleFieldProps) {
  const chosen = value ?? []
  const groupNodes = useMemo(() => groupTree(groups), [groups])
  const picker = <SelectableUserPickerPage title={field.label} groups={groupNodes} tree={tree} chosen={chosen} />

  const manage = async () => {
    const panel = (
      <SheetPanel title="快捷模块管理">
        <QuickGroupListPage groups={groups} tree={tree} />
      </SheetPanel>
    )
    await showBottomSheet(panel, { dismissible: false })
    onManaged()
  }
  return (
    <div className={styles.field}>
      <ChosenEntries {...field} counted names={chosen.map(nameOfUser)} onOpen={() => choose(picker, onChange)} />
      <button type="button" className={styles.manage} onClick={manage}>
        快捷模块管理
      </button>
    </div>
  )
}
