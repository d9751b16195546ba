import type { ReactNode } from 'react'
import { type AppBarProps, CommonAppBar } from './CommonAppBar'
import styles from './Page.module.css'

interface PageProps extends AppBarProps {
  children: ReactNode
  /** Stays at the foot while the page scrolls. */
  footer?: ReactNode
}

export function Page({ children, footer, ...bar }: PageProps) {
  return (
    <div className={styles.page}>
      <CommonAppBar {...bar} />
      <main className={styles.body}>{children}</main>
      {footer}
    </div>
  )
}
