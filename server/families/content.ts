import type { FastifyInstance } from 'fastify'
import type { Flow } from '../approvals.ts'
import { type Field, submission } from '../data/articles.ts'
import { categories } from '../data/categories.ts'
import { depts } from '../data/people.ts'
import { file, records } from '../data/records.ts'
import { every, own, published, type Resource } from '../resources.ts'
import { matching, pageOf, queryOf } from '../rows.ts'
import { dayFrom, daysFrom, pick, type Row, type World } from '../world.ts'

type Special = Record<string, unknown>

/**
 * As many articles for every kind that is named; each kind is what its records say about themselves. The kinds may
 * belong to different fields.
 */
const articles = (prefix: string, field: Field | Field[], kinds: Special[], each = 20) =>
  records(kinds.length * each, prefix, (index, world) => {
    const kind = pick(kinds, index)
    const number = Math.floor(index / kinds.length)
    const ownField = fieldOfCategory[String(kind.category)] ?? pick([field].flat(), index)
    return { ...submission(world, ownField, number, index % kinds.length), ...printed(world, kind, number), ...kind }
  })

/** Books and newsletters have titles and upright covers; every third comes without one. */
function printed(world: World, { type }: Special, number: number) {
  const titles: Record<string, string> = {
    17001: `《${pick(books, number)}》`,
    17009: `Drux讯 ${world.now.getFullYear()}年第${20 - (number % 20)}期`,
  }
  const title = titles[String(type)]
  return title && { title, thumb: number % 3 ? file(`${number}.png`, 'cover') : null }
}

const books = [
  '参政议政成果选编',
  '基层组织工作手册',
  '墨韵书香书画作品集',
  '理论研究文集',
  '调研报告汇编',
  '奋斗者的故事',
]

const fieldOfCategory: Record<string, Field> = {
  4: 'politics',
  5: 'organisation',
  6: 'organisation',
  7: 'organisation',
}

const ofType = (...codes: string[]) => codes.map(type => ({ type }))
const section = (category: string, ...codes: string[]) => codes.map(type => ({ category, type }))

const publicity = articles('content', 'publicity', [
  ...section('1', '17001', '17003', '17004', '17005', '17006', '17007', '17008', '17009', '17010'),
  ...section('2', '17101', '17102', '17103', '17104'),
  { category: '4', type: '16703' },
  ...section('5', '18301', '18302', '18303'),
  { category: '6', type: '18401' },
  { category: '7', type: '18501' },
])

const committees = (world: World) => world.of(depts).filter(dept => dept.parentId === 'd-ZMGZJG')
const shareOfWork = ['CZYZ', 'SHFW', 'XCZS', 'ZZJS']
const fieldsOfWork: Field[] = ['politics', 'service', 'publicity', 'organisation']

/** Results of activities: by line of work, by type of activity, and by committee. */
const special = records(96, 'special', (index, world) => {
  const activityType = pick(shareOfWork, index)
  const committee = pick(committees(world), Math.floor(index / 4))
  const kinds = (categories.SOCIETY_ACTIVITY_TYPE ?? []).filter(type => type.parentId === `type-${activityType}`)
  const kind = kinds.length > 0 ? pick(kinds, Math.floor(index / 4)) : undefined
  return {
    ...submission(world, pick(fieldsOfWork, index), Math.floor(index / 4), 4 + (index % 4)),
    activityType,
    type: activityType,
    categoryCode: kind?.code ?? activityType,
    types: kind ? [{ id: `${index}`, typeId: kind.id, typeCode: kind.code, typeName: kind.name }] : [],
    specialDeptId: committee.id,
    specialDept: { id: committee.id, deptName: committee.deptName, code: committee.code },
  }
})

const awards = records(36, 'award', (index, world) => ({
  ...submission(world, 'organisation', index),
  title: null,
  content: null,
  awardUserName: '林晓雯',
  awardName: pick(
    ['全省参政议政先进个人', '社会服务工作先进个人', '优秀调研成果一等奖', '科学技术进步奖二等奖'],
    index,
  ),
  awardLevel: 1 + (index % 4),
  awardUnit: pick(['省委会', '省人民政府', '市人民政府'], index),
  awardYear: world.now.getFullYear() - (index % 4),
  awardTime: dayFrom(world, -index * 20),
  awardNewsletter: '<p>在本职岗位和组织工作中成绩突出，受到表彰。</p>',
  certificate: file('8.png', 'picture'),
}))

const activities = records(48, 'activity', (index, world) => ({
  ...submission(world, 'service', index),
  activityType: pick(shareOfWork, index),
  startTime: daysFrom(world, 6 - index),
  endTime: daysFrom(world, 6.2 - index),
  address: pick(['文化礼堂', '社区服务中心', '理工大学体育馆'], index),
  userCount: 20 + index,
}))

const publicityFlows: Record<string, string> = {
  5: 'ORGANIZE_GENERAL_ELECTION_FLOW',
  6: 'EDUCATION_TRAIN_FLOW',
  7: 'INTERNAL_SUPERVISION_FLOW',
  17007: 'PUBLICITY_CONTENT_THEORY_FLOW',
  17008: 'PUBLICITY_CONTENT_THEMETEACH_FLOW',
}
const publicityFlow = ({ category, type }: Row) =>
  publicityFlows[String(type)] ?? publicityFlows[String(category)] ?? 'PUBLICITY_CONTENT_FLOW'

const partnerFlows: Record<string, string> = {
  1: 'COOPERATE_PART_IN_POLITICS_FLOW',
  2: 'COOPERATE_VILLAGE_FLOW',
  3: 'COOPERATE_EDUCATION_FLOW',
  4: 'COOPERATE_EXHIBITION_HALL_FLOW',
  5: 'COOPERATE_PROJECT_FLOW',
}

const flow = (code: Flow['code'], name: string) => ({ flow: { code, name } })

export const content: Resource[] = [
  { path: '/admin/publicity/content', seed: publicity, ...flow(publicityFlow, '宣传内容') },
  {
    path: '/admin/publicity/content/special',
    seed: special,
    // The home page reads this list whole.
    lists: { 'web/list': published },
    ...flow('SPECIAL_CONTENT_FLOW', '活动成果'),
  },
  {
    path: '/admin/publicity/elegant/demeanour',
    seed: articles('demeanour', 'publicity', [{}], 26),
    ...flow('PUBLICITY_MIEN_FLOW', 'Drux员风采'),
  },
  {
    path: '/admin/publicity/achievement',
    seed: articles('showcase', 'publicity', ofType('16601', '16602'), 18),
    ...flow('PUBLICITY_ACHIEVEMENT_FLOW', '宣传成果'),
  },
  {
    path: '/admin/publicity/education/base',
    seed: articles('base', 'publicity', [{}], 24),
    ...flow('PUBLICITY_EDUCATION_CREATE_FLOW', '传统教育基地'),
  },
  {
    path: '/admin/publicity/member/home',
    seed: articles('home', 'organisation', [{}], 24),
    ...flow('PUBLICITY_CREATE_FLOW', 'Drux员之家'),
  },
  {
    path: '/admin/achievement',
    seed: articles(
      'achievement',
      'politics',
      ofType('2', '6', '7').map(kind => ({ ...kind, auditState: 2 })),
    ),
    ...flow('POLITICS_ACHIEVEMENT_FLOW', '参政议政成果'),
  },
  { path: '/admin/democratic/achievement', seed: articles('supervision', 'politics', [{}], 24) },
  {
    path: '/admin/qz/cooperate/data',
    seed: articles(
      'cooperation',
      ['politics', 'service', 'publicity', 'organisation', 'service'],
      ofType('1', '2', '3', '4', '5'),
    ),
    lists: { 'audited/page': every },
    ...flow(({ type }) => partnerFlows[String(type)] ?? '', '合作信息'),
  },
  {
    path: '/admin/five/star/exp',
    seed: articles('fiveStar', 'organisation', ofType('17701', '17702'), 15),
    publishedStatus: 5,
    ...flow('FIVE_STAR_EXP_FLOW', '五星支部'),
  },
  { path: '/admin/qz/user/award', seed: awards, lists: { page: own }, ...flow('MEMBERS_AWARD_FLOW', '获奖信息') },
  { path: '/admin/special/activity', seed: activities, ...flow('SPECIAL_ACTIVITY_FLOW', '活动申请') },
  {
    path: '/admin/entre/assoc/content',
    seed: articles('association', 'service', [{}], 24),
    ...flow('ENTERPRISER_INFO_FLOW', '联谊会信息'),
  },
]

/** The search of the home page looks at everything that was published. */
export function searchRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/search', async request => {
    const { keyword, limit, offset } = queryOf(request)
    const all = [publicity, special, awards].flatMap(seed => world.of(seed)).filter(row => row.publishStatus === true)
    const hits = all.map(
      (row): Row => ({ ...row, title: row.title ?? row.awardName, deptName: (row.dept as Row).deptName }),
    )
    return pageOf(matching(hits, { title: keyword }), { limit, offset })
  })
}
