import { type ReactNode, useRef, useState } from 'react'
import { CommonAppBar } from '../CommonAppBar'
import headerStyles from './header.module.css'
import { TabBar } from './TabBar'
import styles from './TabbedPage.module.css'

interface TabbedPageProps {
  title: string
  tabs: { title: string; content: ReactNode }[]
  trailing?: ReactNode
}

/** One record in several views, which the member changes by tapping a tab or by swiping. */
export function TabbedPage({ title, tabs, trailing }: TabbedPageProps) {
  return (
    <div className={styles.page}>
      <TabbedViews tabs={tabs} header={<CommonAppBar title={title} actions={trailing} />} />
    </div>
  )
}

export function TabbedViews({ tabs, header }: Pick<TabbedPageProps, 'tabs'> & { header: ReactNode }) {
  const [active, setActive] = useState(0)
  const views = useRef<HTMLDivElement>(null)
  const show = (index: number) =>
    views.current?.scrollTo({ left: index * views.current.clientWidth, behavior: 'smooth' })
  return (
    <>
      <div className={headerStyles.header}>
        {header}
        <TabBar titles={tabs.map(tab => tab.title)} active={active} onChange={show} />
      </div>
      <div
        ref={views}
        className={styles.views}
        onScroll={({ currentTarget: { scrollLeft, clientWidth } }) => setActive(Math.round(scrollLeft / clientWidth))}
      >
        {tabs.map(tab => (
          <section key={tab.title} className={styles.view}>
            {tab.content}
          </section>
        ))}
      </div>
    </>
  )
}
