import { articles, ofType } from '../data/articles.ts'
import { article } from '../data/commonForms.ts'
import type { Family } from '../family.ts'
import { submitted } from '../resources.ts'

const partnerFlows: Record<string, string> = {
  1: 'COOPERATE_PART_IN_POLITICS_FLOW',
  2: 'COOPERATE_VILLAGE_FLOW',
  3: 'COOPERATE_EDUCATION_FLOW',
  4: 'COOPERATE_EXHIBITION_HALL_FLOW',
  5: 'COOPERATE_PROJECT_FLOW',
}

export const cooperation: Family = {
  resources: [
    {
      path: '/admin/qz/cooperate/data',
      seed: articles('cooperation', 'cooperation', ofType('1', '2', '3', '4', '5')),
      lists: { 'audited/page': submitted },
      flow: { code: ({ type }) => partnerFlows[String(type)] ?? '', name: '合作信息' },
    },
  ],
  forms: { App_TarnexDetail: article },
  withoutTodos: true,
}
