import { CheckOutline } from 'antd-mobile-icons'
import styles from './OptionChip.module.css'

interface OptionChipProps {
  label: string
  selected: boolean
  onTap: () => void
}

/** One of a few options; the chosen one is ticked in its corner. */
export function OptionChip({ label, selected, onTap }: OptionChipProps) {
  return (
    <button type="button" className={styles.chip} aria-pressed={selected} onClick={onTap}>
      {label}
      {selected && (
        <span className={styles.corner}>
          <CheckOutline className={styles.tick} />
        </span>
      )}
    </button>
  )
}
