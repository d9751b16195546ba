import type { ScreenTable } from '../../app/screens'

export const samplesScreens = {
  AdoptingUnitSamplePage: async () => (await import('../../pages/samples/officeSamples')).AdoptingUnitSamplePage,
  CommendationFileSamplePage: async () =>
    (await import('../../pages/samples/officeSamples')).CommendationFileSamplePage,
  CommendationTemplateSamplePage: async () =>
    (await import('../../pages/samples/officeSamples')).CommendationTemplateSamplePage,
  CommitteeQuestionnaireManageListPage: async () =>
    (await import('../../pages/samples/officeSamples')).QuestionnaireManageSamplePage,
  DocumentTemplateListPage: async () => (await import('../../pages/samples/officeSamples')).DocumentTemplateListPage,
  EvaluationIndicatorDoneListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationIndicatorDoneListPage,
  EvaluationIndicatorListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationIndicatorListPage,
  EvaluationIndicatorTodoListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationIndicatorTodoListPage,
  EvaluationMethodListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationMethodListPage,
  EvaluationMethodManageListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationMethodManageListPage,
  EvaluationNoticeListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationNoticeListPage,
  EvaluationSystemDoneListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationSystemDoneListPage,
  EvaluationSystemListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationSystemListPage,
  EvaluationSystemTodoListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationSystemTodoListPage,
  EvaluationTemplateListPage: async () =>
    (await import('../../pages/samples/evaluationSamples')).EvaluationTemplateListPage,
  ExchangeOrdersSamplePage: async () => (await import('../../pages/samples/pointsSamples')).ExchangeOrdersSamplePage,
  GiftManagementSamplePage: async () => (await import('../../pages/samples/pointsSamples')).GiftManagementSamplePage,
  OpinionCategorySamplePage: async () =>
    (await import('../../pages/samples/OpinionCategorySamplePage')).OpinionCategorySamplePage,
  OpinionRecycleBinSamplePage: async () =>
    (await import('../../pages/samples/officeSamples')).OpinionRecycleBinSamplePage,
  OpinionStatisticsSamplePage: async () =>
    (await import('../../pages/samples/OpinionStatisticsSamplePage')).OpinionStatisticsSamplePage,
  OrderReviewPlaceholderPage: async () =>
    (await import('../../pages/samples/pointsSamples')).OrderReviewPlaceholderPage,
  PointsLeaderboardPage: async () => (await import('../../pages/samples/PointsLeaderboardPage')).PointsLeaderboardPage,
  PointsLedgerSamplePage: async () => (await import('../../pages/samples/pointsSamples')).PointsLedgerSamplePage,
  PointsRankingSamplePage: async () => (await import('../../pages/samples/pointsSamples')).PointsRankingSamplePage,
  PointsRulesSamplePage: async () => (await import('../../pages/samples/pointsSamples')).PointsRulesSamplePage,
  QuestionnaireManageSamplePage: async () =>
    (await import('../../pages/samples/officeSamples')).QuestionnaireManageSamplePage,
} satisfies ScreenTable
