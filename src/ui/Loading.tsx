import { SpinLoading } from 'antd-mobile/2x'
import styles from './Loading.module.css'

/** Stands where a record, a form or a list is on its way. */
export const Loading = () => <SpinLoading className={styles.loading} />
