import type { ManuscriptKind } from './manuscriptKind'
import { NoticeInboxPage, NoticeManagePage } from './NoticePages'
import { MyReportsPage, ReportDonePage, ReportInfoListPage, ReportTodoPage } from './ReportListPages'

/** The screens of a kind, as the menu and the to-do list open them. */
export const manuscriptPages = (kind: ManuscriptKind) => ({
  NoticeManagePage: () => <NoticeManagePage kind={kind} />,
  NoticeInboxPage: () => <NoticeInboxPage kind={kind} />,
  MyReportsPage: (page: { byOffice?: boolean }) => <MyReportsPage kind={kind} {...page} />,
  TodoPage: () => <ReportTodoPage kind={kind} />,
  DonePage: () => <ReportDonePage kind={kind} />,
  InfoListPage: (page: { menuPath: string }) => <ReportInfoListPage kind={kind} {...page} />,
})
