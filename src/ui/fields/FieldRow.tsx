import type { ReactNode } from 'react'
import { classNames } from '../../app/classNames'
import styles from './FieldRow.module.css'

/** What every labelled field takes. The owner keeps the value; the field shows it and reports what the member makes of it. */
export interface FieldProps<Value> {
  label: string
  /** Records may lack any of their values. */
  value: Value | null | undefined
  onChange: (value: Value) => void
  required?: boolean
  /** Shown below the field by its form; the field only makes room for it. */
  error?: string
}

interface FieldRowProps extends Pick<FieldProps<unknown>, 'label' | 'required' | 'error'> {
  /** The label above the control, or at the start of the same line. */
  layout: 'column' | 'line'
  /** Where several controls, or one that says nothing of its field, stand in the row. */
  role?: 'group' | 'radiogroup'
  onTap?: () => void
  children: ReactNode
}

/** The white row in which every labelled field stands. */
export function FieldRow({ label, required, error, layout, role, onTap, children }: FieldRowProps) {
  return (
    <div
      className={classNames(styles.row, styles[layout], error && styles.failed)}
      data-tappable={onTap && true}
      role={role}
      aria-label={role && label}
      onClick={onTap}
    >
      <FieldLabel required={required}>{label}</FieldLabel>
      {children}
    </div>
  )
}

function FieldLabel({ required, children }: { required?: boolean; children: ReactNode }) {
  return (
    <span className={styles.label}>
      {children}
      {required && <span className={styles.star}> *</span>}
    </span>
  )
}
