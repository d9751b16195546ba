import type { FastifyInstance } from 'fastify'
import { accounts } from '../data/accounts.ts'
import { asOfToday, call } from '../data/calls.ts'
import { records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { found, queryOf } from '../rows.ts'
import { memberOf } from '../sessions.ts'
import { daysAfter, daysFrom, pick, type Row, timeText, type World } from '../world.ts'

const matters = [
  '参政议政工作',
  '基层组织活动',
  '机关服务',
  '企业数字化转型',
  '社会服务项目',
  '成员培训',
  '成员之家建设',
]
const questions = ['满意度调查', '意见征询', '需求调查', '情况调查', '改进建议征集', '年度评价', '抽样调查', '回访问卷']

const questionnaires = records(48, 'questionnaire', (index, world, head) => {
  const asked = call(world, head, index)
  const hasBegun = asked.startTime < daysFrom(world, 0)
  // Whoever has an account can still fill it in.
  const answered = hasBegun ? asked.users.slice(accounts.length, accounts.length + (index % 8)) : []
  return {
    ...asked,
    crUser: '省委会办公室',
    title: pick(matters, index) + pick(questions, index),
    content: '<p>填写约需五分钟，答案仅用于改进工作，请在截止日期前提交。</p>',
    type: index % 2 ? '2' : '1',
    contentType: index % 8 === 4 ? '2' : '1',
    answers: answered.map(({ id, userId }) => ({
      id,
      userId,
      answerStatus: 1,
      answerTime: daysAfter(asked.startTime, 1),
    })),
  }
})

const answersOf = ({ answers }: Row) => answers as Row[]

/** What members are asked. The pages on which they fill it in say so here. */
export const surveys: Family = {
  resources: [
    {
      path: '/admin/questionnaire',
      seed: questionnaires,
      announcement: { tip: '问卷', to: ({ users }) => users, referType: ({ type }) => `Questionnaire_${type}` },
      view(row, member) {
        const asked = asOfToday(row, answersOf(row))
        const user = answersOf(row).find(({ userId }) => userId === member.id) ?? null
        return { ...asked, status: String(asked.inviteStatus), user }
      },
    },
  ],
  routes: surveyRoutes,
}

function surveyRoutes(api: FastifyInstance, world: World) {
  api.post('/admin/questionnaire/exec', async request => {
    const { id: userId } = memberOf(request, world)
    const answer = { id: world.newId(), userId, answerStatus: 1, answerTime: timeText(new Date()) }
    answersOf(found(world.of(questionnaires), queryOf(request).id)).push(answer)
    return answer
  })
}
