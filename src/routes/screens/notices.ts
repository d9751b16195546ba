import type { ScreenTable } from '../../app/screens'

export const noticesScreens = {
  CommitteeNoticeInboxListPage: async () =>
    (await import('../../pages/notices/CommitteeNoticePages')).CommitteeNoticeInboxListPage,
  CommitteeNoticeManageListPage: async () =>
    (await import('../../pages/notices/CommitteeNoticePages')).CommitteeNoticeManageListPage,
  CommitteeWorkAssignmentListPage: async () =>
    (await import('../../pages/notices/WorkAssignmentPages')).CommitteeWorkAssignmentListPage,
  CommitteeWorkSummaryListPage: async () =>
    (await import('../../pages/notices/WorkSummaryPages')).CommitteeWorkSummaryListPage,
  EvaluationNoticeManageListPage: async () =>
    (await import('../../pages/notices/EvaluationNoticeManageListPage')).EvaluationNoticeManageListPage,
  NoticeDoneListPage: async () => (await import('../../pages/notices/OfficeNoticePages')).NoticeDoneListPage,
  NoticeInboxListPage: async () => (await import('../../pages/notices/OfficeNoticePages')).NoticeInboxListPage,
  NoticeManageListPage: async () => (await import('../../pages/notices/OfficeNoticePages')).NoticeManageListPage,
  NoticeTodoListPage: async () => (await import('../../pages/notices/OfficeNoticePages')).NoticeTodoListPage,
  WorkAssignmentInboxListPage: async () =>
    (await import('../../pages/notices/WorkAssignmentPages')).WorkAssignmentInboxListPage,
  WorkAssignmentManageListPage: async () =>
    (await import('../../pages/notices/WorkAssignmentPages')).WorkAssignmentManageListPage,
  WorkSummaryInboxListPage: async () => (await import('../../pages/notices/WorkSummaryPages')).WorkSummaryInboxListPage,
  WorkSummaryManageListPage: async () =>
    (await import('../../pages/notices/WorkSummaryPages')).WorkSummaryManageListPage,
} satisfies ScreenTable
