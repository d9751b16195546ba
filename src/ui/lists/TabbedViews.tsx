import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { classNames } from '../../app/classNames'
import { ErrorBoundary } from '../../app/ErrorBoundary'
import { LoadFailure } from '../LoadFailure'
import headerStyles from './header.module.css'
import { TabBar, type TabLook } from './TabBar'
import styles from './TabbedViews.module.css'

export interface TabbedViewsProps {
  tabs: { title: string; content: ReactNode }[]
  look?: TabLook
  /** Stands above the tabs, on the same background. */
  header?: ReactNode
  /** A view exists while it can be seen, and starts anew each time. Otherwise it stays once it was seen. */
  onDemand?: boolean
  onChange?: () => void
}

/** Views that the member changes by tapping a tab or by swiping. */
export function TabbedViews({ tabs, look, header, onDemand, onChange }: TabbedViewsProps) {
  const views = useRef<HTMLDivElement>(null)
  const [place, setPlace] = useState(0)
  const active = Math.round(place)

  useLayoutEffect(() => {
    const box = views.current
    if (box && Math.round(placeOf(box)) !== active) box.scrollLeft = active * box.clientWidth
  }, [active])

  function move(next: number) {
    setPlace(next)
    if (Math.round(next) !== active) onChange?.()
  }

  return (
    <div className={styles.box}>
      <div className={classNames(headerStyles.header, look === 'dark' && headerStyles.dark)}>
        {header}
        <TabBar titles={tabs.map(tab => tab.title)} active={active} onChange={move} look={look} />
      </div>
      <div ref={views} className={styles.views} onScroll={event => move(placeOf(event.currentTarget))}>
        {tabs.map(({ title, content }, index) => (
          <View key={title} visible={Math.abs(index - place) < 1} onDemand={onDemand}>
            {content}
          </View>
        ))}
      </div>
    </div>
  )
}

interface ViewProps extends Pick<TabbedViewsProps, 'onDemand'> {
  visible: boolean
  children: ReactNode
}

function View({ visible, onDemand, children }: ViewProps) {
  const [wasSeen, setWasSeen] = useState(visible)
  if (visible && !wasSeen) setWasSeen(true)
  const reachable = { inert: visible ? undefined : '' } // or keys and screen readers would go on into the next view
  return (
    <section className={styles.view} {...reachable}>
      {(onDemand ? visible : wasSeen) && (
        <ErrorBoundary instead={retry => <LoadFailure onRetry={retry} />}>{children}</ErrorBoundary>
      )}
    </section>
  )
}

/** At 1 the second view stands alone; on the way from there to 2, in two steps, it shares the screen with the third. */
function placeOf({ scrollLeft, clientWidth }: HTMLElement) {
  const place = scrollLeft / clientWidth
  const nearest = Math.round(place)
  return Math.abs(place - nearest) < 0.02 ? nearest : Math.floor(place * 2) / 2 + 0.25
}
