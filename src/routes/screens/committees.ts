import type { ScreenTable } from '../../app/screens'

export const committeesScreens = {
  ActivityAchievementDoneListPage: async () =>
    (await import('../../pages/committees/AchievementReviewPages')).ActivityAchievementDoneListPage,
  ActivityAchievementListPage: async () =>
    (await import('../../pages/committees/AchievementReviewPages')).ActivityAchievementListPage,
  ActivityAchievementPublishListPage: async () =>
    (await import('../../pages/committees/AchievementReportPages')).ActivityAchievementPublishListPage,
  ActivityAchievementTodoListPage: async () =>
    (await import('../../pages/committees/AchievementReviewPages')).ActivityAchievementTodoListPage,
  ActivityApplicationListPage: async () =>
    (await import('../../pages/committees/ActivityPages')).ActivityApplicationListPage,
  ActivityInboxListPage: async () => (await import('../../pages/committees/ActivityPages')).ActivityInboxListPage,
  ActivityListPage: async () => (await import('../../pages/committees/ActivityPages')).ActivityListPage,
  ActivityReviewDoneListPage: async () =>
    (await import('../../pages/committees/ActivityPages')).ActivityReviewDoneListPage,
  ActivityReviewTodoListPage: async () =>
    (await import('../../pages/committees/ActivityPages')).ActivityReviewTodoListPage,
  AssocActivityCheckInListPage: async () =>
    (await import('../../pages/committees/AssocActivityCheckInPage')).AssocActivityCheckInListPage,
  AssocActivityManageListPage: async () =>
    (await import('../../pages/committees/AssocActivityManagePage')).AssocActivityManageListPage,
  AssocInfoAllListPage: async () => (await import('../../pages/committees/AssocInfoPages')).AssocInfoAllListPage,
  AssocInfoDoneListPage: async () => (await import('../../pages/committees/AssocInfoPages')).AssocInfoDoneListPage,
  AssocInfoInboxListPage: async () => (await import('../../pages/committees/AssocInfoPages')).AssocInfoInboxListPage,
  AssocInfoManageListPage: async () => (await import('../../pages/committees/AssocInfoPages')).AssocInfoManageListPage,
  AssocInfoTodoListPage: async () => (await import('../../pages/committees/AssocInfoPages')).AssocInfoTodoListPage,
  CommitteeAchievementDoneListPage: async () =>
    (await import('../../pages/committees/AchievementReviewPages')).CommitteeAchievementDoneListPage,
  CommitteeAchievementListPage: async () =>
    (await import('../../pages/committees/AchievementReportPages')).CommitteeAchievementListPage,
  CommitteeAchievementTodoListPage: async () =>
    (await import('../../pages/committees/AchievementReviewPages')).CommitteeAchievementTodoListPage,
  CooperationProjectListPage: async () =>
    (await import('../../pages/committees/CooperationPages')).CooperationProjectListPage,
  EducationBaseDoneRoute: async () => (await import('../../pages/committees/cooperation')).educationBase.DonePage,
  EducationBasePublishedRoute: async () =>
    (await import('../../pages/committees/cooperation')).educationBase.PublishedPage,
  EducationBaseReportRoute: async () => (await import('../../pages/committees/cooperation')).educationBase.ReportPage,
  EducationBaseTodoRoute: async () => (await import('../../pages/committees/cooperation')).educationBase.TodoPage,
  EntrepreneurBlacklistPage: async () =>
    (await import('../../pages/committees/EntrepreneurPages')).EntrepreneurBlacklistPage,
  EntrepreneurRegistrationListPage: async () =>
    (await import('../../pages/committees/EntrepreneurPages')).EntrepreneurRegistrationListPage,
  ExhibitionHallDoneRoute: async () => (await import('../../pages/committees/cooperation')).exhibitionHall.DonePage,
  ExhibitionHallPublishedRoute: async () =>
    (await import('../../pages/committees/cooperation')).exhibitionHall.PublishedPage,
  ExhibitionHallReportRoute: async () => (await import('../../pages/committees/cooperation')).exhibitionHall.ReportPage,
  ExhibitionHallTodoRoute: async () => (await import('../../pages/committees/cooperation')).exhibitionHall.TodoPage,
  PoliticsBaseDoneRoute: async () => (await import('../../pages/committees/cooperation')).politicsBase.DonePage,
  PoliticsBasePublishedRoute: async () =>
    (await import('../../pages/committees/cooperation')).politicsBase.PublishedPage,
  PoliticsBaseReportRoute: async () => (await import('../../pages/committees/cooperation')).politicsBase.ReportPage,
  PoliticsBaseTodoRoute: async () => (await import('../../pages/committees/cooperation')).politicsBase.TodoPage,
  ProjectApprovalDoneRoute: async () => (await import('../../pages/committees/cooperation')).project.DonePage,
  ProjectApprovalReportRoute: async () => (await import('../../pages/committees/cooperation')).project.ReportPage,
  ProjectApprovalTodoRoute: async () => (await import('../../pages/committees/cooperation')).project.TodoPage,
  SupervisionAchievementListPage: async () =>
    (await import('../../pages/committees/SupervisionPages')).SupervisionAchievementListPage,
  VillageDoneRoute: async () => (await import('../../pages/committees/cooperation')).village.DonePage,
  VillagePublishedRoute: async () => (await import('../../pages/committees/cooperation')).village.PublishedPage,
  VillageReportRoute: async () => (await import('../../pages/committees/cooperation')).village.ReportPage,
  VillageTodoRoute: async () => (await import('../../pages/committees/cooperation')).village.TodoPage,
} satisfies ScreenTable
