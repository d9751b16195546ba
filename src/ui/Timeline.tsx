import type { ReactNode } from 'react'
import { classNames } from '../app/classNames'
import styles from './Timeline.module.css'

/** Steps that follow each other. */
export const Timeline = ({ heading, children }: { heading?: string; children: ReactNode }) => (
  <div>
    {heading && <p className={styles.heading}>{heading}</p>}
    {children}
  </div>
)

export const TimelineStep = ({ className, children }: { className?: string; children: ReactNode }) => (
  <div className={classNames(styles.step, className)}>{children}</div>
)

export const TimelineLine = ({ label, color, children }: { label: string; color?: string; children: ReactNode }) => (
  <div className={styles.line}>
    <span className={styles.label}>{label}</span>
    <b style={{ color }}>{children}</b>
  </div>
)

export const StepName = ({ children }: { children: ReactNode }) => <b className={styles.name}>{children}</b>

export const StepInProgress = ({ name }: { name: string | null | undefined }) => (
  <TimelineStep className={styles.current}>
    <StepName>{name}</StepName>正在进行
  </TimelineStep>
)
