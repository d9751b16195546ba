import styles from './NameAvatar.module.css'

/** Stands for a person, department or option by the first character of the name. */
export function NameAvatar({ name }: { name: string | null | undefined }) {
  return (
    <span className={styles.avatar} aria-hidden="true">
      {[...(name ?? '')][0]}
    </span>
  )
}
