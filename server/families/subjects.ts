import { asOfToday, call, topics } from '../data/calls.ts'
import { type Column, date, formOnly, other, required, text, textArea, viewOnly } from '../data/columns.ts'
import { attachments, notice } from '../data/commonForms.ts'
import { depts, members } from '../data/people.ts'
import { records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { isAmong, own, published } from '../resources.ts'
import { owedAnswer } from '../todos.ts'
import { pick, type Row, type World } from '../world.ts'

const notices = records(30, 'subject', (index, world) => ({
  ...call(world, index),
  type: '16805',
  subjectType: pick(['16901', '16902', '16903'], index),
  title: `关于申报“${pick(topics, index)}”调研课题的通知`,
}))

const applications = records(32, 'application', (index, world, headman) => {
  const subject = pick(
    world.of(notices).filter(({ publishStatus }) => publishStatus),
    index,
  )
  const topic = pick(topics, index)
  return {
    title: `${topic}发展的${pick(['现状与对策', '难点与突破口', '典型经验'], index)}研究`,
    headman,
    phone: '15400000000',
    approvalSense: `${topic}关系全省高质量发展，群众关切，值得深入研究。`,
    researchContent: '摸清现状，分析难点，提出可操作的对策建议。',
    researchPlan: '第一季度走访调研，第二季度形成报告。',
    achieveCompleteTime: `${world.now.getFullYear() + 1}-06-30`,
    referId: subject.id,
    subject,
    type: subject.type,
    subjectType: subject.subjectType,
    userList: world
      .of(members)
      .filter(({ realname }, place) => realname === headman || place % 80 === index + 36)
      .map(groupMember),
    status: pick([1, 2, 0, 2, 3], index),
  }
})

const groupMember = ({ id, realname, gender, job, unitName, majors, deptId, dept }: Row) => ({
  id: `group-${id}`,
  userId: id,
  username: realname,
  gender: gender === 1 ? 1 : 2,
  job,
  unitName,
  research: majors,
  deptId,
  dept,
})

/** A notice with what the member has handed in for it. */
const answeredBy = (subject: Row, member: Row, world: World): Row => ({
  ...asOfToday(subject),
  dtlList: world.of(applications).filter(({ referId, userId }) => referId === subject.id && userId === member.id),
})

const unanswered = (member: Row, world: World): Row[] =>
  world
    .of(notices)
    .filter(({ publishStatus, userList }) => publishStatus && isAmong(userList, member))
    .map(subject => answeredBy(subject, member, world))
    .filter(({ inviteStatus, dtlList }) => inviteStatus === 2 && (dtlList as Row[]).every(({ status }) => status === 0))
    .map(subject => owedAnswer('课题通知待申报', 'INVITE_SUBJECT_FLOW', subject))

const application: Column[] = [
  other('belongNoticeKeti', '所属课题', 'referId,subject,type,subjectType', { ...required, ...formOnly }),
  text('所属课题', 'subject.title', viewOnly),
  text('课题名称', 'title', required),
  text('课题负责人', 'headman', required),
  text('联系电话', 'phone', { ...required, dataFormat: 'phone' }),
  text('电子邮箱', 'email', { dataFormat: 'email' }),
  textArea('立项意义', 'approvalSense', required),
  textArea('研究内容', 'researchContent', required),
  textArea('研究计划', 'researchPlan'),
  date('完成时间', 'achieveCompleteTime'),
  text('申请单位', 'dept.deptName', viewOnly),
  attachments,
]

/** Research subjects, from the call to the group that applies for one. */
export const subjects: Family = {
  todos: unanswered,
  resources: [
    {
      path: '/admin/invite/subject',
      seed: notices,
      announcement: { tip: '课题', to: ({ userList }) => userList },
      lists: { select: published },
      view: answeredBy,
      publishedStatus: [1, 2],
    },
    {
      path: '/admin/invite/subject/dtl',
      seed: applications,
      lists: { page: own },
      flow: { code: 'INVITE_SUBJECT_DTL_FLOW', name: '课题申请' },
      complete: (row, world) => ({
        ...row,
        subject: world.of(notices).find(({ id }) => id === row.referId),
        userList: ((row.userList ?? []) as Row[]).map(each => ({
          ...each,
          id: each.id ?? world.newId(),
          dept: world.of(depts).find(({ id }) => id === each.deptId),
        })),
      }),
    },
  ],
  forms: { App_CZYZ_KTGL_TZGL: notice, App_CZYZ_KTGL_BS: application },
  dictionaries: { SubjectNoticeType: '16901 重点课题, 16902 自选课题, 16903 委托课题' },
}
