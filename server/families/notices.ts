import type { FastifyInstance } from 'fastify'
import { fullApprovalFields } from '../data/approvalFields.ts'
import { person } from '../data/people.ts'
import { file, records } from '../data/records.ts'
import type { Resource } from '../resources.ts'
import { found, pageOf, queryOf } from '../rows.ts'
import { memberOf } from '../sessions.ts'
import { daysFrom, pick, type Row, type World } from '../world.ts'

const titles = [
  '关于召开全省组织工作会议的通知',
  '关于开展年度优秀调研成果评选的通知',
  '关于做好国庆假期值班工作的通知',
  '关于报送第三季度工作小结的通知',
  '关于组织参观红色教育基地的通知',
  '关于更新成员信息的通知',
]

const content = (title: string) =>
  `<p>各市委会、省直工作委员会：</p><p>${title.replace('关于', '现就').replace('的通知', '有关事项通知如下')}。</p>
<ol><li>请高度重视，按要求认真组织。</li><li>请于本月底前反馈参加人员名单。</li><li>联系人：周敏，电话：0571-00000000。</li></ol>`

export const notices: Resource[] = [
  {
    path: '/admin/notice',
    seed: records(42, 'notice', (index, world) => {
      const status = pick([2, 1, 4, 0, 4, 3], index)
      const title = pick(titles, index)
      return {
        title,
        content: content(title),
        startTime: daysFrom(world, -index),
        endTime: daysFrom(world, 14 - index),
        attachList: index % 2 ? [] : [file('通知正文.pdf')],
        users: [0, 1, 2].map(each => ({ userId: person(world, each).id, username: person(world, each).realname })),
        status,
        publishStatus: status === 4,
        publishTime: status === 4 ? daysFrom(world, -index) : null,
      }
    }),
    publishedStatus: 4,
    flow: { code: 'QZ_NOTICE_FLOW', name: '通知公告', fields: fullApprovalFields },
  },
]

/** Messages of one member; whoever signs in has some to read. */
const messagesOf = (world: World) => world.of(noMailboxes)
const noMailboxes = () => new Map<string, Row[]>()

function mailbox(world: World, member: Row): Row[] {
  const boxes = messagesOf(world)
  if (!boxes.has(member.id)) boxes.set(member.id, [...mail(world, 'notice', 25), ...mail(world, 'message', 27)])
  return boxes.get(member.id) ?? []
}

const events = [
  '您的用车申请已通过',
  '您提交的稿件已被采用',
  '您有一条积分到账',
  '会议时间有调整',
  '您的获奖信息需要完善',
]

const mail = (world: World, type: 'notice' | 'message', count: number): Row[] =>
  Array.from({ length: count }, (_, index) => {
    const title = type === 'notice' ? pick(titles, index) : pick(events, index)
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
        content: content(title),
      },
    }
  })

export function messageRoutes(api: FastifyInstance, world: World) {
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
