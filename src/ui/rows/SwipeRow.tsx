import { SwipeAction } from 'antd-mobile/2x'
import { DeleteOutline, TagOutline, UpOutline } from 'antd-mobile-icons'
import { type CSSProperties, type ReactNode, useState } from 'react'
import { showToast } from '../../app/toast'
import { showConfirmDialog } from '../dialogs'
import styles from './SwipeRow.module.css'

export interface SwipeRowAction {
  label: string
  onPress: () => void
}

interface SwipeActionRowProps {
  /** Each takes a quarter of the row's width. */
  actions: SwipeRowAction[]
  children: ReactNode
}

/** A row that uncovers its actions when it is pushed to the left. */
export function SwipeActionRow({ actions, children }: SwipeActionRowProps) {
  return (
    <SwipeAction
      className={styles.row}
      style={{ '--actions': actions.length } as CSSProperties}
      rightActions={actions.map(({ label, onPress }) => ({
        key: label,
        color: looks[label]?.color ?? 'primary',
        onClick: onPress,
        text: (
          <>
            {looks[label]?.icon}
            {label}
          </>
        ),
      }))}
    >
      {children}
    </SwipeAction>
  )
}

/** An action looks the same in every list. */
const looks: Record<string, { color: string; icon: ReactNode }> = {
  删除: { color: 'danger', icon: <DeleteOutline /> },
  置顶: { color: '#2196f3', icon: <UpOutline /> },
  取消置顶: { color: '#2196f3', icon: <UpOutline /> },
  打标签: { color: '#4caf50', icon: <TagOutline /> },
}

interface SwipeDeleteActionProps {
  message?: string
  /** Sends the request and takes the record out of its list. When it fails, the row stays as it is. */
  onDelete: () => Promise<unknown>
  children: ReactNode
}

/** A row that can be deleted, after a question. */
export function SwipeDeleteAction({ message = '确定要删除吗？', onDelete, children }: SwipeDeleteActionProps) {
  const [busy, setBusy] = useState(false)

  async function remove() {
    if (busy || !(await showConfirmDialog(message))) return
    setBusy(true)
    try {
      await onDelete()
      showToast('删除成功')
    } finally {
      setBusy(false)
    }
  }

  return (
    <SwipeActionRow actions={[{ label: '删除', onPress: remove }]}>
      <div className={busy ? styles.leaving : undefined}>{children}</div>
    </SwipeActionRow>
  )
}
