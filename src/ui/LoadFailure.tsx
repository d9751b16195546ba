import { classNames } from '../app/classNames'
import styles from './LoadFailure.module.css'

export const failureText = '加载失败，点击重试'

interface LoadFailureProps {
  onRetry: () => void
  /** In the place of a value, or between others. */
  inline?: boolean
}

/** Stands where something couldn't be loaded. The member has been told why. */
export const LoadFailure = ({ onRetry, inline }: LoadFailureProps) => (
  <button type="button" className={classNames(styles.failure, inline && styles.inline)} onClick={onRetry}>
    {failureText}
  </button>
)
