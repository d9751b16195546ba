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
  OpinionCategorySamplePage: async () =>
    (await import('../../pages/samples/OpinionCategorySamplePage')).OpinionCategorySamplePage,
  OpinionRecycleBinSamplePage: async () =>
    (await import('../../pages/samples/officeSamples')).OpinionRecycleBinSamplePage,
  OpinionStatisticsSamplePage: async () =>
    (await import('../../pages/samples/OpinionStatisticsSamplePage')).OpinionStatisticsSamplePage,
  QuestionnaireManageSamplePage: async () =>
    (await import('../../pages/samples/officeSamples')).QuestionnaireManageSamplePage,
} satisfies ScreenTable
