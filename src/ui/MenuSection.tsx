import type { ReactNode } from 'react'
import styles from './MenuSection.module.css'

interface MenuSectionProps {
  title?: string | null
  children: ReactNode
}

/** A card of menu entries. */
export function MenuSection({ title, children }: MenuSectionProps) {
  return (
    <section className={styles.section}>
      {title && <h2 className={styles.title}>{title}</h2>}
      <div className={styles.entries}>{children}</div>
    </section>
  )
}

interface MenuItemGridProps {
  name: string
  /** A drawing of menu.svg. */
  icon?: string
  onTap: () => void
}

export function MenuItemGrid({ name, icon = 'category', onTap }: MenuItemGridProps) {
  return (
    <button type="button" className={styles.entry} onClick={onTap}>
      <svg className={styles.icon} aria-hidden="true">
        <use href={`/assets/img/menu.svg#${icon}`} />
      </svg>
      <span className={styles.place}>
        <span className={styles.name}>{name}</span>
      </span>
    </button>
  )
}
