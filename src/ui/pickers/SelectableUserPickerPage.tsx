import { useState } from 'react'
import { type ChosenUser, people } from './choices'
import type { SelectionNode } from './selectionTree'
import { TreeChoicePage, type TreePickerProps } from './TreeChoicePage'

interface SelectableUserPickerPageProps extends TreePickerProps<ChosenUser> {
  groups: SelectionNode[]
}

/** The member's own groups above the whole organisation; who is in both is ticked in both. */
export function SelectableUserPickerPage({ groups, tree, ...picker }: SelectableUserPickerPageProps) {
  const [both] = useState(() => [...groups, ...tree])
  const [headings] = useState(() => {
    const firstOf = (nodes: SelectionNode[], heading: string) => nodes.slice(0, 1).map(node => [node, heading] as const)
    return new Map([...firstOf(groups, '快捷模块'), ...firstOf(tree, '全部成员')])
  })
  return <TreeChoicePage {...picker} tree={both} headings={headings} offer={people} />
}
