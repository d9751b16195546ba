import { Children, type ReactNode } from 'react'
import { uploadTag } from '../../forms/lists/statuses'
import type { DuesExpense } from '../../records/dues'
import styles from './PublicTables.module.css'

/** The box of the public tables, one row for each. */
export function PublicTables({ action, children }: { action?: ReactNode; children: ReactNode }) {
  return (
    <section className={styles.box}>
      <header className={styles.heading}>
        <h2>公开表</h2>
        {action}
      </header>
      {Children.count(children) > 0 && (
        <div className={`${styles.row} ${styles.columns}`}>
          <span className={styles.name}>名称</span>
          <span className={styles.status}>状态</span>
          {action && <span className={styles.action}>操作</span>}
        </div>
      )}
      {children}
    </section>
  )
}

interface PublicTableRowProps {
  table: DuesExpense
  /** Says what a tap does. */
  action?: string
  onOpen: () => void
}

export const PublicTableRow = ({ table, action, onOpen }: PublicTableRowProps) => (
  <button type="button" className={styles.row} onClick={onOpen}>
    <span className={styles.name}>{table.title}</span>
    <span className={styles.status}>{uploadTag(table.status)}</span>
    {action && (
      <span className={styles.action}>
        <span className={styles.label} data-quiet={table.status === 2}>
          {action}
        </span>
      </span>
    )}
  </button>
)
