import type { ScreenTable } from '../../app/screens'
import { screensOf } from '../screensOf'

const cooperation = () => import('../../pages/committees/cooperation')

export const committeesScreens = {
  ...screensOf(
    () => import('../../pages/committees/AchievementReviewPages'),
    'ActivityAchievementDoneListPage',
    'ActivityAchievementListPage',
    'ActivityAchievementTodoListPage',
    'CommitteeAchievementDoneListPage',
    'CommitteeAchievementTodoListPage',
  ),
  ...screensOf(
    () => import('../../pages/committees/AchievementReportPages'),
    'ActivityAchievementPublishListPage',
    'CommitteeAchievementListPage',
  ),
  ...screensOf(
    () => import('../../pages/committees/ActivityPages'),
    'ActivityApplicationListPage',
    'ActivityInboxListPage',
    'ActivityListPage',
    'ActivityReviewDoneListPage',
    'ActivityReviewTodoListPage',
  ),
  ...screensOf(() => import('../../pages/committees/AssocActivityCheckInPage'), 'AssocActivityCheckInListPage'),
  ...screensOf(() => import('../../pages/committees/AssocActivityManagePage'), 'AssocActivityManageListPage'),
  ...screensOf(
    () => import('../../pages/committees/AssocInfoPages'),
    'AssocInfoAllListPage',
    'AssocInfoDoneListPage',
    'AssocInfoInboxListPage',
    'AssocInfoManageListPage',
    'AssocInfoTodoListPage',
  ),
  ...screensOf(() => import('../../pages/committees/CooperationPages'), 'CooperationProjectListPage'),
  ...screensOf(
    () => import('../../pages/committees/EntrepreneurPages'),
    'EntrepreneurBlacklistPage',
    'EntrepreneurRegistrationListPage',
  ),
  ...screensOf(() => import('../../pages/committees/SupervisionPages'), 'SupervisionAchievementListPage'),
  // 党Drux合作's 传统教育基地: what partners report. The bases themselves: `EducationBase…ListPage` in publicity.ts.
  EducationBaseDoneRoute: async () => (await cooperation()).educationBase.DonePage,
  EducationBasePublishedRoute: async () => (await cooperation()).educationBase.PublishedPage,
  EducationBaseReportRoute: async () => (await cooperation()).educationBase.ReportPage,
  EducationBaseTodoRoute: async () => (await cooperation()).educationBase.TodoPage,
  ExhibitionHallDoneRoute: async () => (await cooperation()).exhibitionHall.DonePage,
  ExhibitionHallPublishedRoute: async () => (await cooperation()).exhibitionHall.PublishedPage,
  ExhibitionHallReportRoute: async () => (await cooperation()).exhibitionHall.ReportPage,
  ExhibitionHallTodoRoute: async () => (await cooperation()).exhibitionHall.TodoPage,
  PoliticsBaseDoneRoute: async () => (await cooperation()).politicsBase.DonePage,
  PoliticsBasePublishedRoute: async () => (await cooperation()).politicsBase.PublishedPage,
  PoliticsBaseReportRoute: async () => (await cooperation()).politicsBase.ReportPage,
  PoliticsBaseTodoRoute: async () => (await cooperation()).politicsBase.TodoPage,
  ProjectApprovalDoneRoute: async () => (await cooperation()).project.DonePage,
  ProjectApprovalReportRoute: async () => (await cooperation()).project.ReportPage,
  ProjectApprovalTodoRoute: async () => (await cooperation()).project.TodoPage,
  VillageDoneRoute: async () => (await cooperation()).village.DonePage,
  VillagePublishedRoute: async () => (await cooperation()).village.PublishedPage,
  VillageReportRoute: async () => (await cooperation()).village.ReportPage,
  VillageTodoRoute: async () => (await cooperation()).village.TodoPage,
} satisfies ScreenTable
