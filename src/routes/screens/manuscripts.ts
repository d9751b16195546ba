import type { ScreenTable } from '../../app/screens'
import { screensOf } from '../screensOf'

const kinds = () => import('../../pages/manuscripts/kinds')

export const manuscriptsScreens = {
  ...screensOf(() => import('../../pages/manuscripts/NoticePages'), 'DirectedSolicitationNoticeListPage'),
  ConsultationInfoListPage: async () => (await kinds()).consultation.InfoListPage,
  ConsultationMyReportsPage: async () => (await kinds()).consultation.MyReportsPage,
  ConsultationNoticeInboxPage: async () => (await kinds()).consultation.NoticeInboxPage,
  ConsultationNoticeManagePage: async () => (await kinds()).consultation.NoticeManagePage,
  ConsultationReportDonePage: async () => (await kinds()).consultation.DonePage,
  ConsultationReportTodoPage: async () => (await kinds()).consultation.TodoPage,
  DirectChannelInfoListPage: async () => (await kinds()).directChannel.InfoListPage,
  DirectChannelMyReportsPage: async () => (await kinds()).directChannel.MyReportsPage,
  DirectChannelNoticeInboxPage: async () => (await kinds()).directChannel.NoticeInboxPage,
  DirectChannelNoticeManagePage: async () => (await kinds()).directChannel.NoticeManagePage,
  DirectChannelReportDonePage: async () => (await kinds()).directChannel.DonePage,
  DirectChannelReportTodoPage: async () => (await kinds()).directChannel.TodoPage,
  ForumInfoListPage: async () => (await kinds()).forum.InfoListPage,
  ForumMyReportsPage: async () => (await kinds()).forum.MyReportsPage,
  ForumNoticeInboxPage: async () => (await kinds()).forum.NoticeInboxPage,
  ForumNoticeManagePage: async () => (await kinds()).forum.NoticeManagePage,
  ForumReportDonePage: async () => (await kinds()).forum.DonePage,
  ForumReportTodoPage: async () => (await kinds()).forum.TodoPage,
  ProposalMaterialDonePage: async () => (await kinds()).proposalMaterial.DonePage,
  ProposalMaterialInfoListPage: async () => (await kinds()).proposalMaterial.InfoListPage,
  ProposalMaterialMyReportsPage: async () => (await kinds()).proposalMaterial.MyReportsPage,
  ProposalMaterialTodoPage: async () => (await kinds()).proposalMaterial.TodoPage,
} satisfies ScreenTable
