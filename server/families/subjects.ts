import { articles, ofType, submission } from '../data/articles.ts'
import { asOfToday, call, topics } from '../data/calls.ts'
import { type Column, date, other, required, text, textArea, viewOnly } from '../data/columns.ts'
import { attachments, notice, report } from '../data/commonForms.ts'
import { records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { own, published } from '../resources.ts'
import { dayFrom, pick } from '../world.ts'

const subjectNotice = other('belongNoticeKeti', '所属课题', 'referId,subject,type,subjectType', {
  ...required,
  display: false,
})

const subjectApplication: Column[] = [
  subjectNotice,
  text('课题名称', 'title', required),
  text('课题负责人', 'headman', required),
  text('联系电话', 'phone', { ...required, dataFormat: 'phone' }),
  text('电子邮箱', 'email', { dataFormat: 'email' }),
  date('完成时间', 'achieveCompleteTime'),
  textArea('立项意义', 'approvalSense', required),
  textArea('研究内容', 'researchContent', required),
  textArea('研究计划', 'researchPlan'),
  text('申请单位', 'dept.deptName', viewOnly),
  attachments,
]

/** Research subjects, from the call to the application, and what came of them. */
export const subjects: Family = {
  resources: [
    {
      path: '/admin/invite/subject',
      seed: records(30, 'subject', (index, world) => ({
        ...call(world, index),
        type: '16805',
        subjectType: pick(['16901', '16902', '16903'], index),
        title: `关于申报“${pick(topics, index)}”调研课题的通知`,
      })),
      lists: { select: published },
      view: asOfToday,
      publishedStatus: [1, 2],
    },
    {
      path: '/admin/invite/subject/dtl',
      seed: records(32, 'application', (index, world) => ({
        ...submission(world, 'politics', index),
        headman: '林晓雯',
        phone: '13900000000',
        approvalSense: '服务全省中心工作，回应群众关切。',
        researchContent: '摸清现状，分析难点，提出可操作的对策建议。',
        achieveCompleteTime: dayFrom(world, 60),
        type: '16805',
        subjectType: pick(['16901', '16902', '16903'], index),
      })),
      lists: { page: own },
      flow: { code: 'INVITE_SUBJECT_DTL_FLOW', name: '课题申请' },
    },
    {
      path: '/admin/achievement',
      seed: articles(
        'achievement',
        'achievement',
        ofType('2', '6', '7').map(kind => ({ ...kind, auditState: 2 })),
      ),
      flow: { code: 'POLITICS_ACHIEVEMENT_FLOW', name: '参政议政成果' },
    },
  ],
  forms: {
    App_CZYZ_KTGL_TZGL: notice,
    App_CZYZ_KTGL_BS: subjectApplication,
    App_CZYZ_CGGL_BS: report(),
  },
  dictionaries: { SubjectNoticeType: '16901 重点课题, 16902 自选课题, 16903 委托课题' },
  withoutTodos: true,
}
