import styles from './Loading.module.css'

/** Stands where a record, a form or a list is on its way. The kit's own would make the start half as heavy again. */
export const Loading = () => <div className={styles.loading} />
