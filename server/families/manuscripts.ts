import { awaitsPublishing } from '../approvals.ts'
import { submission } from '../data/articles.ts'
import { asOfToday, call, callOpenAt, sentOut, topics } from '../data/calls.ts'
import { categoryTree, leaf } from '../data/categories.ts'
import { formOnly, oneOf, other, required, text, viewOnly } from '../data/columns.ts'
import { notice, report } from '../data/commonForms.ts'
import { grantedIfOld, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { isAmong, own, published } from '../resources.ts'
import { owedReply } from '../todos.ts'
import { pick, pickMixed, type Row, type World } from '../world.ts'

const directed = '16801'

/** What is called for, with the type of the call. */
const calls = [
  { type: '16802', manuscriptType: '16701', name: '直通车' },
  { type: '16803', manuscriptType: '16702', name: '政治协商' },
  { type: '16806', manuscriptType: '16705', name: '论坛研讨' },
  { type: directed, manuscriptType: '16703', name: '社情民意' },
  { type: directed, manuscriptType: '16701', name: '直通车' },
]

const notices = records(125, 'manuscript', (index, world, head) => {
  const { name, ...codes } = pick(calls, index)
  const number = Math.floor(index / calls.length)
  return { ...call(world, head, number), ...codes, title: `关于征集“${pick(topics, number)}”${name}稿件的通知` }
})

const reportKinds = ['16701', '16702', '16705', '16706']

/** It adopted reports, but can't be chosen any more. */
const closedUnit = { id: 'tag-1', unitCode: 'closed01', unitName: '省委政策研究室' }

/** Three after another are of one kind, so that every member has some of each. */
export const reports = records(96, 'report', (index, world, head) => {
  const manuscriptType = pickMixed(reportKinds, Math.floor(index / 3))
  const number = Math.floor(index / 12) * 3 + (index % 3)
  const status = grantedIfOld(pick([2, 0, 1, 2, 3, 2, 1], number), head.crTime, world)
  const publishStatus = status === 2 ? pick([true, false, null], number) : null
  const { type = null } = calls.find(each => each.manuscriptType === manuscriptType) ?? {}
  const asked = world.of(notices).filter(each => each.type === type)
  const manuscript = manuscriptType === '16701' && number % 4 === 3 ? undefined : callOpenAt(head.crTime, asked)
  return {
    ...submission(world, head, { subject: manuscriptType, index: number, series: Math.floor(number / 6) }),
    manuscriptType,
    type,
    referId: manuscript?.id ?? null,
    manuscript: manuscript ?? null,
    status,
    publishStatus,
    adoptList: number === 0 ? [closedUnit] : [],
    top: number ? 0 : 1,
  }
})

/** A call with what the member has written for it. */
function withRepliesOf(notice: Row, member: Row, world: World): Row & { dtlList: Row[] } {
  const replies = world.of(reports).filter(({ referId }) => referId === notice.id)
  return { ...asOfToday(notice, replies), dtlList: replies.filter(({ userId }) => userId === member.id) }
}

/** The open calls that a member has received, as long as nothing was sent in for them. */
const awaitingReply = (member: Row, world: World): Row[] =>
  world
    .of(notices)
    .filter(({ publishStatus, users }) => publishStatus && isAmong(users, member))
    .map(notice => withRepliesOf(notice, member, world))
    .filter(({ inviteStatus, dtlList }) => inviteStatus === 2 && dtlList.every(({ status }) => status === 0))
    .map(notice =>
      owedReply('征稿通知待报送', 'INVITE_MANUSCRIPT_FLOW', notice, { manuscriptType: notice.manuscriptType }),
    )

const belongsTo = [
  other('belongNotice', '所属通知', 'referId,manuscript,type,manuscriptType', formOnly),
  text('所属通知', 'manuscript.title', viewOnly),
]

const directedKinds = { 16701: '直通车', 16702: '政治协商', 16703: '社情民意' }

export const manuscripts: Family = {
  todos: awaitingReply,
  resources: [
    {
      path: '/admin/invite/manuscript',
      seed: notices,
      announcement: { tip: '约稿', to: ({ users }) => users },
      lists: { select: published },
      view: withRepliesOf,
      publishedStatus: [1, 2],
      complete: sentOut,
    },
    {
      path: '/admin/invite/manuscript/dtl',
      seed: reports,
      lists: { page: own },
      flow: {
        code: 'INVITE_MANUSCRIPT_DTL_FLOW',
        name: '稿件',
        decided: awaitsPublishing,
      },
    },
  ],
  forms: {
    App_CZYZ_ZTC_TZGL: notice,
    App_CZYZ_ZTC_TZLB_XQ: notice,
    App_CZYZ_DXYG_FS: [oneOf('通知类型', 'manuscriptType', directedKinds, required), ...notice],
    App_CZYZ_ZTC_BSLB_Detail: report(...belongsTo),
    App_CZYZ_ZTC_WDBS: report(...belongsTo),
    App_CZYZ_TASC_WDBS: report(),
  },
  dictionaries: {
    ManuscriptType: '16701 直通车, 16702 政治协商, 16703 社情民意, 16705 论坛研讨, 16706 提案素材',
    InviteNoticeType: '16801 定向约稿, 16802 直通车通知, 16803 政治协商通知, 16805 课题通知, 16806 论坛通知',
  },
  categories: {
    CZYZ_ADOPT_TYPE: categoryTree('CZYZ_ADOPT_TYPE', {
      'forum 论坛研讨': { 'forum01 省级论坛录用': leaf, 'forum02 市级论坛录用': leaf },
      'consult 政治协商': { 'consult01 省委采纳': leaf, 'consult02 省政府采纳': leaf },
      'proposal 直通车': { 'proposal01 省领导批示': leaf, 'proposal02 部门采纳': leaf },
      'motion 提案素材': { 'motion01 全国提案': leaf, 'motion02 省级提案': leaf },
      'survey 调研成果': { 'survey01 获省级奖项': leaf, 'survey02 转化为提案': leaf },
    }),
  },
}
