import { SpinLoading } from 'antd-mobile/2x'
import type { ReactNode } from 'react'
import { Page } from '../ui/Page'
import styles from './DetailPage.module.css'

interface DetailPageProps {
  title: string
  loading: boolean
  children: ReactNode
}

/** The page around a record. */
export function DetailPage({ title, loading, children }: DetailPageProps) {
  return (
    <Page title={title}>
      {loading ? <SpinLoading className={styles.loading} /> : <div className={styles.parts}>{children}</div>}
    </Page>
  )
}
