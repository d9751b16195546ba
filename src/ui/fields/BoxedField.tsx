import type { ReactNode } from 'react'
import styles from './BoxedField.module.css'

interface BoxedFieldProps {
  label: string
  onTap?: () => void
  children: ReactNode
}

/** A field of a filter panel: its label stands above its control. */
export function BoxedField({ label, onTap, children }: BoxedFieldProps) {
  return (
    <div className={styles.field} onClick={onTap}>
      <span className={styles.label}>{label}</span>
      {children}
    </div>
  )
}
