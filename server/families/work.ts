import { type Column, orgUsers, required, text, textArea, viewOnly } from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import type { Family } from '../family.ts'

const assignment: Column[] = [
  text('标题', 'title', required),
  orgUsers('接收人员', 'users'),
  text('发布单位', 'dept.deptName', viewOnly),
  textArea('工作内容', 'content', required),
  attachments,
]

/** Work that is assigned, and its summaries. */
export const work: Family = {
  forms: {
    App_ZHBG_GZBS: assignment,
    App_ZMGZWYH_GZBS: assignment,
    App_ZWH_ZongJieDetail: assignment,
  },
  dictionaries: { WorkSummaryType: '11101 年度总结, 11102 季度总结' },
}
