import type { ScreenTable } from '../../app/screens'

export const participationScreens = {
  AchievementDoneListPage: async () =>
    (await import('../../pages/participation/AchievementPages')).AchievementDoneListPage,
  AchievementListPage: async () => (await import('../../pages/participation/AchievementPages')).AchievementListPage,
  AchievementManageListPage: async () =>
    (await import('../../pages/participation/AchievementPages')).AchievementManageListPage,
  AchievementTodoListPage: async () =>
    (await import('../../pages/participation/AchievementPages')).AchievementTodoListPage,
  CommendationDocumentListPage: async () =>
    (await import('../../pages/participation/CommendationDocumentListPage')).CommendationDocumentListPage,
  CommitteeQuestionnaireInboxPage: async () =>
    (await import('../../pages/participation/QuestionnairePages')).CommitteeQuestionnaireInboxPage,
  OpinionInfoListPage: async () => (await import('../../pages/participation/OpinionInfoPages')).OpinionInfoListPage,
  OpinionNoticeInboxPage: async () =>
    (await import('../../pages/participation/OpinionNoticeInboxPage')).OpinionNoticeInboxPage,
  OpinionReportFormPage: async () =>
    (await import('../../pages/participation/OpinionReportPages')).OpinionReportFormPage,
  OpinionReportInputPage: async () =>
    (await import('../../pages/participation/OpinionInfoPages')).OpinionReportInputPage,
  OpinionReportListPage: async () =>
    (await import('../../pages/participation/OpinionReportPages')).OpinionReportListPage,
  QuestionnaireInboxPage: async () =>
    (await import('../../pages/participation/QuestionnairePages')).QuestionnaireInboxPage,
  SubjectApplicationDonePage: async () =>
    (await import('../../pages/participation/SubjectPages')).SubjectApplicationDonePage,
  SubjectApplicationTodoPage: async () =>
    (await import('../../pages/participation/SubjectPages')).SubjectApplicationTodoPage,
  SubjectMyApplicationsPage: async () =>
    (await import('../../pages/participation/SubjectPages')).SubjectMyApplicationsPage,
  SubjectNoticeInboxPage: async () => (await import('../../pages/participation/SubjectPages')).SubjectNoticeInboxPage,
  SubjectNoticeManagePage: async () => (await import('../../pages/participation/SubjectPages')).SubjectNoticeManagePage,
} satisfies ScreenTable
