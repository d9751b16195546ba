import { screensOf } from '../screensOf'

export const homeScreens = {
  ...screensOf(() => import('../../pages/home/AllFunctionsPage'), 'AllFunctionsPage'),
  ...screensOf(() => import('../../pages/home/ContentDetailPage'), 'ContentDetailPage'),
  ...screensOf(() => import('../../pages/home/GlobalSearchPage'), 'GlobalSearchPage'),
  ...screensOf(() => import('../../pages/home/HomeTab'), 'HomeTab'),
  ...screensOf(() => import('../../pages/home/MainFrame'), 'MainFrame'),
  ...screensOf(() => import('../../pages/home/MessagesTab'), 'MessagesTab'),
  ...screensOf(() => import('../../pages/home/QrScanPage'), 'QrScanPage'),
  ...screensOf(() => import('../../pages/home/SectionMoreListPage'), 'SectionMoreListPage'),
  ...screensOf(() => import('../../pages/home/UnreadMessagesPage'), 'UnreadMessagesPage'),
}
