import styles from './LoadFailure.module.css'

/** Stands where something couldn't be loaded. The member has been told why. */
export const LoadFailure = ({ onRetry }: { onRetry: () => void }) => (
  <button type="button" className={styles.failure} onClick={onRetry}>
    加载失败，点击重试
  </button>
)
