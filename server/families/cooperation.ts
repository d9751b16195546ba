import { articles, ofType } from '../data/articles.ts'
import { article } from '../data/commonForms.ts'
import type { Family } from '../family.ts'
import { own } from '../resources.ts'
import type { Row, World } from '../world.ts'

const partnerFlows: Record<string, string> = {
  1: 'COOPERATE_PART_IN_POLITICS_FLOW',
  2: 'COOPERATE_VILLAGE_FLOW',
  3: 'COOPERATE_EDUCATION_FLOW',
  4: 'COOPERATE_EXHIBITION_HALL_FLOW',
  5: 'COOPERATE_PROJECT_FLOW',
}

const submissions = articles('cooperation', 'cooperation', ofType(...Object.keys(partnerFlows)))

const isApproved = ({ status }: Row) => status === 2 || status === 5

/** Projects are approved, but never published. */
const reports = (world: World): Row[] =>
  submissions(world).map(row => ({
    ...row,
    upTime: row.upTime ?? row.crTime,
    ...(row.type === '5' ? { publishStatus: null, publishTime: null } : row.publishStatus === true && { status: 5 }),
  }))

export const cooperation: Family = {
  resources: [
    {
      path: '/admin/qz/cooperate/data',
      seed: reports,
      lists: { page: own, 'audited/page': isApproved },
      publishedStatus: [2, 5],
      complete: row => ({ publishStatus: row.type === '5' ? null : false, ...row }),
      flow: { code: ({ type }) => partnerFlows[String(type)] ?? '', name: '合作信息' },
    },
  ],
  forms: { App_TarnexDetail: article },
}
