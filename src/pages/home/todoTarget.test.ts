import { expect, test } from 'vitest'
import { resolveTodoTarget, type TodoItem } from './todoTarget'

const member = { roles: [{}, { roleCode: 'Fendral' }] }
const mine = { category: 'XXTB' }
const of = (data: TodoItem['data']): TodoItem => ({ data })

test.each<[flow: string, todo: TodoItem, screen?: string, args?: object, handler?: object]>([
  ['MEETING_FLOW:3:77', {}, 'MyMeetingListPage'],
  ['MEETING_FLOW', mine, 'MyMeetingListPage'],
  ['COOPERATE_VILLAGE_FLOW:1', mine, 'VillageReportRoute'],
  ['COOPERATE_VILLAGE_FLOW:1', { category: 'SP' }, 'VillageTodoRoute'],
  ['PUBLICITY_CONTENT_THEORY_FLOW:1', mine, 'PublicityContentSubmitListPage', { type: '17007', title: '理论学习' }],

  ['INVITE_MANUSCRIPT_FLOW:1', of({ manuscriptType: '16705' }), 'ForumNoticeInboxPage'],
  ['INVITE_MANUSCRIPT_FLOW:1', of({ manuscriptType: '16706' })],
  ['INVITE_MANUSCRIPT_DTL_FLOW:1', of({ manuscriptType: '16706' }), 'ProposalMaterialTodoPage'],
  ['INVITE_MANUSCRIPT_DTL_FLOW:1', of({ manuscriptType: 16706 })],
  ['INVITE_MANUSCRIPT_DTL_FLOW:1', of({ type: '16701', manuscriptType: '16702' }), 'ConsultationReportTodoPage'],
  ['INVITE_MANUSCRIPT_DTL_FLOW:1', of({ referBusinessType: '16702', type: '16701' }), 'DirectChannelReportTodoPage'],

  ['SPECIAL_CONTENT_FLOW:1', { ...mine, ...of({ activityType: 'SHFW' }) }, 'CommitteeAchievementListPage'],
  ['SPECIAL_CONTENT_FLOW:1', of({ activityType: 'ZZJS' }), 'ActivityAchievementTodoListPage', { activityType: 'ZZJS' }],
  ['SPECIAL_CONTENT_FLOW:1', of({ activityType: 'CZYZ' }), 'CommitteeAchievementTodoListPage'],

  ['SPECIAL_ACTIVITY_FLOW:1', of({ type: 'XCZS' }), 'ActivityReviewTodoListPage', { activityType: 'XCZS' }],
  ['SPECIAL_ACTIVITY_FLOW:1', { ...mine, ...of({ type: 'XCZS' }) }, 'ActivityApplicationListPage'],
  ['SPECIAL_ACTIVITY_FLOW:1', of({ type: 'QYJ' }), 'ActivityApplicationListPage'],
  ['ENTERPRISER_INFO_FLOW:1', mine, 'AssocInfoManageListPage'],

  [
    'ORGANIZE_GENERAL_ELECTION_FLOW:1',
    of({ referBusinessType: '18302' }),
    'OrgContentTodoListPage',
    { type: '18302', title: '市级组织换届', category: '5' },
  ],
  ['ORGANIZE_GENERAL_ELECTION_FLOW:1', of({ referBusinessType: '18304' })],
  ['FIVE_STAR_EXP_FLOW:1', of({ type: '17701' }), 'FiveStarTodoListPage', { type: '17701' }],
  ['FIVE_STAR_EXP_FLOW:1', { ...mine, ...of({ type: 'other' }) }, 'FiveStarManageListPage'],
  ['PUBLICITY_ACHIEVEMENT_FLOW:1', of({ type: '16601' }), 'PublicityAchievementTodoListPage', { type: '16601' }],
  ['PUBLICITY_ACHIEVEMENT_FLOW:1', mine],

  ['MEMBERS_AWARD_FLOW:1', {}, 'AwardManageListPage', undefined, member],
  ['MEMBERS_AWARD_FLOW:1', mine, 'AwardTodoListPage'],

  ['PUBLICITY_ACTIVITY_FLOW:1', {}],
  ['SOMETHING_NEW_FLOW:1', {}],
  ['', mine],
])('%s %o opens %s', (workflowDefId, todo, screen, args, handler = {}) => {
  const [opened, given] = resolveTodoTarget(handler, { ...todo, workflowDefId }) ?? []
  expect([opened, given]).toEqual([screen, args])
})

test('a to-do without a workflow opens nothing', () => {
  expect(resolveTodoTarget(member, {})).toBeUndefined()
})
