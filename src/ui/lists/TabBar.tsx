import { useLayoutEffect, useRef } from 'react'
import styles from './TabBar.module.css'

/** Tabs share the width of the bar; on a blue header, and as chips, they stand at its left. */
export type TabLook = 'light' | 'dark' | 'chips'

interface TabBarProps {
  titles: string[]
  active: number
  onChange: (index: number) => void
  look?: TabLook
}

/** Scrolls sideways when the titles need more than its width, and keeps the chosen one in sight. */
export function TabBar({ titles, active, onChange, look = 'light' }: TabBarProps) {
  const bar = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => moveToMiddle(bar.current?.children[active]), [active])
  return (
    <div ref={bar} className={`${styles.bar} ${styles[look]}`} role="tablist">
      {titles.map((title, index) => (
        <button
          key={title}
          type="button"
          role="tab"
          aria-selected={index === active}
          onClick={() => index !== active && onChange(index)}
        >
          {title}
        </button>
      ))}
    </div>
  )
}

function moveToMiddle(tab: Element | undefined) {
  if (!(tab instanceof HTMLElement)) return
  const bar = tab.parentElement as HTMLElement
  bar.scrollTo({ left: tab.offsetLeft - (bar.clientWidth - tab.offsetWidth) / 2, behavior: 'smooth' })
}
