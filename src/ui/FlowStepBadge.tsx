import styles from './FlowStepBadge.module.css'

interface FlowStepBadgeProps {
  /** Later steps are darker. */
  step: 1 | 2 | 3
  children: string
}

/** One step of an approval flow that is the same for everyone. */
export function FlowStepBadge({ step, children }: FlowStepBadgeProps) {
  return <span className={`${styles.badge} ${styles[`step${step}`]}`}>{children}</span>
}
