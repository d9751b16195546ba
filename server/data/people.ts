import { daysFrom, pick, type Row, type World } from '../world.ts'
import { accounts } from './accounts.ts'

const officeName = '省委会机关'

/** Departments by parent: name, code, and what stands below. The first level hangs below the node "1". */
type Branch = [name: string, code: string, below?: Branch[]]
const tree: Branch[] = [
  [
    officeName,
    'OFFICE',
    [
      ['驻会领导', 'ZHLD'],
      ['办公室', 'BGS'],
      ['组织部', 'orgDept'],
      ['宣传部', 'XCB'],
      ['参政议政部', 'CZYZB'],
      ['社会服务部', 'SHFWB'],
    ],
  ],
  [
    '地市组织',
    'DSZZ',
    [
      [
        '云汀市委会',
        'YT',
        [
          ['鹤洲支部', 'YT01'],
          ['临汀支部', 'YT02'],
          ['高校联合支部', 'YT03'],
        ],
      ],
      [
        '望潮市委会',
        'WC',
        [
          ['潮音支部', 'WC01'],
          ['镇澜支部', 'WC02'],
        ],
      ],
      [
        '青屿市委会',
        'QY',
        [
          ['石矶支部', 'QY01'],
          ['鸥渡支部', 'QY02'],
        ],
      ],
      ['松坞市委会', 'SW', [['霁川支部', 'SW01']]],
      [
        '锦川市委会',
        'JC',
        [
          ['清渡支部', 'JC01'],
          ['集埠支部', 'JC02'],
        ],
      ],
    ],
  ],
  [
    '省直工作委员会',
    'SZGZWYH',
    [
      ['省直第一支部', 'SZ01'],
      ['省直第二支部', 'SZ02'],
      ['省立医院支部', 'SZ03'],
    ],
  ],
  [
    '省委会专门工作机构',
    'ZMGZJG',
    [
      ['经济工作委员会', 'JJ'],
      ['科技工作委员会', 'KJ'],
      ['教育工作委员会', 'JY'],
      ['医药卫生工作委员会', 'YW'],
      ['法制工作委员会', 'FZ'],
      ['妇女工作委员会', 'FN'],
    ],
  ],
  ['企业家联谊会', 'QYJLYH'],
]

interface Dept extends Row {
  deptName: string
  code: string
  parentId: string
  sortOrder: number
}

export const depts = (): Dept[] => flatten(tree, '1')

function flatten(branches: Branch[], parentId: string): Dept[] {
  return branches.flatMap(([deptName, code, below = []], index) => {
    const id = `d-${code}`
    return [{ id, deptName, code, parentId, parentDeptId: parentId, sortOrder: index + 1 }, ...flatten(below, id)]
  })
}

const surnames = '王李张刘陈杨黄赵吴周徐孙马朱胡郭何林罗高郑梁谢宋唐许韩冯邓曹彭曾肖田董袁潘于蒋蔡余杜叶程苏魏吕丁任沈'
const womensNames =
  '雪芬 文娟 静宜 月华 丽君 素秋 秀兰 晚霞 桂英 雨桐 佳怡 海燕 慧敏 春梅 梦洁 雅琴 婉清 若琳 嘉禾 书涵 清越'.split(' ')
const mensNames =
  '长林 润生 立本 兴农 远航 树勋 俊才 松涛 启明 学成 治平 守刚 文博 子涵 思远 晓东 建业 守正 立新 浩然 宇航 国栋 承志 一鸣 景行 明轩'.split(
    ' ',
  )
const jobs = ['10405', '10404', '10405', '10403', '10405', '10405', '10402', '10405', '10401', '10405']

const professions: [unit: string, job: string, major: string][] = [
  ['省第一人民医院', '主任医师', '医药卫生'],
  ['理工大学', '教授', '教育'],
  ['省城市规划设计院', '高级工程师', '科学技术'],
  ['云汀第一律师事务所', '律师', '法律'],
  ['省农业科学院', '研究员', '科学技术'],
  ['云汀第二实验中学', '高级教师', '教育'],
  ['省社会科学院', '副研究员', '经济金融'],
  ['省文化馆', '研究馆员', '文化艺术'],
  ['云汀银行', '高级经济师', '经济金融'],
]

/** Named by city and trade alone: a name of its own would be some real company's. */
const firms: [name: string, scope: string, address: string, people: number, revenue: number][] = [
  ['云汀软件开发有限公司', '软件开发、信息系统集成服务', '揽星大道 588 号', 87, 4800],
  ['云汀食品股份有限公司', '食品生产、预包装食品销售', '云汀经济开发区丰收路 96 号', 860, 62000],
  ['云汀新材料有限公司', '高分子材料研发、生产与销售', '云汀新区研创路 18 号', 312, 27500],
  ['云汀会展服务有限公司', '会展服务、文艺创作、广告设计', '听荷路 525 号', 42, 1600],
]

/** An identity number with its check digit. No province has numbers that begin with 19: they are nobody's. */
function checked(digits: string) {
  const sum = [...digits].reduce((sum, digit, place) => sum + Number(digit) * (2 ** (17 - place) % 11), 0)
  return digits + '10X98765432'[sum % 11]
}

const nameOf = (index: number, isMan: boolean) =>
  pick([...surnames], index * 7 + 3) + pick(isMan ? mensNames : womensNames, index * 5 + Math.floor(index / 47))

/** The members; those with an account of their own come first. */
export function members(world: World): Row[] {
  const homes = world.of(depts).filter(dept => !world.of(depts).some(other => other.parentId === dept.id))
  return Array.from({ length: world.people }, (_, index) => {
    const account = accounts[index]
    const home = homes.find(dept => dept.code === account?.dept)
    return member(world, index, home ?? pick(homes, index * 3 + 6), account)
  })
}

/** Those who have registered and aren't members yet: most wait for the office, a few were refused. */
export function applicants(world: World): Row[] {
  const homes = world.of(depts).filter(dept => dept.parentId !== '1' || dept.code === 'QYJLYH')
  return Array.from({ length: 14 }, (_, index) => {
    const refused = index % 5 === 4
    return {
      ...member(world, world.people + index, pick(homes, index * 11 + 32)),
      registerTime: daysFrom(world, -0.2 - index * 0.7),
      auditState: refused ? 2 : 0,
      auditTime: refused ? daysFrom(world, -0.1) : null,
      auditRemark: refused ? '请先与所在支部联系。' : null,
    }
  })
}

/** Lists name entrepreneurs by their user names: one who logs in with another is listed by his own name all the same. */
export const listed = (member: Row): Row => (member.enterprise ? { ...member, username: member.realname } : member)

/** Whoever has registered, the newest first. */
export const everyone = (world: World): Row[] =>
  [...world.of(applicants), ...world.of(members)].toSorted((one, other) =>
    String(other.registerTime).localeCompare(String(one.registerTime)),
  )

function member(world: World, index: number, dept: Dept, account?: (typeof accounts)[number]): Row {
  const id = `u${index + 1}`
  const phone = `154${String(10000000 + index * 7919).slice(0, 8)}`
  const birthday = `19${60 + (index % 36)}-0${1 + (index % 9)}-1${index % 10}`
  const gender = index % 2
  const registered = 130 + ((index * 3.07) % 1500) // before all that the world's records tell
  const firm = dept.code === 'QYJLYH' ? company(index) : null
  const realname = account?.name ?? nameOf(index, gender === 1)
  const [unitName, job, majors] = firm
    ? [firm.companyName, '总经理', '经济金融']
    : dept.parentId === 'd-OFFICE'
      ? [officeName, '机关干部', '行政管理']
      : pick(professions, index)
  return {
    id,
    // Entrepreneurs log in with their names.
    username: account?.username ?? (firm ? realname : phone),
    realname,
    gender,
    phone,
    email: `${id}@example.com`,
    birthday,
    // The last digit but one is odd for men.
    idCard: checked(`190106${birthday.replaceAll('-', '')}${10 + (index % 90)}${2 + gender}`),
    job,
    unitName,
    qzJob: pick(jobs, index),
    enterprise: firm !== null,
    province: '澄原省',
    city: '云汀市',
    district: '鹤洲区',
    company: firm,
    deptId: dept.id,
    dept: { id: dept.id, deptName: dept.deptName, code: dept.code },
    deptList: [],
    majors,
    enable: index % 41 !== 40,
    black: firm !== null && index % 4 === 3,
    delete: false,
    registerTime: daysFrom(world, -registered),
    auditState: 1,
    auditTime: daysFrom(world, 1 - registered),
    photoId: `photo-${id}`,
    photo: { id: `photo-${id}`, fileName: '头像.png', ext: 'png', filePath: `/static/admin/avatar/${index + 1}.png` },
    userType: '1',
    sortOrder: index + 1,
    organizeName: dept.deptName,
    organizeCode: dept.code,
  }
}

function company(index: number) {
  const [companyName, businessScope, putAddress, insurancePersonNum, yearRatalMoney] = pick(firms, index - 1)
  return {
    id: `c${index}`,
    companyName,
    companyCode: `91190100MA2${10000 + index * 37}XN`,
    province: '澄原省',
    city: '云汀市',
    district: '临汀区',
    putAddress,
    businessScope,
    insurancePersonNum,
    yearRatalMoney,
  }
}

/** A member as other records carry it. */
export function person(world: World, index: number) {
  const { id, username, realname, phone, photo, deptId, dept, organizeName } = pick(world.of(members), index)
  return { id, username, realname, phone, photo, deptId, dept, organizeName }
}

/** Who works in the organisation's office; the account "office" comes first. */
export const officeStaff = (world: World): Row[] => world.of(members).filter(isStaff)
export const isStaff = ({ unitName }: Row) => unitName === officeName

/** What begins the records that the office itself writes. */
export function byOffice(world: World) {
  const user = person(world, 2)
  return { crUser: user.realname, userId: user.id, user, deptId: user.deptId, dept: user.dept }
}

/** The framework: departments, then people. The first member of a branch also works in a committee. */
export function framework(world: World): Row[] {
  const people = world.of(members).map(user => personNode(user, user.deptId as string, ''))
  const second = world
    .of(members)
    .slice(0, 3)
    .map(user => personNode(user, 'd-KJ', '-2'))
  return [...world.of(deptFramework), ...people, ...second]
}

export const deptFramework = (world: World): Row[] =>
  world.of(depts).map(dept => ({
    id: dept.id,
    parentId: dept.parentId,
    referId: dept.id,
    organizeName: dept.deptName,
    organizeCode: dept.code,
    organizeType: dept.parentId === '1' ? 1 : 2,
    sortOrder: dept.sortOrder,
    dept: { id: dept.id, deptName: dept.deptName, code: dept.code },
  }))

const personNode = (user: Row, parentId: string, mark: string): Row => ({
  id: `p-${user.id}${mark}`,
  parentId,
  referId: user.id,
  organizeName: user.realname,
  organizeCode: null,
  organizeType: 6,
  sortOrder: Number(user.sortOrder),
  qzUser: Object.fromEntries(
    ['id', 'realname', 'phone', 'photo', 'deptId', 'qzJob', 'unitName', 'job'].map(key => [key, user[key]]),
  ),
})
