import type { CSSProperties, ReactNode } from 'react'
import styles from './texts.module.css'

/** A line of a card with something at its end: a title and its tag, captions and a button. */
export const CardLine = ({ children }: { children: ReactNode }) => <div className={styles.line}>{children}</div>

interface TitleTextProps {
  children: ReactNode
  /** What doesn't fit is cut. */
  lines?: 1 | 2
}

/** The bold title of a card; it takes the width that the rest of its row leaves. */
export function TitleText({ children, lines = 2 }: TitleTextProps) {
  return (
    <div className={styles.title} style={{ '--lines': lines } as CSSProperties}>
      {children}
    </div>
  )
}

/** A grey line below the title. */
export function CaptionText({ children, color }: { children: ReactNode; color?: string }) {
  return (
    <div className={styles.caption} style={{ color }}>
      {children}
    </div>
  )
}
