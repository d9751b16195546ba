import type { ReactNode } from 'react'
import styles from './FormFooter.module.css'

/** Holds the buttons that end a form, all of one size. */
export const FormFooter = ({ children }: { children: ReactNode }) => (
  <footer className={styles.footer}>{children}</footer>
)
