import { AddOutline } from 'antd-mobile-icons'
import { type ReactNode, useState } from 'react'
import { CommonAppBar } from '../CommonAppBar'
import { FilterPanel } from './FilterPanel'
import type { FilterDefinition } from './filters'
import headerStyles from './header.module.css'
import styles from './ListPageScaffold.module.css'
import { PagedListView, type PagedListViewProps } from './PagedListView'
import { SearchBox } from './SearchBox'
import { TabBar } from './TabBar'

export interface ListTab {
  name: string
  value: string
}

interface ListPageScaffoldProps<Item> extends PagedListViewProps<Item> {
  title: string
  /** The key of the list's query that takes what the member searches for. */
  searchKey?: string
  searchHint?: string
  tabs?: ListTab[]
  /** The key of the list's query that takes the chosen tab's value. */
  tabKey?: string
  scrollableTabs?: boolean
  filters?: FilterDefinition[]
  /** Opens a page for a new record. When it closes with an answer, the list starts again. */
  onAdd?: () => unknown
  /** A second round button above the first. */
  secondAction?: { label: string; icon: ReactNode; onPress: () => void }
}

/** The page of most lists. Only what it is given shows. */
export function ListPageScaffold<Item>(props: ListPageScaffoldProps<Item>) {
  const { title, searchKey, searchHint, tabs, tabKey = 'status', scrollableTabs, filters, onAdd, ...rest } = props
  const { secondAction, ...view } = rest
  const { list } = view
  const [filterOpen, setFilterOpen] = useState(false)
  const filterButton = filters && <FilterButton open={filterOpen} onPress={() => setFilterOpen(!filterOpen)} />

  return (
    <div className={styles.page}>
      <div className={headerStyles.header}>
        <CommonAppBar title={title} actions={!searchKey && filterButton} />
        {searchKey && (
          <div className={headerStyles.searchRow}>
            <SearchBox hint={searchHint} onSearch={keyword => list.ask({ [searchKey]: keyword })} />
            {filterButton}
          </div>
        )}
      </div>
      <div className={styles.below}>
        {tabs && (
          <TabBar
            titles={tabs.map(tab => tab.name)}
            active={tabs.findIndex(tab => tab.value === list.state.query[tabKey])}
            onChange={index => list.ask({ [tabKey]: tabs[index]?.value })}
            scrollable={scrollableTabs}
          />
        )}
        <div className={styles.list}>
          <PagedListView {...view} />
        </div>
        {filters && filterOpen && (
          <FilterPanel
            definitions={filters}
            values={list.state.filterValues}
            onReset={() => list.clearFilterValues()}
            onConfirm={values => {
              setFilterOpen(false)
              list.applyFilterValues(values)
            }}
            onClose={() => setFilterOpen(false)}
          />
        )}
        <div className={styles.buttons}>
          {secondAction && (
            <button type="button" aria-label={secondAction.label} onClick={secondAction.onPress}>
              {secondAction.icon}
            </button>
          )}
          {onAdd && !filterOpen && (
            <button type="button" aria-label="新增" onClick={async () => list.reloadAfterReturn(await onAdd())}>
              <AddOutline />
            </button>
          )}
        </div>
      </div>
    </div>
  )
}

function FilterButton({ open, onPress }: { open: boolean; onPress: () => void }) {
  const classes = open ? `${headerStyles.filterButton} ${headerStyles.filterOpen}` : headerStyles.filterButton
  return (
    <button type="button" aria-label="筛选条件" aria-expanded={open} className={classes} onClick={onPress}>
      <img src={`/assets/img/icon-filter${open ? '-on' : ''}.png`} alt="" />
    </button>
  )
}
