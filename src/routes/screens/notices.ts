import { screensOf } from '../screensOf'

export const noticesScreens = {
  ...screensOf(
    () => import('../../pages/notices/CommitteeNoticePages'),
    'CommitteeNoticeInboxListPage',
    'CommitteeNoticeManageListPage',
  ),
  ...screensOf(
    () => import('../../pages/notices/WorkAssignmentPages'),
    'CommitteeWorkAssignmentListPage',
    'WorkAssignmentInboxListPage',
    'WorkAssignmentManageListPage',
  ),
  ...screensOf(
    () => import('../../pages/notices/WorkSummaryPages'),
    'CommitteeWorkSummaryListPage',
    'WorkSummaryInboxListPage',
    'WorkSummaryManageListPage',
  ),
  ...screensOf(() => import('../../pages/notices/EvaluationNoticeManageListPage'), 'EvaluationNoticeManageListPage'),
  ...screensOf(
    () => import('../../pages/notices/OfficeNoticePages'),
    'NoticeDoneListPage',
    'NoticeInboxListPage',
    'NoticeManageListPage',
    'NoticeTodoListPage',
  ),
}
