import type { ReactNode } from 'react'
import { RecordCard } from '../../forms/lists/RecordCard'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { useWholeList } from '../../ui/lists/usePagedList'

interface Sample<Item> {
  title: string
  /** "个模版" makes it "共有4个模版". */
  counted?: string
  items: Item[]
  cardTitle?: (item: Item) => string
  lines: Record<string, (item: Item) => ReactNode>
  tag?: (item: Item) => ReactNode
  /** A word or buttons in the lower right corner of a card. */
  corner?: (item: Item) => ReactNode
  searchable?: boolean
  addable?: boolean
}

/** A screen whose records the server doesn't keep yet: it shows what they will look like, and nothing acts on them. */
export const samplePage = <Item,>(sample: Sample<Item>) =>
  function SamplePage() {
    const { items, tag, corner, searchable = true, addable } = sample
    const list = useWholeList(async () => items)
    return (
      <ListPageScaffold
        {...sample}
        list={list}
        searchKey={searchable ? 'keyword' : undefined}
        onAdd={addable ? nothing : undefined}
      >
        {item => <RecordCard {...sample} item={item} tag={tag?.(item)} corner={corner?.(item)} />}
      </ListPageScaffold>
    )
  }

export const nothing = () => {}
