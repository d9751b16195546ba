import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import styles from './SwipedTabs.module.css'

interface SwipedTabsProps {
  tabs: { title: string; content: ReactNode }[]
  active: number
  onChange: (index: number) => void
  look: 'lines' | 'chips'
}

/** Tabs over pages to swipe through. Only what can be seen exists: one page, or two while a finger moves them. */
export function SwipedTabs({ tabs, active, onChange, look }: SwipedTabsProps) {
  const bar = useRef<HTMLDivElement>(null)
  const pages = useRef<HTMLDivElement>(null)
  const [place, setPlace] = useState(active)

  useLayoutEffect(() => {
    if (pages.current && Math.round(placeOf(pages.current)) !== active)
      pages.current.scrollLeft = active * pages.current.clientWidth
    moveToMiddle(bar.current?.children[active])
  }, [active])

  function follow(view: HTMLElement) {
    const reached = placeOf(view)
    const nearest = Math.round(reached)
    setPlace(Math.abs(reached - nearest) < 0.01 ? nearest : Math.floor(reached) + 0.5)
    if (nearest !== active) onChange(nearest)
  }

  return (
    <div className={`${styles.tabs} ${styles[look]}`}>
      <div ref={bar} className={styles.bar} role="tablist">
        {tabs.map(({ title }, index) => (
          <button key={title} type="button" role="tab" aria-selected={index === active} onClick={() => onChange(index)}>
            {title}
          </button>
        ))}
      </div>
      <div ref={pages} className={styles.pages} onScroll={event => follow(event.currentTarget)}>
        {tabs.map(({ title, content }, index) => (
          <section key={title} className={styles.page}>
            {(index === active || Math.abs(index - place) < 1) && content}
          </section>
        ))}
      </div>
    </div>
  )
}

/** Between 1 and 2 the second page shares the view with the third. */
const placeOf = ({ scrollLeft, clientWidth }: HTMLElement) => scrollLeft / clientWidth

function moveToMiddle(tab: Element | undefined) {
  if (!(tab instanceof HTMLElement)) return
  const bar = tab.parentElement as HTMLElement
  bar.scrollTo({ left: tab.offsetLeft - (bar.clientWidth - tab.offsetWidth) / 2, behavior: 'smooth' })
}
