import { type ReactNode, useRef, useState } from 'react'
import { encodeQuery } from '../../app/query'
import { CommonAppBar } from '../CommonAppBar'
import { showFilterPanel } from './FilterPanel'
import type { FilterDefinition, FilterValues } from './filters'
import styles from './header.module.css'
import { SearchBox } from './SearchBox'

interface ListSearchHeaderProps {
  title: string
  /** Without it there is no search. */
  onSearch?: (keyword: string) => void
  searchHint?: string
  /** What the list begins with. */
  keyword?: string
  filters?: FilterProps
  children?: ReactNode
}

interface FilterProps {
  definitions: FilterDefinition[]
  values: FilterValues
  onConfirm: (values: FilterValues) => void
}

/** The head of every list: its title, a search box and the way to its filters. */
export function ListSearchHeader({ title, onSearch, searchHint, keyword, filters, children }: ListSearchHeaderProps) {
  const header = useRef<HTMLDivElement>(null)
  const filterButton = filters && <FilterButton {...filters} endOfHeader={() => header.current?.offsetHeight ?? 0} />
  return (
    <div className={styles.header}>
      <div ref={header}>
        <CommonAppBar title={title} actions={!onSearch && filterButton} />
        {onSearch && (
          <div className={styles.searchRow}>
            <SearchBox hint={searchHint} initial={keyword} onSearch={onSearch} />
            {filterButton}
          </div>
        )}
      </div>
      {children}
    </div>
  )
}

function FilterButton({ definitions, values, onConfirm, endOfHeader }: FilterProps & { endOfHeader: () => number }) {
  const [open, setOpen] = useState(false)
  const filtered = encodeQuery(values) !== ''
  const choose = async () => {
    let cleared = false
    const onClear = () => {
      cleared = filtered
    }
    setOpen(true)
    const chosen = await showFilterPanel({ definitions, values, top: endOfHeader(), onClear })
    setOpen(false)
    // Whoever has emptied the panel sees no filter any more, and needn't confirm that.
    if (chosen || cleared) onConfirm(chosen ?? {})
  }
  return (
    <button
      type="button"
      aria-label="筛选条件"
      aria-expanded={open}
      aria-pressed={filtered}
      className={styles.filterButton}
      onClick={choose}
    >
      <img src={`/assets/img/icon-filter${open || filtered ? '-on' : ''}.png`} alt="" />
    </button>
  )
}
