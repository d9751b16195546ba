import { screensOf } from '../screensOf'

export const participationScreens = {
  ...screensOf(
    () => import('../../pages/participation/AchievementPages'),
    'AchievementDoneListPage',
    'AchievementListPage',
    'AchievementManageListPage',
    'AchievementTodoListPage',
  ),
  ...screensOf(() => import('../../pages/participation/CommendationDocumentListPage'), 'CommendationDocumentListPage'),
  ...screensOf(
    () => import('../../pages/participation/QuestionnairePages'),
    'CommitteeQuestionnaireInboxPage',
    'QuestionnaireInboxPage',
  ),
  ...screensOf(
    () => import('../../pages/participation/OpinionInfoPages'),
    'OpinionInfoListPage',
    'OpinionReportInputPage',
  ),
  ...screensOf(() => import('../../pages/participation/OpinionNoticeInboxPage'), 'OpinionNoticeInboxPage'),
  ...screensOf(
    () => import('../../pages/participation/OpinionReportPages'),
    'OpinionReportFormPage',
    'OpinionReportListPage',
  ),
  ...screensOf(
    () => import('../../pages/participation/SubjectPages'),
    'SubjectApplicationDonePage',
    'SubjectApplicationTodoPage',
    'SubjectMyApplicationsPage',
    'SubjectNoticeInboxPage',
    'SubjectNoticeManagePage',
  ),
}
