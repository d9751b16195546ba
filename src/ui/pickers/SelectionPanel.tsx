import { LeftOutline } from 'antd-mobile-icons'
import type { ReactNode } from 'react'
import { useLayer } from '../../app/stack'
import { ThemeButton } from '../buttons'
import { SheetPanel } from '../SheetPanel'
import styles from './SelectionPanel.module.css'

interface SelectionPanelProps {
  title: string
  children: ReactNode
  /** What is chosen, beside the button that confirms it. */
  note: ReactNode
  onConfirm: () => void
  confirmLabel?: string
}

/** The sheet in which something is chosen. Leaving it any other way than by its button changes nothing. */
export function SelectionPanel({ title, children, note, onConfirm, confirmLabel = '确认' }: SelectionPanelProps) {
  const { close } = useLayer()
  const footer = (
    <div className={styles.footer}>
      <button type="button" className={styles.back} aria-label="返回" onClick={() => close()}>
        <LeftOutline />
      </button>
      <div className={styles.note}>{note}</div>
      <ThemeButton width={120} height={60} onPress={onConfirm}>
        {confirmLabel}
      </ThemeButton>
    </div>
  )
  return (
    <SheetPanel title={title} footer={footer}>
      {children}
    </SheetPanel>
  )
}
