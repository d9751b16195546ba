import { Tabs } from 'antd-mobile/2x'
import styles from './header.module.css'

interface TabBarProps {
  titles: string[]
  active: number
  onChange: (index: number) => void
  /** Each tab is as wide as its title, and the bar scrolls sideways. */
  scrollable?: boolean
  /** White, for headers with a dark background. */
  dark?: boolean
}

export function TabBar({ titles, active, onChange, scrollable = false, dark }: TabBarProps) {
  return (
    <Tabs
      className={dark ? `${styles.tabs} ${styles.dark}` : styles.tabs}
      stretch={!scrollable}
      activeLineMode="fixed"
      activeKey={String(active)}
      onChange={key => onChange(Number(key))}
    >
      {titles.map((title, index) => (
        <Tabs.Tab key={String(index)} title={title} />
      ))}
    </Tabs>
  )
}
