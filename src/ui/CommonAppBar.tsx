import { LeftOutline } from 'antd-mobile-icons'
import type { ReactNode } from 'react'
import { classNames } from '../app/classNames'
import { useLayer } from '../app/stack'
import styles from './CommonAppBar.module.css'

export interface AppBarProps {
  title: string
  /** White arrow and title, for pages with a dark background. */
  dark?: boolean
  actions?: ReactNode
  /** Without it the arrow closes the page. */
  onBack?: () => void
}

export function CommonAppBar({ title, dark, actions, onBack }: AppBarProps) {
  const { close } = useLayer()
  return (
    <header className={classNames(styles.bar, dark && styles.dark)}>
      <button type="button" className={styles.back} aria-label="返回" onClick={() => (onBack ? onBack() : close())}>
        <LeftOutline />
      </button>
      <h1 className={styles.title}>{title}</h1>
      <div className={styles.actions}>{actions}</div>
    </header>
  )
}
