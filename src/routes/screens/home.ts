import type { ScreenTable } from '../../app/screens'

export const homeScreens = {
  AllFunctionsPage: async () => (await import('../../pages/home/AllFunctionsPage')).AllFunctionsPage,
  ContentDetailPage: async () => (await import('../../pages/home/ContentDetailPage')).ContentDetailPage,
  GlobalSearchPage: async () => (await import('../../pages/home/GlobalSearchPage')).GlobalSearchPage,
  HomeTab: async () => (await import('../../pages/home/HomeTab')).HomeTab,
  MainFrame: async () => (await import('../../pages/home/MainFrame')).MainFrame,
  MessagesTab: async () => (await import('../../pages/home/MessagesTab')).MessagesTab,
  QrScanPage: async () => (await import('../../pages/home/QrScanPage')).QrScanPage,
  SectionMoreListPage: async () => (await import('../../pages/home/SectionMoreListPage')).SectionMoreListPage,
  UnreadMessagesPage: async () => (await import('../../pages/home/UnreadMessagesPage')).UnreadMessagesPage,
} satisfies ScreenTable
