import { useCallback, useMemo, useState } from 'react'
import { useLayer } from '../../app/stack'
import { useUnsavedState } from '../unsaved'
import { entriesOf, type Offer, rowsToChooseFrom } from './choices'
import { SelectionPanel } from './SelectionPanel'
import { type SelectionNode, type TreeRow, ticksOf, toggle } from './selectionTree'
import { TreeList } from './TreeList'

export interface TreePickerProps<Entry> {
  title: string
  tree: SelectionNode[]
  chosen: Entry[]
}

interface TreeChoicePageProps<Entry> extends TreePickerProps<Entry> {
  offer: Offer<Entry>
  headings?: ReadonlyMap<SelectionNode, string>
  leavesOnly?: boolean
  readOnly?: boolean
}

/** Any number of entries from a tree with boxes. Answers with them when the choice is confirmed. */
export function TreeChoicePage<Entry>({ title, tree, chosen, offer, readOnly, ...look }: TreeChoicePageProps<Entry>) {
  const { close } = useLayer<Entry[]>()
  const [rows] = useState(() => rowsToChooseFrom(tree, chosen, offer))
  const [ids, setIds] = useUnsavedState<ReadonlySet<string>>(() => new Set(chosen.map(offer.idOf)))
  const tickOf = useMemo(() => ticksOf(rows, ids), [rows, ids])
  const tick = useCallback((row: TreeRow) => setIds(before => toggle(rows, before, row)), [rows])
  return (
    <SelectionPanel
      title={title}
      note={`已选(${ids.size}个)`}
      confirmLabel={readOnly ? '关闭' : '确认'}
      onConfirm={() => close(entriesOf(rows, ids, chosen, offer))}
    >
      <TreeList rows={rows} tickOf={tickOf} onTick={tick} readOnly={readOnly} {...look} />
    </SelectionPanel>
  )
}
