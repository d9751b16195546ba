/*
 * Sets up the members' reports of achievements: sample rows, a list by `own`, the approval flow
 * and the form for reporting.
 */
import { awaitsPublishing } from '../approvals.ts'
import { articles, ofType } from '../data/articles.ts'
import { oneOf, required } from '../data/columns.ts'
import { report } from '../data/commonForms.ts'
import type { Family } from '../family.ts'
import { own } from '../resources.ts'

/**
 * Used for both the sample rows and the form's choice, so a type added here reaches both.
 * Object.keys hands ofType the numbers as texts.
 */
const types = { 2: '调研工作', 6: '机制建设', 7: '民主监督' }

const reported = articles('achievement', 'achievement', ofType(...Object.keys(types)))

/** What came of taking part in politics. */
export const achievements: Family = {
  resources: [
    {
      path: '/admin/achievement',
      seed: reported,
      lists: { page: own },
      flow: {
        code: 'POLITICS_ACHIEVEMENT_FLOW',
        name: '参政议政成果',
        decided: awaitsPublishing,
      },
    },
  ],
  forms: { App_CZYZ_CGGL_BS: report(oneOf('成果类型', 'type', types, { ...required, displayType: 'select' })) },
}
