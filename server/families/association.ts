import { articles } from '../data/articles.ts'
import { type Column, editor, files, period, required, text, textArea } from '../data/columns.ts'
import { article } from '../data/commonForms.ts'
import type { Family } from '../family.ts'
import { member } from './members.ts'

const activity: Column[] = [
  text('活动名称', 'title', required),
  period('活动时间', 'startTime,endTime', required),
  text('活动地点', 'address', required),
  editor('活动内容', 'content', required),
  files('活动资料', 'attachList'),
  textArea('活动备注', 'remark'),
]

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
