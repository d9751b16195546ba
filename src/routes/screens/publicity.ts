import type { ScreenTable } from '../../app/screens'

const articles = () => import('../../pages/publicity/ContentPages')
const managed = () => import('../../pages/publicity/ManagedContentPages')
const modules = () => import('../../pages/publicity/modulePages')
const managers = () => import('../../pages/publicity/ManagerPages')

export const publicityScreens = {
  AchievementShowcaseListPage: async () => (await managed()).AchievementShowcaseListPage,
  AgencyBuildingListPage: async () => (await managed()).AgencyBuildingListPage,
  EducationBaseDoneListPage: async () => (await modules()).educationBasePages.DoneListPage,
  EducationBaseListPage: async () => (await modules()).educationBasePages.ListPage,
  EducationBaseTodoListPage: async () => (await modules()).educationBasePages.TodoListPage,
  InfoDisclosureListPage: async () => (await managed()).InfoDisclosureListPage,
  MemberDemeanourDoneListPage: async () => (await modules()).demeanourPages.DoneListPage,
  MemberDemeanourListPage: async () => (await modules()).demeanourPages.ListPage,
  MemberDemeanourLookListPage: async () => (await managers()).MemberDemeanourLookListPage,
  MemberDemeanourTodoListPage: async () => (await modules()).demeanourPages.TodoListPage,
  MemberHomeAllListPage: async () => (await modules()).MemberHomeAllListPage,
  MemberHomeDoneListPage: async () => (await modules()).memberHomePages.DoneListPage,
  MemberHomeListPage: async () => (await modules()).memberHomePages.ListPage,
  MemberHomeTodoListPage: async () => (await modules()).memberHomePages.TodoListPage,
  PublicityAchievementDoneListPage: async () => (await modules()).achievementPages.DoneListPage,
  PublicityAchievementListPage: async () => (await managers()).PublicityAchievementListPage,
  PublicityAchievementTodoListPage: async () => (await modules()).achievementPages.TodoListPage,
  PublicityAchievementUploadListPage: async () => (await modules()).achievementPages.ListPage,
  PublicityContentDoneListPage: async () => (await articles()).PublicityContentDoneListPage,
  PublicityContentLookListPage: async () => (await articles()).PublicityContentLookListPage,
  PublicityContentManageListPage: async () => (await managed()).PublicityContentManageListPage,
  PublicityContentSubmitListPage: async () => (await articles()).PublicityContentSubmitListPage,
  PublicityContentTodoListPage: async () => (await articles()).PublicityContentTodoListPage,
} satisfies ScreenTable
