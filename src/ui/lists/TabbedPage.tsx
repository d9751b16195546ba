import { type ReactNode, useRef, useState } from 'react'
import { CommonAppBar } from '../CommonAppBar'
import headerStyles from './header.module.css'
import { TabBar } from './TabBar'
import styles from './TabbedPage.module.css'

interface TabbedViewsProps {
  tabs: { title: string; content: ReactNode }[]
  header: ReactNode
  /** The blue header of the main pages. */
  dark?: boolean
  onChange?: (index: number) => void
}

interface TabbedPageProps extends Omit<TabbedViewsProps, 'header'> {
  title: string
  trailing?: ReactNode
}

/** One record in several views, which the member changes by tapping a tab or by swiping. */
export function TabbedPage({ title, trailing, ...views }: TabbedPageProps) {
  return (
    <div className={styles.page}>
      <TabbedViews {...views} header={<CommonAppBar title={title} dark={views.dark} actions={trailing} />} />
    </div>
  )
}

export function TabbedViews({ tabs, header, dark, onChange }: TabbedViewsProps) {
  const [active, setActive] = useState(0)
  const views = useRef<HTMLDivElement>(null)
  const show = (index: number) =>
    views.current?.scrollTo({ left: index * views.current.clientWidth, behavior: 'smooth' })

  function follow({ scrollLeft, clientWidth }: HTMLElement) {
    const shown = Math.round(scrollLeft / clientWidth)
    if (shown === active) return
    setActive(shown)
    onChange?.(shown)
  }

  return (
    <>
      <div className={dark ? `${headerStyles.header} ${headerStyles.dark}` : headerStyles.header}>
        {header}
        <TabBar titles={tabs.map(tab => tab.title)} active={active} onChange={show} scrollable={dark} dark={dark} />
      </div>
      <div ref={views} className={styles.views} onScroll={event => follow(event.currentTarget)}>
        {tabs.map(tab => (
          <section key={tab.title} className={styles.view}>
            {tab.content}
          </section>
        ))}
      </div>
    </>
  )
}
