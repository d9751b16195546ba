import { RightOutline } from 'antd-mobile-icons'
import styles from './InfoRow.module.css'

interface InfoRowProps {
  label: string
  value: string | null | undefined
  /** Without it the row is grey: the member can't change it here. */
  onTap?: () => void
}

/** A row of a member's own data that opens the page where it is changed. */
export function InfoRow({ label, value, onTap }: InfoRowProps) {
  return (
    <button type="button" className={styles.row} disabled={!onTap} onClick={onTap}>
      <span className={styles.label}>{label}</span>
      <span className={styles.value}>{value}</span>
      <RightOutline className={styles.arrow} />
    </button>
  )
}
