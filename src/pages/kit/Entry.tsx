import styles from './kit.module.css'

/** A line that opens something. */
export function Entry({ name, onOpen }: { name: string; onOpen: () => void }) {
  return (
    <button type="button" className={styles.entry} onClick={onOpen}>
      {name}
    </button>
  )
}
