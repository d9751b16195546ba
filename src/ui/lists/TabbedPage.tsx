import { type AppBarProps, CommonAppBar } from '../CommonAppBar'
import { TabbedViews, type TabbedViewsProps } from './TabbedViews'

interface TabbedPageProps extends Omit<TabbedViewsProps, 'header'>, Pick<AppBarProps, 'title' | 'actions'> {}

/** One record in several views. */
export const TabbedPage = ({ title, actions, ...views }: TabbedPageProps) => (
  <TabbedViews {...views} header={<CommonAppBar title={title} dark={views.look === 'dark'} actions={actions} />} />
)
