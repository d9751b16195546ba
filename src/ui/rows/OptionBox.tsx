import styles from './OptionBox.module.css'

interface OptionBoxProps {
  text: string
  selected: boolean
  onTap: () => void
}

/** One of several options that stand side by side. */
export function OptionBox({ text, selected, onTap }: OptionBoxProps) {
  return (
    <button type="button" className={styles.box} aria-pressed={selected} onClick={onTap}>
      <span className={styles.text}>{text}</span>
    </button>
  )
}
