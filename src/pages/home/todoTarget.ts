import { isMember } from '../../app/roles'
import type { ScreenName } from '../../app/screens'
import type { CurrentUser } from '../../app/session'
import { experienceSections, linesOfWork, manuscriptTypes, contentSections as sections } from '../../records/codes'

/** What waits for the member, whatever the workflow. */
export interface TodoItem {
  name?: string | null
  createTime?: string | null
  /** The workflow's code, then ":" and numbers of the server's. */
  workflowDefId?: string | null
  /** "XXTB" falls to whoever submitted the record, any other to whoever reviews it. */
  category?: string | null
  data?: (Record<string, unknown> & { referName?: string | null }) | null
}

/** Who is signed in, as far as the to-dos depend on it. */
type Handler = Pick<CurrentUser, 'roles'>

type Target = readonly [screen: ScreenName, args?: Record<string, unknown>]

/** The list on which the member deals with a to-do; undefined when the app has none for it. */
export function resolveTodoTarget(handler: Handler, todo: TodoItem): Target | undefined {
  const flowCode = todo.workflowDefId?.split(':')[0] ?? ''
  return flows[flowCode]?.({ submitted: todo.category === 'XXTB', type: businessType(todo), handler })
}

interface Question {
  submitted: boolean
  type: string | undefined
  handler: Handler
}
type Rule = (question: Question) => Target | undefined

const list =
  (screen: ScreenName): Rule =>
  () => [screen]

/** The submitter's own list, and the one of who reviews. */
const lists =
  (own: ScreenName, review: ScreenName, args?: Record<string, unknown>): Rule =>
  ({ submitted }) => [submitted ? own : review, args]

const listByType =
  (screens: Record<string, ScreenName>): Rule =>
  ({ type = '' }) =>
    screens[type] && [screens[type]]

/** Known workflows whose to-dos the app shows, but has no list for. */
const noList: Rule = () => undefined

const flows: Record<string, Rule> = {
  COOPERATE_EXHIBITION_HALL_FLOW: lists('ExhibitionHallReportRoute', 'ExhibitionHallTodoRoute'),
  COOPERATE_EDUCATION_FLOW: lists('EducationBaseReportRoute', 'EducationBaseTodoRoute'),
  COOPERATE_VILLAGE_FLOW: lists('VillageReportRoute', 'VillageTodoRoute'),
  COOPERATE_PART_IN_POLITICS_FLOW: lists('PoliticsBaseReportRoute', 'PoliticsBaseTodoRoute'),
  COOPERATE_PROJECT_FLOW: lists('ProjectApprovalReportRoute', 'ProjectApprovalTodoRoute'),
  SPECIAL_CONTENT_FLOW: activityAchievements,
  SPECIAL_ACTIVITY_FLOW: activityApplications,
  INVITE_SUBJECT_FLOW: list('SubjectNoticeInboxPage'),
  INVITE_MANUSCRIPT_FLOW: listByType({
    [manuscriptTypes.directChannel]: 'DirectChannelNoticeInboxPage',
    [manuscriptTypes.consultation]: 'ConsultationNoticeInboxPage',
    [manuscriptTypes.opinion]: 'OpinionNoticeInboxPage',
    [manuscriptTypes.forum]: 'ForumNoticeInboxPage',
  }),
  INVITE_MANUSCRIPT_DTL_FLOW: listByType({
    [manuscriptTypes.directChannel]: 'DirectChannelReportTodoPage',
    [manuscriptTypes.consultation]: 'ConsultationReportTodoPage',
    [manuscriptTypes.opinion]: 'OpinionInfoListPage',
    [manuscriptTypes.forum]: 'ForumReportTodoPage',
    [manuscriptTypes.proposalMaterial]: 'ProposalMaterialTodoPage',
  }),
  INVITE_SUBJECT_DTL_FLOW: list('SubjectApplicationTodoPage'),
  POLITICS_ACHIEVEMENT_FLOW: lists('AchievementManageListPage', 'AchievementTodoListPage'),
  FIVE_STAR_EXP_FLOW: fiveStarReports,
  MEMBERS_AWARD_FLOW: ({ handler }) => [isMember(handler) ? 'AwardManageListPage' : 'AwardTodoListPage'],
  ORGANIZE_GENERAL_ELECTION_FLOW: elections,
  EDUCATION_TRAIN_FLOW: lists('OrgContentSubmitListPage', 'OrgContentTodoListPage', sections.training),
  INTERNAL_SUPERVISION_FLOW: lists('OrgContentSubmitListPage', 'OrgContentTodoListPage', sections.supervision),
  PUBLICITY_CONTENT_FLOW: lists(
    'PublicityContentSubmitListPage',
    'PublicityContentTodoListPage',
    sections.everySection,
  ),
  PUBLICITY_EDUCATION_CREATE_FLOW: lists('EducationBaseListPage', 'EducationBaseTodoListPage'),
  PUBLICITY_CREATE_FLOW: lists('MemberHomeListPage', 'MemberHomeTodoListPage'),
  PUBLICITY_ACHIEVEMENT_FLOW: publicityAchievements,
  PUBLICITY_ACTIVITY_FLOW: noList,
  PUBLICITY_CONTENT_THEMETEACH_FLOW: lists(
    'PublicityContentSubmitListPage',
    'PublicityContentTodoListPage',
    sections.themeEducation,
  ),
  PUBLICITY_CONTENT_THEORY_FLOW: lists(
    'PublicityContentSubmitListPage',
    'PublicityContentTodoListPage',
    sections.theory,
  ),
  PUBLICITY_MIEN_FLOW: lists('MemberDemeanourListPage', 'MemberDemeanourTodoListPage'),
  QZ_NOTICE_FLOW: list('NoticeTodoListPage'),
  QZ_DOCUMENT_RECEIVE_FLOW: list('ReceivedDocumentTodoListPage'),
  MEETING_FLOW: list('MyMeetingListPage'),
  MEETING_LEAVE_FLOW: list('MeetingLeaveTodoListPage'),
  ALL_LEAVE_BACK_APPLY_FLOW: list('MeetingLeaveTodoListPage'),
  QZ_DOCUMENT_SEND_FLOW: list('SendDocumentTodoListPage'),
  LEAVE_APPLY_FLOW: list('LeaveTodoListPage'),
  MEAL_APPLY_FLOW: list('MealApplyTodoListPage'),
  VEHICLE_APPLY_FLOW: list('VehicleApplyTodoListPage'),
  SEAL_APPLY_FLOW: list('SealApplyTodoListPage'),
  ASSESSMENT_ACTIVITY_FLOW: noList,
  ASSESSMENT_DEPT_ACTIVITY_FLOW: noList,
  ENTREPRENEUR_ASSOCIATION_ACTIVITY_FLOW: list('AssocActivityCheckInListPage'),
  ENTERPRISER_NOTICE_FLOW: noList,
  ENTERPRISER_QUESTIONNAIRE_FLOW: noList,
  ENTERPRISER_INFO_FLOW: lists('AssocInfoManageListPage', 'AssocInfoTodoListPage'),
}

/** Each line of work reviews its own. */
function activityApplications({ submitted, type = '' }: Question): Target {
  const isReviewed = !submitted && Object.values(linesOfWork).includes(type)
  return isReviewed ? ['ActivityReviewTodoListPage', { activityType: type }] : ['ActivityApplicationListPage']
}

/** Social service and organisation building have a review of their own. */
function activityAchievements({ submitted, type }: Question): Target {
  if (submitted) return ['CommitteeAchievementListPage']
  if (type === linesOfWork.service || type === linesOfWork.organisation)
    return ['ActivityAchievementTodoListPage', { activityType: type }]
  return ['CommitteeAchievementTodoListPage']
}

function elections({ submitted, type }: Question): Target | undefined {
  const levels = [sections.provincialElections, sections.cityElections, sections.branchElections]
  const level = levels.find(section => section.type === type)
  return level && [submitted ? 'OrgContentSubmitListPage' : 'OrgContentTodoListPage', level]
}

/** Without a known section the lists hold the reports of both. */
function fiveStarReports({ submitted, type }: Question): Target {
  const section = Object.values(experienceSections).find(each => each.type === type)
  return [submitted ? 'FiveStarManageListPage' : 'FiveStarTodoListPage', section]
}

function publicityAchievements({ submitted, type }: Question): Target | undefined {
  if (type === undefined) return undefined
  return [submitted ? 'PublicityAchievementUploadListPage' : 'PublicityAchievementTodoListPage', { type }]
}

const typeKeys = ['manuscriptType', 'type', 'activityType', 'referBusinessType']

function businessType({ data }: TodoItem): string | undefined {
  const type = typeKeys.map(key => data?.[key]).find(value => value !== undefined && value !== null)
  return typeof type === 'string' ? type : undefined
}
