import { asOfToday, call, callOpenAt, sentOut } from '../data/calls.ts'
import { type Column, date, formOnly, other, required, text, textArea, viewOnly } from '../data/columns.ts'
import { attachments, notice } from '../data/commonForms.ts'
import { depts, members } from '../data/people.ts'
import { grantedIfOld, records } from '../data/records.ts'
import { topics } from '../data/topics.ts'
import type { Family } from '../family.ts'
import { isAmong, own, published } from '../resources.ts'
import { owedReply } from '../todos.ts'
import { daysAfter, pick, type Row, varied, type World } from '../world.ts'

const notices = records(30, 'subject', (index, world, head) => ({
  ...call(world, head, index),
  type: '16805',
  subjectType: pick(['16901', '16902', '16903'], index),
  title: `关于申报“${pick(topics, index)}”调研课题的通知（第${varied('{五 四 三 二 一}', Math.floor(index / topics.length))}批）`,
  content: '<p>请写明立项意义、研究内容和完成时间，列出课题组成员，在截止日期前申报。</p>',
}))

const applications = records(32, 'application', (index, world, { crUser: headman, crTime, userId, user }) => {
  const subject = callOpenAt(crTime, world.of(notices)) as Row
  const topic = String(subject.title).match(/“(.+)”/)?.[1]
  return {
    title: `${topic}发展的${pick(['现状与对策', '难点与突破口', '典型经验'], index)}研究`,
    headman,
    phone: user.phone,
    approvalSense: `${topic}关系全省高质量发展，群众关切，值得深入研究。`,
    researchContent: '摸清现状，分析难点，提出可操作的对策建议。',
    researchPlan: '前三个月走访调研，后三个月形成报告。',
    achieveCompleteTime: daysAfter(crTime, 130).slice(0, 10),
    referId: subject.id,
    subject,
    type: subject.type,
    subjectType: subject.subjectType,
    userList: world
      .of(members)
      .filter(({ id }, place) => id === userId || place % 80 === index + 36)
      .map(groupMember),
    status: grantedIfOld(pick([1, 2, 0, 2, 3], index), crTime, world),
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
function withRepliesOf(subject: Row, member: Row, world: World): Row {
  const replies = world.of(applications).filter(({ referId }) => referId === subject.id)
  return { ...asOfToday(subject, replies), dtlList: replies.filter(({ userId }) => userId === member.id) }
}

const awaitingReply = (member: Row, world: World): Row[] =>
  world
    .of(notices)
    .filter(({ publishStatus, users }) => publishStatus && isAmong(users, member))
    .map(subject => withRepliesOf(subject, member, world))
    .filter(({ inviteStatus, dtlList }) => inviteStatus === 2 && (dtlList as Row[]).every(({ status }) => status === 0))
    .map(subject => owedReply('课题通知待申报', 'INVITE_SUBJECT_FLOW', subject))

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
  todos: awaitingReply,
  resources: [
    {
      path: '/admin/invite/subject',
      seed: notices,
      announcement: { tip: '课题', to: ({ users }) => users },
      lists: { select: published },
      view: withRepliesOf,
      publishedStatus: [1, 2],
      complete: sentOut,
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
