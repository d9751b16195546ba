import type { FastifyInstance, FastifyRequest } from 'fastify'
import { submission } from '../data/articles.ts'
import { authorOf, callAnsweredBy } from '../data/calls.ts'
import { type Column, editor, formOnly, other, required, text, viewOnly } from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { manuscriptCallOf, manuscriptCalls } from '../data/manuscriptCalls.ts'
import { depts, isStaff, members } from '../data/people.ts'
import { grantedIfOld, records } from '../data/records.ts'
import { topicOf } from '../data/topics.ts'
import type { Family } from '../family.ts'
import type { Letter } from '../letters.ts'
import { every } from '../resources.ts'
import { found, queryOf } from '../rows.ts'
import { owedReply } from '../todos.ts'
import { pick, quarterOf, type Row, timeText, type World } from '../world.ts'

const opinion: Column[] = [
  other('belongNotice', '所属通知', 'referId,manuscript', formOnly),
  text('所属通知', 'manuscript.title', viewOnly),
  text('标题', 'title', required),
  other('noticeType', '信息类别', 'type', required),
  text('撰稿人', 'writer', required),
  text('联系电话', 'telephone', { dataFormat: 'phone' }),
  text('撰稿单位', 'writerOrg'),
  text('审稿人', 'reviewer'),
  editor('正文', 'content', required),
  attachments,
]

const categories = [
  { id: 'news-1', code: '15101', title: '经济类' },
  { id: 'news-2', code: '15102', title: '社会类' },
  { id: 'news-3', code: '15103', title: '教科文卫类' },
]

/** By the topic of a report; all others are economic matters. */
const categoryOf: Record<string, string> = {
  基层治理: '15102',
  共同富裕: '15102',
  青年就业: '15102',
  生物医药产业: '15103',
}

const units = [
  'Drux中央办公厅',
  'Drux中央研究室',
  'Drux中央内刊',
  '省委办公厅',
  '省政府办公厅',
  '省政协',
  '省人大常委会',
].map((unitName, index) => ({ id: `unit-${index + 1}`, unitName, unitMark: 100 - index * 10, unitOrder: index + 1 }))

const instructions = ['请有关部门研究吸纳。', '建议很有价值，请研究提出落实措施。']

/** What the server calls them among the manuscripts. */
const manuscriptType = '16703'

export const opinionReports = records(46, 'opinion', (index, world, head) => {
  const status = grantedIfOld(pick([0, 2, 1, 2, 3], index), head.crTime, world)
  const calls = world.of(manuscriptCalls).filter(each => each.manuscriptType === manuscriptType)
  const text = submission(world, head, { subject: manuscriptType, index })
  const manuscript = callAnsweredBy(text.title, head.crTime, calls)
  return {
    ...text,
    top: 0,
    status,
    publishStatus: status === 2,
    referId: manuscript?.id ?? null,
    manuscript: manuscript ?? null,
    type: categoryOf[topicOf(text.title) ?? ''] ?? '15101',
    writer: head.crUser,
    telephone: head.user.phone,
    unitList: status === 2 ? [{ ...signed(units[index % 3]), ...quarterOf(head.crTime) }] : [],
    instructList: status === 2 ? [{ id: `instruct-${index}`, content: pick(instructions, index) }] : [],
  }
})

const signed = (unit: (typeof units)[number] | undefined) => ({
  unitId: unit?.id,
  unitName: unit?.unitName,
  unitMark: unit?.unitMark,
  unit,
})

/** Opinion reports: what people think, written down by members. */
export const opinions: Family = {
  resources: [
    {
      path: '/admin/scpo/news',
      seed: opinionReports,
      lists: { page: every, 'user/page': (row, member) => authorOf(row) === member.id },
      view: (row, _, world) => ({ ...row, displayDept: unitOf(row, world) ?? row.dept }),
      complete: (report, world) => ({
        ...report,
        manuscript: manuscriptCallOf(report, world),
        ...(report.status !== 0 && adoption(report)),
      }),
    },
  ],
  todos: (member, world) =>
    world
      .of(opinionReports)
      .filter(({ status }) => status === 1 && isStaff(member))
      .map(report => owedReply('社情民意待审核', 'INVITE_MANUSCRIPT_DTL_FLOW', report, { manuscriptType })),
  letters: world =>
    world
      .of(opinionReports)
      .filter(({ status }) => status === 2)
      .map(adoptionLetter),
  routes: opinionRoutes,
  forms: { App_CZYZ_SQMY_BS: opinion },
}

const unitOf = ({ reportDeptId }: Row, world: World) => world.of(depts).find(({ id }) => id === reportDeptId)

/** A report is adopted as soon as a unit has taken it, and waits for that until then. */
function adoption({ unitList, publishTime }: Row) {
  const isAdopted = unitsOf(unitList).length > 0
  return {
    status: isAdopted ? 2 : 1,
    publishStatus: isAdopted,
    publishTime: isAdopted ? (publishTime ?? timeText(new Date())) : null,
  }
}

const unitsOf = (unitList: unknown) => ((unitList ?? []) as Row[]).map(({ unitName }) => unitName)

const adoptionLetter = (report: Row): Letter => ({
  id: `letter-${report.id}`,
  crTime: String(report.publishTime),
  to: [authorOf(report)],
  message: {
    type: 'message',
    tip: '采用',
    title: '您报送的社情民意已被采用',
    content: `<p>${report.title}</p><p>采用单位：${unitsOf(report.unitList).join('、')}</p>`,
    senderName: '参政议政部',
  },
})

function opinionRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/scpo/news/category/select', async () => categories)
  api.get('/admin/scpo/unit/select', async () => units)

  api.get('/admin/sa/organizeFramework/organize/userList', async request => {
    const unit = found(world.of(depts), queryOf(request).id)
    const inside = world.of(depts).flatMap(({ id, parentId }) => (parentId === unit.id ? [id] : []))
    const inUnit = world.of(members).filter(({ deptId }) => [unit.id, ...inside].includes(String(deptId)))
    return inUnit.map(({ id, realname }) => ({ id, username: realname }))
  })

  api.post('/admin/scpo/news/unitSign', async request => {
    const report = request.body as Row // as a whole: what it lacks is gone
    return Object.assign(found(world.of(opinionReports), report.id), report, adoption(report))
  })

  const add = (list: string) => async (request: FastifyRequest) => {
    const note: Row = { ...(request.body as Row), id: world.newId() }
    const report = found(world.of(opinionReports), String(note.newsId))
    report[list] = [...((report[list] ?? []) as Row[]), note]
    return note
  }
  api.post('/admin/scpo/news/instruct', add('instructList'))
  api.post('/admin/scpo/news/suggestion', add('opinionList'))
}
