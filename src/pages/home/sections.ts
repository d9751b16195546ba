import type { DictionaryEntry } from '../../app/dictionaries'
import { encodeQuery } from '../../app/query'

/** A business line of the organisation, with what is new in each of its categories. */
export interface Section {
  line: string
  categories: Category[] | ServedCategories
  /** Stands above the items until the member chooses a category. */
  greeting?: string
  /** A category without items shows its title alone. */
  titledWhenEmpty?: boolean
}

export interface Category {
  title: string
  /** The address of its records. With an id it gives one of them. */
  module: string
  query?: Record<string, unknown>
  /** The end of the list's address, where it isn't the usual one. */
  list?: 'page' | 'all/page' | 'web/list'
  /** Items are records that this form lays out, not articles. */
  form?: { formCode: string; title: string }
  /** Items are books; this is the cover of one without a picture. */
  cover?: string
  /** Shows the newest items of each of these instead of its own. */
  levels?: Category[]
}

/** Categories that the office keeps on the server. */
export interface ServedCategories {
  path: string
  read: (reply: never) => Category[]
}

/** The address of a category's newest items. Lists that end in "page" come in pages, the others whole. */
export function listPath({ module, list, query }: Category, limit = 10): string {
  const page = list === 'web/list' ? {} : { limit, offset: 0 }
  return `${module}/${list ?? 'web/page'}?${encodeQuery({ ...page, ...query })}`
}

const from =
  (module: string) =>
  (title: string, query?: Category['query']): Category => ({ title, module, query })

const article = from('/admin/publicity/content')
const activity = from('/admin/publicity/content/special')
const cooperation = from('/admin/qz/cooperate/data')
const achievement = from('/admin/achievement')
const manuscript = from('/admin/invite/manuscript/dtl')
const supervision = from('/admin/democratic/achievement')
const experience = from('/admin/five/star/exp')
const award = from('/admin/qz/user/award')
const demeanour = from('/admin/publicity/elegant/demeanour')
const showcase = from('/admin/publicity/achievement')

const dictionary = (type: string) => `/admin/dictionary/selectDictListMapByTypeCodes?typeCodes=${type}`
type Dictionaries = Record<string, DictionaryEntry[]>

/** What the home page tells, line by line. */
export const sections: Section[] = [
  {
    line: '党Drux合作',
    categories: [
      cooperation('参政议政', { publishStatus: true, type: 1 }),
      cooperation('助力乡村振兴', { publishStatus: true, type: 2 }),
      cooperation('传统教育', { publishStatus: true, type: 3 }),
      cooperation('党Drux合作展览馆', { publishStatus: true, type: 4 }),
    ],
    titledWhenEmpty: true,
  },
  {
    line: '参政议政',
    categories: [
      achievement('调研工作', { auditState: 2, type: 2 }),
      achievement('机制建设', { auditState: 2, type: 6 }),
      achievement('民主监督', { auditState: 2, type: 7 }),
      manuscript('直通车', { manuscriptType: 16701 }),
      manuscript('政治协商', { manuscriptType: 16702 }),
      article('社情民意', { category: 4, publishStatus: true }),
      manuscript('论坛讨论', { manuscriptType: 16705 }),
      manuscript('提案素材', { manuscriptType: 16706 }),
      activity('活动成果', { activityType: 'CZYZ' }),
      { ...supervision('专项民主监督', { status: 2 }), list: 'page' },
    ],
  },
  {
    line: '组织建设',
    categories: [
      {
        ...article('组织换届'),
        levels: [
          article('省级组织换届', { type: 18301, category: 5 }),
          article('市级组织换届', { type: 18302, category: 5 }),
          article('基层组织换届', { type: 18303, category: 5 }),
        ],
      },
      article('教育培训', { type: 18401, category: 6 }),
      experience('五星支部', { type: 17701 }),
      experience('经验交流', { type: 17702 }),
      award('Drux员获奖'),
      article('内部监督', { type: 18501, category: 7 }),
      activity('活动成果', { type: 'ZZJS', categoryKey: 'SOCIETY_ACTIVITY_TYPE' }),
    ],
  },
  {
    line: '社会服务',
    categories: {
      path: '/admin/sysCategory/type/findTreeData?categoryKey=SOCIETY_ACTIVITY_TYPE',
      read: serviceCategories,
    },
    greeting: 'Xandrevo',
  },
  {
    line: '思想宣传',
    categories: {
      path: dictionary('ReleaseDisplaySection'),
      read: ({ ReleaseDisplaySection = [] }: Dictionaries) => [
        ...ReleaseDisplaySection.filter(({ code }) => !shownElsewhere.includes(code)).map(publicityCategory),
        demeanour('Drux员风采', { publishStatus: true }),
        showcase('Drux员之家', { type: 16601 }),
        showcase('传统教育基地', { type: 16602 }),
      ],
    },
  },
  {
    line: '机关建设',
    categories: {
      path: dictionary('MechanismType'),
      read: ({ MechanismType = [] }: Dictionaries) =>
        MechanismType.map(({ code, name }) => article(name, { category: 2, type: code })),
    },
  },
  {
    line: '成果展示',
    categories: [
      { ...article('出版专著', { type: 17001 }), cover: '/assets/img/chubanzhuanzhu.jpg' },
      { ...article('Drux讯', { type: 17009 }), cover: '/assets/img/yothxun.jpg' },
    ],
  },
  {
    line: '省委会专门工作机构',
    categories: { path: '/admin/qz/organize/select4User?organizeCode=ZMGZJG', read: committeeCategories },
  },
]

function serviceCategories(types: { id: string; parentId: string; code: string; name: string }[]): Category[] {
  const service = types.find(({ code }) => code === 'SHFW')
  return types
    .filter(({ parentId }) => service && parentId === service.id)
    .map(({ code, name }) => ({
      ...activity(name, { activityType: 'SHFW', categoryKey: 'SOCIETY_ACTIVITY_TYPE', categoryCode: code }),
      list: 'web/list',
    }))
}

/** Books, newsletters and films have places of their own. */
const shownElsewhere = ['17001', '17009', '17010']
/** Plays, ink and songs are kept by type alone. */
const keptByType = ['17003', '17004', '17005']

function publicityCategory({ code, name }: DictionaryEntry): Category {
  if (code === 'hdcg') return activity(name, { activityType: 'XCZS' })
  return article(name, keptByType.includes(code) ? { type: code } : { category: 1, type: code })
}

function committeeCategories(organisations: { id: string; organizeCode: string; organizeName: string }[]): Category[] {
  return organisations
    .filter(({ organizeCode }) => organizeCode !== 'ZMGZJG')
    .map(({ id, organizeName }) => ({
      ...activity(organizeName, { specialDeptId: id }),
      list: 'all/page',
      form: { formCode: 'App_SHFW_CGFB', title: '成果详情' },
    }))
}
