import type { ScreenTable } from '../../app/screens'

export const organisationScreens = {
  AwardAllListPage: async () => (await import('../../pages/organisation/AwardListPages')).AwardAllListPage,
  AwardDoneListPage: async () => (await import('../../pages/organisation/AwardListPages')).AwardDoneListPage,
  AwardListPage: async () => (await import('../../pages/organisation/AwardListPages')).AwardListPage,
  AwardManageListPage: async () => (await import('../../pages/organisation/AwardListPages')).AwardManageListPage,
  AwardTodoListPage: async () => (await import('../../pages/organisation/AwardListPages')).AwardTodoListPage,
  DuesExpenseListPage: async () => (await import('../../pages/organisation/DuesExpensePages')).DuesExpenseListPage,
  DuesExpenseLookListPage: async () =>
    (await import('../../pages/organisation/DuesExpensePages')).DuesExpenseLookListPage,
  DuesNoticeInboxListPage: async () =>
    (await import('../../pages/organisation/DuesNoticeListPages')).DuesNoticeInboxListPage,
  DuesNoticeManageListPage: async () =>
    (await import('../../pages/organisation/DuesNoticeListPages')).DuesNoticeManageListPage,
  FiveStarDoneListPage: async () => (await import('../../pages/organisation/FiveStarListPages')).FiveStarDoneListPage,
  FiveStarListPage: async () => (await import('../../pages/organisation/FiveStarListPages')).FiveStarListPage,
  FiveStarManageListPage: async () =>
    (await import('../../pages/organisation/FiveStarManageListPage')).FiveStarManageListPage,
  FiveStarTodoListPage: async () => (await import('../../pages/organisation/FiveStarListPages')).FiveStarTodoListPage,
  MemberListPage: async () => (await import('../../pages/organisation/MemberListPages')).MemberListPage,
  MemberRegistrationListPage: async () =>
    (await import('../../pages/organisation/MemberListPages')).MemberRegistrationListPage,
  OrgContentDoneListPage: async () => (await import('../../pages/organisation/OrgContentPages')).OrgContentDoneListPage,
  OrgContentListPage: async () => (await import('../../pages/organisation/OrgContentPages')).OrgContentListPage,
  OrgContentSubmitListPage: async () =>
    (await import('../../pages/organisation/OrgContentPages')).OrgContentSubmitListPage,
  OrgContentTodoListPage: async () => (await import('../../pages/organisation/OrgContentPages')).OrgContentTodoListPage,
} satisfies ScreenTable
