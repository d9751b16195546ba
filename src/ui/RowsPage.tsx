import type { ReactNode } from 'react'
import { Page, type PageProps } from './Page'
import styles from './RowsPage.module.css'

/** A page of white rows: the fields of a form, or of a record. */
export const RowsPage = ({ children, ...page }: PageProps) => (
  <Page {...page}>
    <Rows>{children}</Rows>
  </Page>
)

/** The same as one of several views. */
export const Rows = ({ children }: { children: ReactNode }) => <div className={styles.rows}>{children}</div>
