import { type CSSProperties, type ReactNode, useRef, useState } from 'react'
import styles from './WindowedList.module.css'

interface WindowedListProps<Row> {
  rows: readonly Row[]
  /** In design units, the same for all rows. */
  rowHeight: number
  children: (row: Row) => ReactNode
}

/** No phone shows more than 24 rows; the others lie ready for a quick finger, above and below. */
const drawn = 72
const step = 12

/** A scrolling list of any length, of which only the rows around those in view are drawn. */
export function WindowedList<Row>({ rows, rowHeight, children }: WindowedListProps<Row>) {
  const list = useRef<HTMLDivElement>(null)
  const [scrolledTo, setScrolledTo] = useState(0)
  const first = Math.max(0, Math.min(scrolledTo, rows.length - drawn))

  const follow = () => {
    const { scrollTop = 0, scrollHeight = 1 } = list.current ?? {}
    const inView = (scrollTop / scrollHeight) * rows.length
    setScrolledTo(Math.max(0, Math.floor(inView / step) * step - 2 * step))
  }
  const sizes = { '--rows': rows.length, '--first': first, '--row-units': rowHeight } as CSSProperties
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
