import { articles } from '../data/articles.ts'
import { article } from '../data/commonForms.ts'
import type { Family } from '../family.ts'
import { activity } from './committees.ts'
import { member } from './members.ts'

/** The entrepreneurs' association. */
export const association: Family = {
  resources: [
    {
      path: '/admin/entre/assoc/content',
      seed: articles('association', 'association', [{}], 24),
      flow: { code: 'ENTERPRISER_INFO_FLOW', name: '联谊会信息' },
    },
  ],
  forms: {
    App_ZMGZWYH_XXFB: article,
    App_QYJLYH_Cjhd: activity,
    App_ZMGZWYH_HDDK: activity,
    App_ZMGZWYH_QYJZCGL: member,
  },
  withoutTodos: true,
}
