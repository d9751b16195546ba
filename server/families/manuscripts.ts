import { awaitsPublishing } from '../approvals.ts'
import { submission } from '../data/articles.ts'
import { asOfToday, authorOf, callAnsweredBy, sentOut } from '../data/calls.ts'
import { categoryTree, leaf } from '../data/categories.ts'
import { formOnly, oneOf, other, required, text, viewOnly } from '../data/columns.ts'
import { notice, report } from '../data/commonForms.ts'
import { callKinds, manuscriptCallOf, manuscriptCalls } from '../data/manuscriptCalls.ts'
import { grantedIfOld, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { isAmong, own, published } from '../resources.ts'
import { owedReply } from '../todos.ts'
import { pick, pickMixed, type Row, type World } from '../world.ts'
import { opinionReports } from './opinions.ts'

const reportKinds = ['16701', '16702', '16705', '16706']

/** It adopted reports, but can't be chosen any more. */
const closedUnit = { id: 'tag-1', unitCode: 'closed01', unitName: '省委政策研究室' }

/** Three after another are of one kind, so that every member has some of each. */
export const reports = records(96, 'report', (index, world, head) => {
  const manuscriptType = pickMixed(reportKinds, Math.floor(index / 3))
  const number = Math.floor(index / 12) * 3 + (index % 3)
  const status = grantedIfOld(pick([2, 0, 1, 2, 3, 2, 1], number), head.crTime, world)
  const publishStatus = status === 2 ? pick([true, false, null], number) : null
  const { type = null } = callKinds.find(each => each.manuscriptType === manuscriptType) ?? {}
  const asked = world.of(manuscriptCalls).filter(each => each.type === type)
  const text = submission(world, head, { subject: manuscriptType, index: number })
  const manuscript = callAnsweredBy(text.title, head.crTime, asked)
  return {
    ...text,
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

/** A call with what the member has written for it: manuscripts, or opinion reports. */
function withRepliesOf(notice: Row, member: Row, world: World): Row & Record<'dtlList' | 'newsList', Row[]> {
  const answering = ({ referId }: Row) => referId === notice.id
  const isOwn = (reply: Row) => authorOf(reply) === member.id
  const [manuscripts, opinions] = [world.of(reports).filter(answering), world.of(opinionReports).filter(answering)]
  return {
    ...asOfToday(notice, [...manuscripts, ...opinions]),
    dtlList: manuscripts.filter(isOwn),
    newsList: opinions.filter(isOwn),
  }
}

/** The open calls that a member has received, as long as nothing was sent in for them. */
const awaitingReply = (member: Row, world: World): Row[] =>
  world
    .of(manuscriptCalls)
    .filter(({ publishStatus, users }) => publishStatus && isAmong(users, member))
    .map(notice => withRepliesOf(notice, member, world))
    .filter(({ inviteStatus }) => inviteStatus === 2)
    .filter(({ dtlList, newsList }) => [...dtlList, ...newsList].every(({ status }) => status === 0))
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
      seed: manuscriptCalls,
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
      complete: (row, world) => ({ ...row, manuscript: manuscriptCallOf(row, world) }),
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
