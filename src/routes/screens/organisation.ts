import { screensOf } from '../screensOf'

export const organisationScreens = {
  ...screensOf(
    () => import('../../pages/organisation/AwardListPages'),
    'AwardAllListPage',
    'AwardDoneListPage',
    'AwardListPage',
    'AwardManageListPage',
    'AwardTodoListPage',
  ),
  ...screensOf(
    () => import('../../pages/organisation/DuesExpensePages'),
    'DuesExpenseListPage',
    'DuesExpenseLookListPage',
  ),
  ...screensOf(
    () => import('../../pages/organisation/DuesNoticeListPages'),
    'DuesNoticeInboxListPage',
    'DuesNoticeManageListPage',
  ),
  ...screensOf(
    () => import('../../pages/organisation/FiveStarListPages'),
    'FiveStarDoneListPage',
    'FiveStarListPage',
    'FiveStarTodoListPage',
  ),
  ...screensOf(() => import('../../pages/organisation/FiveStarManageListPage'), 'FiveStarManageListPage'),
  ...screensOf(
    () => import('../../pages/organisation/MemberListPages'),
    'MemberListPage',
    'MemberRegistrationListPage',
  ),
  ...screensOf(
    () => import('../../pages/organisation/OrgContentPages'),
    'OrgContentDoneListPage',
    'OrgContentListPage',
    'OrgContentSubmitListPage',
    'OrgContentTodoListPage',
  ),
}
