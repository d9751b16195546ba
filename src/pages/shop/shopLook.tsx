import type { ReactNode } from 'react'
import styles from './shopLook.module.css'

/** The shop's blue band behind the first cards of a page. */
export const Band = ({ height, children }: { height: number; children: ReactNode }) => (
  <div className={styles.band} style={{ '--band': height }}>
    {children}
  </div>
)

/** Leads a part of a page; a mark lies behind its words. */
export const Heading = ({ children }: { children: ReactNode }) => <h2 className={styles.heading}>{children}</h2>
