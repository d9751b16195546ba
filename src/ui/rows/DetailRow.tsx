import type { ReactNode } from 'react'
import styles from './DetailRow.module.css'

interface DetailRowProps {
  label: string
  value?: ReactNode
  /** Takes the place of the value: attachments, inputs. */
  children?: ReactNode
}

/** One field of a page that shows a record. */
export function DetailRow({ label, value, children }: DetailRowProps) {
  return (
    <div className={styles.row}>
      <span className={styles.label}>{label}</span>
      {children ? <div className={styles.part}>{children}</div> : <div className={styles.value}>{value}</div>}
    </div>
  )
}
