import type { FastifyInstance } from 'fastify'
import type { Family } from '../family.ts'
import { found, pageOf, queryOf } from '../rows.ts'
import { memberOf } from '../sessions.ts'
import { daysFrom, pick, type Row, type World } from '../world.ts'
import { noticeText, noticeTitles } from './notices.ts'

export const messages: Family = { routes: messageRoutes }

/** Messages of one member; whoever signs in has some to read. */
const messagesOf = (world: World) => world.of(noMailboxes)
const noMailboxes = () => new Map<string, Row[]>()

function mailbox(world: World, member: Row): Row[] {
  const boxes = messagesOf(world)
  if (!boxes.has(member.id)) boxes.set(member.id, [...mail(world, 'notice', 25), ...mail(world, 'message', 27)])
  return boxes.get(member.id) ?? []
}

const events: [title: string, text: string][] = [
  ['您的用车申请已通过', '车辆已安排，请在出发前十分钟到机关大门等候。'],
  ['您提交的稿件已被采用', '感谢您的辛勤付出，稿件将刊登在下一期Drux讯上。'],
  ['您有一条积分到账', '阅读文章获得 2 积分，可在积分商城兑换礼品。'],
  ['会议时间有调整', '参政议政工作专题会改在下午两点半召开，地点不变。'],
  ['您的获奖信息需要完善', '请补充获奖证书的照片，再次提交。'],
]

const mail = (world: World, type: 'notice' | 'message', count: number): Row[] =>
  Array.from({ length: count }, (_, index) => {
    const announced = pick(noticeTitles, index)
    const [title, text] = type === 'notice' ? [announced, noticeText(announced)] : pick(events, index)
    const questionnaire = { 4: 'Questionnaire_1', 9: 'Questionnaire_2' }[index] ?? null
    return {
      id: `${type}-${index + 1}`,
      crTime: daysFrom(world, -0.02 - index * 0.45),
      status: index < 5 ? 'unread' : 'read',
      message: {
        type,
        title: questionnaire ? '请填写活动满意度问卷' : title,
        tip: index % 4 === 3 ? null : questionnaire ? '问卷' : type === 'notice' ? '公告' : '提醒',
        referType: questionnaire,
        senderName: '省委会办公室',
        content: text.startsWith('<') ? text : `<p>${text}</p>`,
      },
    }
  })

function messageRoutes(api: FastifyInstance, world: World) {
  const kindOf = (row: Row) => (row.message as Row).type

  api.get('/admin/message/page', async request => {
    const { type = '', limit, offset } = queryOf(request)
    const rows = mailbox(world, memberOf(request, world)).filter(row => kindOf(row) === type.toLowerCase())
    return pageOf(rows, { limit, offset })
  })

  api.get('/admin/message/list', async request => {
    const { status } = queryOf(request)
    return mailbox(world, memberOf(request, world)).filter(row => !status || row.status === status)
  })

  api.post('/admin/message/batchUpdateStatus', async request => {
    const { ids = [] } = request.body as { ids?: string[] }
    for (const id of ids) found(mailbox(world, memberOf(request, world)), id).status = 'read'
    return {}
  })
}
