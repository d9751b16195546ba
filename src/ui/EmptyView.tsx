import styles from './EmptyView.module.css'

/** What a list shows when it holds no record. */
export function EmptyView() {
  return (
    <div className={styles.empty}>
      <img className={styles.picture} src="/assets/img/empty.png" alt="" />
      暂无数据
    </div>
  )
}
