import type { ReactNode } from 'react'
import { CaptionText, TitleText } from '../../ui/texts'
import styles from './MessageCard.module.css'
import type { MessageKind } from './messages'

interface MessageCardProps {
  kind: MessageKind | '待办'
  /** A word that says more than the kind does. */
  tip?: string | null
  title: ReactNode
  time: string
  caption?: ReactNode
}

export const MessageCard = ({ kind, tip, title, time, caption }: MessageCardProps) => (
  <div className={styles.card}>
    <span className={`${styles.badge} ${looks[kind]}`}>{tip ?? kind}</span>
    <div className={styles.text}>
      <div className={styles.line}>
        <TitleText>{title}</TitleText>
        <time>{time}</time>
      </div>
      {caption !== undefined && <CaptionText>{caption}</CaptionText>}
    </div>
  </div>
)

const looks = { 通知: styles.notice, 消息: styles.message, 待办: styles.todo }
