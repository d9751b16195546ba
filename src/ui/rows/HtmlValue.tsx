import { Html } from '../Html'
import styles from './HtmlValue.module.css'

/** A text of the server's as the value of a `DetailRow`. */
export const HtmlValue = ({ children }: { children: string | null | undefined }) => (
  <div className={styles.value}>
    <Html>{children}</Html>
  </div>
)
