import type { ScreenTable } from '../app/screens'
import type { LoginPage } from '../pages/account/LoginPage'
import type { KitPage } from '../pages/kit/KitPage'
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
import { screensOf } from './screensOf'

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
  ...screensOf(() => import('../forms/RecordDetailPage'), 'RecordDetailPage'),
  ...screensOf(() => import('../ui/fields/SignaturePage'), 'SignaturePage'),
  ...screensOf(() => import('../ui/web/WebPage'), 'WebPage'),
} satisfies ScreenTable

type Loaded = { [Name in keyof typeof screens]: Awaited<ReturnType<(typeof screens)[Name]>> }

declare module '../app/screens' {
  interface Screens extends Loaded {
    // They come apart from the others: with the app itself, and for whoever develops.
    LoginPage: typeof LoginPage
    KitPage: typeof KitPage
  }
}

export const developmentScreens: ScreenTable =
  import.meta.env.MODE === 'production' ? {} : { KitPage: async () => (await import('../pages/kit/KitPage')).KitPage }
