import type { ScreenTable } from '../../app/screens'
import { screensOf } from '../screensOf'

const modules = () => import('../../pages/publicity/modulePages')

export const publicityScreens = {
  ...screensOf(
    () => import('../../pages/publicity/OfficeArticlePages'),
    'AchievementShowcaseListPage',
    'AgencyBuildingListPage',
    'InfoDisclosureListPage',
    'PublicityContentManageListPage',
  ),
  ...screensOf(
    () => import('../../pages/publicity/PublisherPages'),
    'MemberDemeanourLookListPage',
    'PublicityAchievementListPage',
  ),
  ...screensOf(() => import('../../pages/publicity/modulePages'), 'MemberHomeAllListPage'),
  ...screensOf(
    () => import('../../pages/publicity/ContentPages'),
    'PublicityContentDoneListPage',
    'PublicityContentLookListPage',
    'PublicityContentSubmitListPage',
    'PublicityContentTodoListPage',
  ),
  // 思想宣传's 传统教育基地: the bases themselves. What partners report: `EducationBase…Route` in committees.ts.
  EducationBaseDoneListPage: async () => (await modules()).educationBasePages.DoneListPage,
  EducationBaseListPage: async () => (await modules()).educationBasePages.ListPage,
  EducationBaseTodoListPage: async () => (await modules()).educationBasePages.TodoListPage,
  MemberDemeanourDoneListPage: async () => (await modules()).demeanourPages.DoneListPage,
  MemberDemeanourListPage: async () => (await modules()).demeanourPages.ListPage,
  MemberDemeanourTodoListPage: async () => (await modules()).demeanourPages.TodoListPage,
  MemberHomeDoneListPage: async () => (await modules()).memberHomePages.DoneListPage,
  MemberHomeListPage: async () => (await modules()).memberHomePages.ListPage,
  MemberHomeTodoListPage: async () => (await modules()).memberHomePages.TodoListPage,
  PublicityAchievementDoneListPage: async () => (await modules()).achievementPages.DoneListPage,
  PublicityAchievementTodoListPage: async () => (await modules()).achievementPages.TodoListPage,
  PublicityAchievementUploadListPage: async () => (await modules()).achievementPages.ListPage,
} satisfies ScreenTable
