import type { ReactNode } from 'react'
import { CommonAppBar } from '../CommonAppBar'
import { TabbedViews, type TabbedViewsProps } from './TabbedViews'

interface TabbedPageProps extends Omit<TabbedViewsProps, 'header'> {
  title: string
  trailing?: ReactNode
}

/** One record in several views. */
export const TabbedPage = ({ title, trailing, ...views }: TabbedPageProps) => (
  <TabbedViews {...views} header={<CommonAppBar title={title} dark={views.look === 'dark'} actions={trailing} />} />
)
