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
const kinds: [name: string, question: string, choices: string[]][] = [
  ['满意度调查', '您对{}是否满意？', ['满意', '基本满意', '不满意']],
  ['意见征询', '您认为{}最需要改进的是什么？', ['内容安排', '组织方式', '时间和频次']],
  ['需求调查', '您最希望{}得到哪方面的支持？', ['专业培训', '经费保障', '信息服务']],
  ['情况调查', '您对{}的参与情况如何？', ['经常参与', '偶尔参与', '尚未参与']],
  ['改进建议征集', '您认为{}应当先从哪个环节改进？', ['前期准备', '组织实施', '总结反馈']],
  ['年度评价', '您对本年度的{}有何评价？', ['优秀', '良好', '有待提高']],
  ['抽样调查', '您主要通过什么途径了解{}？', ['工作群', '会议和文件', '同事介绍']],
  ['回访问卷', '与上次调查时相比，{}有什么变化？', ['明显改善', '略有改善', '没有变化']],
]

export const questionnaires = records(48, 'questionnaire', (index, world, head) => {
  const asked = call(world, head, index)
  const hasBegun = asked.startTime < daysFrom(world, 0)
  // Whoever has an account can still fill it in.
  const answered = hasBegun ? asked.users.slice(accounts.length, accounts.length + (index % 8)) : []
  const matter = pick(matters, index)
  const [kind, question, choices] = pick(kinds, index)
  return {
    ...asked,
    crUser: '省委会办公室',
    title: matter + kind,
    question: question.replace('{}', matter),
    choices,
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
