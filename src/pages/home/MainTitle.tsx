import styles from './MainTitle.module.css'

/** Heads a tab of the main frame, which has nothing to go back to. */
export const MainTitle = ({ children }: { children: string }) => <h1 className={styles.title}>{children}</h1>
