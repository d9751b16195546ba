import type { ReactNode } from 'react'
import { SmallThemeButton } from '../../ui/buttons'
import styles from './ActionBar.module.css'

interface ActionBarProps {
  onPress: () => unknown
  disabled?: boolean
  children: ReactNode
}

/** The next step from wish to parcel, always under the thumb. */
export const ActionBar = (button: ActionBarProps) => (
  <footer className={styles.bar}>
    <SmallThemeButton height={90} {...button} />
  </footer>
)
