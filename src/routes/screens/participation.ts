import type { ScreenTable } from '../../app/screens'

export const participationScreens = {
  CommendationDocumentListPage: async () =>
    (await import('../../pages/participation/CommendationDocumentListPage')).CommendationDocumentListPage,
  CommitteeQuestionnaireInboxPage: async () =>
    (await import('../../pages/participation/QuestionnairePages')).CommitteeQuestionnaireInboxPage,
  QuestionnaireInboxPage: async () =>
    (await import('../../pages/participation/QuestionnairePages')).QuestionnaireInboxPage,
} satisfies ScreenTable
