import type { FastifyInstance } from 'fastify'
import { asOfToday, call } from '../data/calls.ts'
import { records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { found, queryOf } from '../rows.ts'
import { memberOf } from '../sessions.ts'
import { pick, type Row, timeText, type World } from '../world.ts'

const titles = [
  '参政议政工作满意度调查',
  '年度重点调研选题征询',
  '基层组织活动需求调查',
  '机关服务质量评价问卷',
  '企业数字化转型情况调查',
]

const questionnaires = records(48, 'questionnaire', (index, world) => ({
  ...call(world, index),
  crUser: '省委会办公室',
  title: pick(titles, index),
  type: index % 2 ? '2' : '1',
  contentType: index % 8 === 4 ? '2' : '1',
  answers: [],
}))

const answersOf = ({ answers }: Row) => answers as Row[]

/** What members are asked. The pages on which they answer say so here. */
export const surveys: Family = {
  resources: [
    {
      path: '/admin/questionnaire',
      seed: questionnaires,
      announcement: { tip: '问卷', to: ({ userList }) => userList, referType: ({ type }) => `Questionnaire_${type}` },
      view: (row, member) => ({
        ...row,
        status: String(asOfToday(row).inviteStatus),
        user: answersOf(row).find(({ userId }) => userId === member.id) ?? null,
      }),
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
