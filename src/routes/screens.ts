import type { ScreenTable } from '../app/screens'
import { accountScreens } from './screens/account'
import { committeesScreens } from './screens/committees'
import { documentsScreens } from './screens/documents'
import { homeScreens } from './screens/home'
import { manuscriptsScreens } from './screens/manuscripts'
import { noticesScreens } from './screens/notices'
import { officeScreens } from './screens/office'
import { organisationScreens } from './screens/organisation'
import { participationScreens } from './screens/participation'
import { publicityScreens } from './screens/publicity'
import { samplesScreens } from './screens/samples'
import { shopScreens } from './screens/shop'

/** Every screen that another feature, the menu or the to-do list opens by name, and how it loads. */
export const screens = {
  ...accountScreens,
  ...committeesScreens,
  ...documentsScreens,
  ...homeScreens,
  ...manuscriptsScreens,
  ...noticesScreens,
  ...officeScreens,
  ...organisationScreens,
  ...participationScreens,
  ...publicityScreens,
  ...samplesScreens,
  ...shopScreens,
  RecordDetailPage: async () => (await import('../forms/RecordDetailPage')).RecordDetailPage,
  SignaturePage: async () => (await import('../ui/fields/SignaturePage')).SignaturePage,
  WebPage: async () => (await import('../ui/web/WebPage')).WebPage,
} satisfies ScreenTable

type Loaded = { [Name in keyof typeof screens]: Awaited<ReturnType<(typeof screens)[Name]>> }

declare module '../app/screens' {
  interface Screens extends Loaded {}
}

export const developmentScreens: ScreenTable =
  import.meta.env.MODE === 'production' ? {} : { KitPage: async () => (await import('../pages/kit/KitPage')).KitPage }
