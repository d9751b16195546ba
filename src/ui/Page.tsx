import type { ReactNode } from 'react'
import { type AppBarProps, CommonAppBar } from './CommonAppBar'
import styles from './Page.module.css'

export interface PageProps extends AppBarProps {
  children: ReactNode
  /** Stays at the foot while the page scrolls. */
  footer?: ReactNode
}

/** The frame of nearly every page: an app bar above a body that scrolls. */
export function Page({ children, footer, ...bar }: PageProps) {
  return (
    <div className={styles.page}>
      <CommonAppBar {...bar} />
      <main className={styles.body}>{children}</main>
      {footer}
    </div>
  )
}
