import type { ReactNode } from 'react'
import { RecordCard } from '../../forms/lists/RecordCard'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import type { PagedListViewProps } from '../../ui/lists/PagedListView'
import { useWholeList } from '../../ui/lists/usePagedList'

export interface Sample<Item> {
  title: string
  /** "个模版" makes it "共有4个模版". */
  counted?: PagedListViewProps<Item>['counted']
  items: Item[]
  lines?: Record<string, (item: Item) => ReactNode>
  /** Stands in place of a card with lines. */
  card?: (item: Item) => ReactNode
  tag?: (item: Item) => ReactNode
  /** A word or buttons in the lower right corner of a card. */
  corner?: (item: Item) => ReactNode
  searchable?: boolean
  addable?: boolean
}

/** A screen whose records the server doesn't keep yet: it shows what they will look like, and nothing acts on them. */
export const samplePage = <Item,>(sample: Sample<Item>) =>
  function SamplePage() {
    const { items, lines = {}, tag, corner, searchable = true, addable } = sample
    const record = (item: Item) => (
      <RecordCard {...sample} item={item} lines={lines} tag={tag?.(item)} corner={corner?.(item)} />
    )
    const list = useWholeList(async () => items)
    return (
      <ListPageScaffold
        {...sample}
        list={list}
        searchKey={searchable ? 'keyword' : undefined}
        onAdd={addable ? nothing : undefined}
      >
        {sample.card ?? record}
      </ListPageScaffold>
    )
  }

export const nothing = () => {}
