import type { ReactNode } from 'react'
import { Page } from '../ui/Page'
import styles from './DetailPage.module.css'

/** The page around a record. */
export const DetailPage = ({ title, children }: { title: string; children: ReactNode }) => (
  <Page title={title}>
    <div className={styles.parts}>{children}</div>
  </Page>
)
