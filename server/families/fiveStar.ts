import { awaitsPublishing } from '../approvals.ts'
import { approvalFields, sharedReviewFields } from '../data/approvalFields.ts'
import { articles, ofType } from '../data/articles.ts'
import { type Column, editor, file, required, text, viewOnly } from '../data/columns.ts'
import { article, attachments } from '../data/commonForms.ts'
import { person } from '../data/people.ts'
import type { Family } from '../family.ts'
import { seededTasks, type Task } from '../history.ts'
import { own } from '../resources.ts'
import type { Row, World } from '../world.ts'

const report: Column[] = [
  text('标题', 'title', required),
  text('摘要', 'desc'),
  text('报送人', 'user.realname', viewOnly),
  text('报送单位', 'dept.deptName', viewOnly),
  editor('正文', 'content', required),
  file('报告文件', 'exp'),
  file('封面', 'thumb'),
  attachments,
]

/** The first reviewer may ask departments for their opinion, which is all that these then give. */
export const sharedReview = (_refer: Row, { category }: Row) =>
  category === 'CSLS' ? approvalFields : sharedReviewFields

const opinions = [
  ['组织部', '材料翔实，事迹突出，同意推荐。'],
  ['宣传部', '建议补充一张活动照片，其余无意见。'],
  ['社会服务部', '同意。'],
] as const

const reports = (world: World) => written(world).map(reviewed)
/** In this order everybody who writes has written some of both. */
const written = articles('fiveStar', 'organisation', ofType('17701', '17702', '17702', '17701'), 13)

/** Every fifth report was handed to these departments; where the decision is still open, the last has yet to reply. */
function reviewed(report: Row, index: number): Row {
  const jointReview = index % 5 === 1 && [1, 2].includes(Number(report.status))
  return {
    ...report,
    status: report.publishStatus ? 5 : report.status,
    jointReview,
    jointReviewCount: jointReview ? opinions.length : 0,
    jointReviewedCount: report.status === 1 ? opinions.length - 1 : opinions.length,
  }
}

function history(report: Row, world: World): Task[] | undefined {
  const [step] = seededTasks(report, world)
  if (!step || !report.jointReview) return undefined
  const shared = opinions.map(([deptName, auditRemark], place) => {
    const opinion = {
      ...step,
      id: `${step.id}-${place}`,
      taskKey: 'countersign',
      name: '处室会签',
      category: 'CSLS',
      deptName,
      ending: undefined,
    }
    if (place === report.jointReviewedCount) return { ...opinion, result: null }
    const handler = person(world, 10 + place)
    const result = { id: opinion.id, auditStatus: 'succ', outcome: '同意', auditRemark }
    return { ...opinion, assignee: handler.id, handler, upTime: step.createTime, result }
  })
  return step.result ? [step, ...shared] : shared
}

function noteProgress(report: Row, steps: Task[]) {
  const shared = steps.filter(({ category }) => category === 'CSLS')
  const jointReviewedCount = shared.filter(({ result }) => result).length
  Object.assign(report, { jointReview: shared.length > 0, jointReviewCount: shared.length, jointReviewedCount })
}

/** What was sent in is kept as it was, whatever reviewers change. */
const withOriginal = (report: Row) =>
  report.status === 1
    ? { ...report, snapshot: { id: `o-${report.id}`, fiveStarExp: { ...report, snapshot: null } } }
    : report

/** Branches that do well, and what others can learn from them. */
export const fiveStar: Family = {
  resources: [
    {
      path: '/admin/five/star/exp',
      seed: reports,
      lists: { page: own },
      publishedStatus: [2, 5],
      flow: {
        code: 'FIVE_STAR_EXP_FLOW',
        name: '五星支部',
        fields: sharedReview,
        corrected: 'fiveStarExp',
        history,
        stepDone: noteProgress,
        decided: awaitsPublishing,
      },
      complete: withOriginal,
    },
  ],
  forms: { App_ZZJS_WXZBFC: report, App_ZZJS_XJJY: report, App_ZZJS_ZZHJ: article },
  dictionaries: { ExperienceType: '17701 五星支部, 17702 经验交流' },
}
