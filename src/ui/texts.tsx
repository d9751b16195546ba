import type { ReactNode } from 'react'
import { formatDateTimeMinutes } from './dates'
import styles from './texts.module.css'

interface TitleTextProps {
  children: ReactNode
  /** What doesn't fit is cut. */
  lines?: 1 | 2 | 4
}

/** The bold title of a card; it takes the width that the rest of its row leaves. */
export function TitleText({ children, lines = 2 }: TitleTextProps) {
  return (
    <div className={styles.title} style={{ '--lines': lines }}>
      {children}
    </div>
  )
}

/** A grey line below the title; a long text takes two. */
export function CaptionText({ children, color }: { children: ReactNode; color?: string }) {
  return (
    <div className={styles.caption} style={{ color }}>
      {children}
    </div>
  )
}

/** From one time to another; where a line ends, neither is torn apart, unless very large letters leave no choice. */
export function PeriodText({ start, end }: { start: string | null | undefined; end: string | null | undefined }) {
  if (!start) return null
  return (
    <>
      <span className={styles.time}>{end ? `${start} ~` : start}</span> <span className={styles.time}>{end}</span>
    </>
  )
}

/** When a record's matter takes place, to the minute. */
export const periodOf = ({ startTime, endTime }: { startTime: string | null; endTime: string | null }) => (
  <PeriodText start={formatDateTimeMinutes(startTime)} end={formatDateTimeMinutes(endTime)} />
)

/** How many of those who were asked have replied. */
export const repliesOf = ({ replyCount, userCount }: { replyCount: number | null; userCount: number | null }) => (
  <>
    <b className={styles.figure}>{replyCount ?? 0}</b>/{userCount ?? 0}
  </>
)
