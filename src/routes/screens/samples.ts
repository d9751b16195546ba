import type { ScreenTable } from '../../app/screens'
import { screensOf } from '../screensOf'

const officeSamples = () => import('../../pages/samples/officeSamples')

export const samplesScreens = {
  ...screensOf(
    () => import('../../pages/samples/officeSamples'),
    'AdoptingUnitSamplePage',
    'CommendationFileSamplePage',
    'CommendationTemplateSamplePage',
    'DocumentTemplateListPage',
    'OpinionRecycleBinSamplePage',
    'QuestionnaireManageSamplePage',
  ),
  ...screensOf(
    () => import('../../pages/samples/evaluationSamples'),
    'EvaluationIndicatorDoneListPage',
    'EvaluationIndicatorListPage',
    'EvaluationIndicatorTodoListPage',
    'EvaluationMethodListPage',
    'EvaluationMethodManageListPage',
    'EvaluationNoticeListPage',
    'EvaluationSystemDoneListPage',
    'EvaluationSystemListPage',
    'EvaluationSystemTodoListPage',
    'EvaluationTemplateListPage',
  ),
  ...screensOf(
    () => import('../../pages/samples/pointsSamples'),
    'ExchangeOrdersSamplePage',
    'GiftManagementSamplePage',
    'OrderReviewPlaceholderPage',
    'PointsLedgerSamplePage',
    'PointsRankingSamplePage',
    'PointsRulesSamplePage',
  ),
  ...screensOf(() => import('../../pages/samples/OpinionCategorySamplePage'), 'OpinionCategorySamplePage'),
  ...screensOf(() => import('../../pages/samples/OpinionStatisticsSamplePage'), 'OpinionStatisticsSamplePage'),
  ...screensOf(() => import('../../pages/samples/PointsLeaderboardPage'), 'PointsLeaderboardPage'),
  CommitteeQuestionnaireManageListPage: async () => (await officeSamples()).QuestionnaireManageSamplePage,
} satisfies ScreenTable
