import { daysFrom, pick, type Row, type World } from '../world.ts'
import { accounts } from './accounts.ts'

/** Departments by parent: name, code, and what stands below. The first level hangs below the node "1". */
type Branch = [name: string, code: string, below?: Branch[]]
const tree: Branch[] = [
  [
    '省委会机关',
    'OFFICE',
    [
      ['驻会领导', 'ZHLD'],
      ['办公室', 'BGS'],
      ['组织部', 'ZZB'],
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
        '杭州市委会',
        'HZ',
        [
          ['西湖支部', 'HZ01'],
          ['滨江支部', 'HZ02'],
          ['高校联合支部', 'HZ03'],
        ],
      ],
      [
        '宁波市委会',
        'NB',
        [
          ['海曙支部', 'NB01'],
          ['镇海支部', 'NB02'],
        ],
      ],
      [
        '温州市委会',
        'WZ',
        [
          ['鹿城支部', 'WZ01'],
          ['瓯海支部', 'WZ02'],
        ],
      ],
      ['绍兴市委会', 'SX', [['越城支部', 'SX01']]],
      [
        '金华市委会',
        'JH',
        [
          ['婺城支部', 'JH01'],
          ['义乌支部', 'JH02'],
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

export interface Dept extends Row {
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
const givenNames = (
  '伟 芳 娜 敏 静 丽 强 磊 军 洋 勇 艳 杰 涛 明 超 秀兰 霞 平 刚 桂英 文博 雨桐 子涵 思远 晓东 佳怡 建国 海燕 志强 ' +
  '慧敏 立新 春梅 浩然 梦洁 宇航 雅琴 国栋 婉清 承志 若琳 一鸣 景行 嘉禾 书涵 明轩 清越'
).split(' ')
const jobs = ['10401', '10402', '10403', '10404', '10405']
const units = [
  '省第一人民医院',
  '理工大学',
  '城市规划设计院',
  '东海律师事务所',
  '省农业科学院',
  '实验中学',
  '云帆科技有限公司',
]
const majors = ['经济金融', '教育', '医药卫生', '法律', '科学技术', '文化艺术']

const nameOf = (index: number) =>
  pick([...surnames], index * 7 + 3) + pick(givenNames, index * 5 + Math.floor(index / 47))

/** The members; those with an account of their own come first. */
export function members(world: World): Row[] {
  const homes = world.of(depts).filter(dept => !world.of(depts).some(other => other.parentId === dept.id))
  const officeHome = homes.find(dept => dept.code === 'BGS')
  const companyHome = homes.find(dept => dept.code === 'QYJLYH')
  return Array.from({ length: world.people }, (_, index) => {
    const account = accounts[index]
    const home = account?.username === 'office' ? officeHome : account?.username === 'company' ? companyHome : undefined
    return member(world, index, home ?? pick(homes, index * 3 + 6), account)
  })
}

function member(world: World, index: number, dept: Dept, account?: (typeof accounts)[number]): Row {
  const id = `u${index + 1}`
  const phone = `139${String(10000000 + index * 7919).slice(0, 8)}`
  const birthday = `19${60 + (index % 40)}-0${1 + (index % 9)}-1${index % 10}`
  const qzJob = pick(jobs, index)
  return {
    id,
    username: account?.username ?? phone,
    realname: account?.name ?? nameOf(index),
    gender: index % 2,
    phone,
    email: `${id}@example.com`,
    birthday,
    idCard: `330106${birthday.replaceAll('-', '')}${1000 + (index % 9000)}`,
    job: pick(['主任医师', '教授', '工程师', '律师', '研究员', '教师', '总经理'], index),
    unitName: pick(units, index),
    qzJob,
    enterprise: dept.code === 'QYJLYH',
    province: '浙江省',
    city: '杭州市',
    district: '西湖区',
    company: dept.code === 'QYJLYH' ? company(index) : null,
    deptId: dept.id,
    dept: { id: dept.id, deptName: dept.deptName, code: dept.code },
    deptList: [],
    majors: pick(majors, index),
    enable: true,
    black: false,
    delete: false,
    registerTime: daysFrom(world, -30 - index * 3),
    auditState: 1,
    auditTime: daysFrom(world, -29 - index * 3),
    photoId: `photo-${id}`,
    photo: { id: `photo-${id}`, fileName: '头像.png', ext: 'png', filePath: `/static/admin/avatar/${index + 1}.png` },
    userType: '1',
    sortOrder: index + 1,
    organizeName: dept.deptName,
    organizeCode: dept.code,
  }
}

const company = (index: number) => ({
  id: `c${index}`,
  companyName: pick(['云帆科技有限公司', '江南食品股份有限公司', '启明新材料有限公司', '远山文化传播有限公司'], index),
  companyCode: `91330100MA2${String(10000 + index * 37)}`,
  province: '浙江省',
  city: '杭州市',
  district: '滨江区',
  putAddress: '江南大道 588 号',
  businessScope: '软件开发、技术服务、货物进出口',
  insurancePersonNum: 86 + index,
  yearRatalMoney: 1200 + index * 10,
})

/** A member as other records carry it. */
export function person(world: World, index: number) {
  const { id, username, realname, phone, photo, deptId, dept, organizeName } = pick(world.of(members), index)
  return { id, username, realname, phone, photo, deptId, dept, organizeName }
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
  qzUser: { id: user.id, realname: user.realname, phone: user.phone, photo: user.photo },
})
