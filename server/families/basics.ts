import type { FastifyInstance } from 'fastify'
import { fullApprovalFields } from '../data/approvalFields.ts'
import { categories } from '../data/categories.ts'
import { dictionaries } from '../data/dictionaries.ts'
import { forms } from '../data/forms.ts'
import { menu } from '../data/menu.ts'
import { person } from '../data/people.ts'
import { file, records } from '../data/records.ts'
import type { Resource } from '../resources.ts'
import { queryOf, Refusal } from '../rows.ts'
import { dayFrom, daysFrom, type Row, type World } from '../world.ts'

const operations = ['add', 'update', 'delete', 'publish', 'result', 'search', 'save', 'top', 'audit', 'reply']

/** What every screen asks for: code tables, columns, permissions, the menu, the newest version of the app. */
export function basicRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/dictionary/selectDictListMapByTypeCodes', async request => {
    const types = (queryOf(request).typeCodes ?? '').split(',').filter(Boolean)
    return Object.fromEntries(types.map(type => [type, dictionaries[type] ?? []]))
  })

  api.get('/admin/sysCategory/type/findTreeData', async request => categories[queryOf(request).categoryKey ?? ''] ?? [])

  api.get('/admin/columnDefine/custom', async request => {
    const { tableCode = '' } = queryOf(request)
    const fields = forms[tableCode]
    if (!fields) throw new Refusal(404, `没有这个表单：${tableCode}`)
    return [{ id: tableCode, tableCode, fields }]
  })

  api.get('/admin/sysPermission/operations', async () => operations)
  api.get('/admin/sysMenu/list', async () => menu(world.origin))
  api.get('/admin/app/version/latest', async () => world.of(currentVersion))

  api.get('/admin/scpo/news/category/select', async () => [
    { id: 'news-1', code: '15101', title: '经济类' },
    { id: 'news-2', code: '15102', title: '社会类' },
    { id: 'news-3', code: '15103', title: '教科文卫类' },
  ])

  const documents = ['关于表彰先进基层组织的决定', '关于印发年度工作要点的通知', '关于增补委员的批复']
  api.get('/admin/qz/document/send/select', async () =>
    documents.map((subject, index) => ({ id: `document-${index + 1}`, subject })),
  )

  const nodes = [
    { id: 'leader', name: '分管领导审批' },
    { id: 'chairman', name: '主委审批' },
    { id: 'EndEvent', name: '办结' },
  ]
  for (const family of ['qz/document/send', 'notice']) api.get(`/admin/${family}/task/node/list`, async () => nodes)
}

/** Nothing newer than what is installed, until a test offers an update. */
export const currentVersion = (): Row => ({ id: 'version-1', name: '正式版', title: '版本更新', version: '1.0.0' })

export const newerVersion = (origin: string): Row => ({
  ...currentVersion(),
  id: 'version-2',
  content: '1. 待办事项打开更快\n2. 会议签到更稳定\n3. 修复若干问题',
  url: `${origin}/static/app/drux-2.0.0.apk`,
  fileName: 'drux-2.0.0.apk',
  version: '2.0.0',
  must: false,
  withoutLength: false,
})

/** People, departments and other records, as forms store them. */
function chosen(world: World) {
  const lin = person(world, 0)
  const chen = person(world, 1)
  const people = [lin, person(world, 2)].map(({ id, realname }) => ({ userId: id, username: realname }))
  const membership = { deptId: lin.deptId, deptName: (lin.dept as Row).deptName, dept: lin.dept }
  return {
    people,
    notified: people,
    members: [{ userId: chen.id, user: chen }],
    orgs: [membership],
    deptList: [{ ...membership, qzJob: '10403' }],
    documentId: 'document-1',
    document: { id: 'document-1', subject: '关于表彰先进基层组织的决定' },
    activityType: 'SHFW',
    types: [{ id: 'type-1', typeId: 'type-SHFW02', typeCode: 'SHFW02', typeName: '捐资助学' }],
    meetingId: 'meeting-1',
    meeting: { id: 'meeting-1', title: '全省组织工作会议' },
    newsType: '15102',
  }
}

/** Records of the form that has a field of every kind. */
export const everyKind: Resource = {
  path: '/admin/everyKind',
  seed: records(26, 'every', (index, world) => ({
    title: `综合登记 ${index + 1}`,
    phone: '13900001234',
    remark: '用于核对每一种字段的录入与显示。',
    count: 12 + index,
    content:
      '<p>正文含有<b>粗体</b>、<a href="https://example.com">链接</a>和图片。</p><p><img src="/static/admin/picture/4.png"></p>',
    website: 'https://example.com',
    day: dayFrom(world, -index),
    moment: daysFrom(world, -index).slice(0, 16),
    clock: '09:05',
    year: String(world.now.getFullYear()),
    startDay: dayFrom(world, -index),
    endDay: dayFrom(world, 3 - index),
    startTime: daysFrom(world, -index),
    endTime: daysFrom(world, 0.2 - index),
    open: '1',
    category: 'b',
    leaveType: '10503',
    smsNotice: true,
    cover: file('3.png', 'picture'),
    attachList: [file('活动方案.docx'), file('签到表.pdf'), file('签到表.pdf', 'archive')],
    video: file('活动花絮.mp4'),
    ...chosen(world),
    province: '浙江省',
    city: '杭州市',
    district: '西湖区',
    address: '文三路 90 号',
    status: index % 5,
  })),
  flow: { code: 'EVERY_KIND_FLOW', name: '综合登记', fields: fullApprovalFields },
}
