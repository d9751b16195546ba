import { type ReactNode, useRef, useState } from 'react'
import { EmptyView } from '../EmptyView'
import styles from './WindowedList.module.css'

interface WindowedListProps<Row> {
  rows: readonly Row[]
  /** In design units, the same for all rows. */
  rowHeight: number
  children: (row: Row) => ReactNode
}

/** More rows than any phone shows. */
const screenful = 24

/** A scrolling list of any length, of which only the rows around those in view are drawn. */
export function WindowedList<Row>({ rows, rowHeight, children }: WindowedListProps<Row>) {
  const list = useRef<HTMLDivElement>(null)
  /** Unknown until the member scrolls: the list opens faster without rows that lie ready for a quick finger. */
  const [scrolledTo, setScrolledTo] = useState<number>()
  const drawn = scrolledTo === undefined ? screenful : 2 * screenful
  const first = Math.max(0, Math.min(scrolledTo ?? 0, rows.length - drawn))

  const follow = () => {
    const { scrollTop = 0, scrollHeight = 1 } = list.current ?? {}
    const step = screenful / 2
    const inView = Math.floor(((scrollTop / scrollHeight) * rows.length) / step) * step
    setScrolledTo(inView - step)
  }
  if (rows.length === 0) return <EmptyView />
  const sizes = { '--rows': rows.length, '--first': first, '--row-units': rowHeight }
  return (
    <div ref={list} className={styles.list} style={sizes} onScroll={follow}>
      <div className={styles.all}>
        {rows.slice(first, first + drawn).map((row, index) => (
          <div key={first + index} className={styles.row}>
            {children(row)}
          </div>
        ))}
      </div>
    </div>
  )
}
