import { Tabs } from 'antd-mobile/2x'
import styles from './header.module.css'

interface TabBarProps {
  titles: string[]
  active: number
  onChange: (index: number) => void
  /** Each tab is as wide as its title, and the bar scrolls sideways. */
  scrollable?: boolean
}

export function TabBar({ titles, active, onChange, scrollable = false }: TabBarProps) {
  return (
    <Tabs
      className={styles.tabs}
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
