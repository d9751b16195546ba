import { choice, date, files, number, period, required, text, textArea, viewOnly } from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { file, grantedIfOld, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { own } from '../resources.ts'
import { composed, daysAfter, pick, varied, type World } from '../world.ts'

const applicant = [text('经办人', 'operator', required), text('经办人部门', 'dept.deptName', viewOnly)]

const [car, van, bus] = ['12101', '12102', '12103']
const trips: [cause: string, destination: string, vehicleType: string, people: number, days: number][] = [
  ['赴集埠调研{小微企业融资 小商品出口 物流成本 用工需求 电商发展 市场秩序}情况', '集埠市小商品城', van, 6, 0],
  ['接外地专家参加{民营经济 乡村振兴 科技创新 养老服务 职业教育 海洋经济}座谈会', '云汀国际机场', car, 2, 0],
  ['赴松坞考察{基层组织换届人选 成员之家建设 新支部筹建 社会服务基地 后备干部 优秀支部}', '松坞市委会', car, 3, 1],
  ['全省{组织 宣传 社会服务 参政议政 信息 财务}工作会议会务保障', '云汀市人民大会堂', bus, 18, 1],
  [
    '赴结对帮扶村开展{义诊 体检 巡诊 急救培训 视力筛查 健康讲座}活动，途经三个乡镇，并顺路将向村小学捐赠的图书、文具和体育用品一并送达，当日往返',
    '云坪县石坳镇',
    bus,
    16,
    0,
  ],
  ['参加省政协{专题协商会 常委会议 提案办理会 界别座谈会 调研启动会 情况通报会}', '省政协会议中心', car, 3, 0],
  ['送{新成员 骨干成员 支部主委 青年成员 宣传员 信息员}前往培训基地', '松坞市竹坞培训中心', bus, 22, 2],
  ['探望{老成员 住院成员 老领导 离休干部 住院教师 住院老专家}', '省立医院干部病区', van, 5, 0],
]

const [workMeal, reception, conference] = ['12201', '12202', '12203']
const meals: [mealType: string, place: string, people: number, causes: string[], what: string[]][] = [
  [
    workMeal,
    '机关食堂一楼',
    4,
    ['加班起草{}', '连夜汇总{}', '集中校对{}'],
    ['年度工作报告', '集体提案', '换届材料', '调研报告', '预算草案'],
  ],
  [
    reception,
    '机关食堂二楼包间',
    9,
    ['接待{}考察组', '接待{}调研组', '接待{}来访人员'],
    ['邻省省委会', '省图书馆', '望潮市委会', '理工大学', '青屿市委会'],
  ],
  [
    conference,
    '机关食堂二楼',
    32,
    ['{}用餐', '{}报到日用餐', '{}工作人员用餐'],
    ['常委会会议', '新成员培训班', '参政议政专题会', '内部监督季度会', '民营经济座谈会'],
  ],
]

const [official, leader, contract] = ['12301', '12302', '12303']
const seals: [type: string, document: string, causes: string[], what: string[]][] = [
  [
    official,
    '报送材料.docx',
    ['向省政协报送{}', '向省委办公厅报送{}', '向各市委会印发{}'],
    ['集体提案', '调研报告', '年度总结', '推荐名单', '统计报表'],
  ],
  [
    contract,
    '协议文本.docx',
    ['与{}签订共建合作协议', '与{}签订场地租赁合同', '与{}签订保密协议'],
    ['理工大学', '省文化馆', '云汀银行', '省立医院', '云汀会议中心'],
  ],
  [
    leader,
    '名单.docx',
    ['颁发{}荣誉证书', '签发{}表彰通报', '致{}获奖者的贺信'],
    ['参政议政先进个人', '优秀提案', '社会服务', '书画作品展', '合唱比赛'],
  ],
]

const statusOf = (index: number, crTime: string, world: World) =>
  grantedIfOld(pick([1, 2, 0, 3], Math.floor(index / 2)), crTime, world)

/** The three desks of the general office. */
export const office: Family = {
  resources: [
    {
      path: '/admin/vehicle/apply',
      seed: records(48, 'vehicle', (index, world, { crUser: operator, crTime }) => {
        const [cause, arrivalAddress, vehicleType, passengerNumber, days] = pick(trips, index)
        const status = statusOf(index, crTime, world)
        // One draft still lacks its time.
        const hasTime = index !== 16
        return {
          operator,
          causes: varied(cause, Math.floor(index / trips.length)),
          startTime: hasTime ? `${daysAfter(crTime, 2).slice(0, 10)} 08:30:00` : null,
          endTime: hasTime ? `${daysAfter(crTime, 2 + days).slice(0, 10)} 17:30:00` : null,
          departureAddress: '省委会机关',
          arrivalAddress,
          passengerNumber,
          vehicleType,
          carNumber: status === 2 && index % 8 === 2 ? `澄A${10234 + index * 17}` : null,
          remark: index % 3 ? null : '请提前十五分钟到达',
          status,
          attachList: index % 6 ? [] : [file('会议通知.pdf')],
        }
      }),
      lists: { page: own },
      flow: { code: 'VEHICLE_APPLY_FLOW', name: '用车申请', aliases: { referObjectType: 'vehicleType' } },
    },
    {
      path: '/admin/meal/apply',
      seed: records(44, 'meal', (index, world, { crUser: operator, crTime }) => {
        const [mealType, dinnerAddress, fewest, causes, what] = pick(meals, index)
        return {
          operator,
          causes: composed(causes, what, Math.floor(index / meals.length)),
          dinnerTime: `${daysAfter(crTime, 1).slice(0, 10)} ${mealType === reception ? '18:00' : '12:00'}`,
          dinnerAddress,
          dinnerNumber: fewest + ((index * 5) % 9),
          mealType,
          status: statusOf(index, crTime, world),
        }
      }),
      lists: { page: own },
      flow: { code: 'MEAL_APPLY_FLOW', name: '用餐申请', aliases: { referObjectType: 'mealType' } },
    },
    {
      path: '/admin/seal/apply',
      seed: records(44, 'seal', (index, world, { crUser: operator, crTime }) => {
        const [type, document, causes, what] = pick(seals, index)
        const status = statusOf(index, crTime, world)
        return {
          operator,
          type,
          causes: composed(causes, what, Math.floor(index / seals.length)),
          status,
          attachList: [file(document)],
        }
      }),
      lists: { page: own },
      flow: { code: 'SEAL_APPLY_FLOW', name: '用章申请', aliases: { referObjectType: 'type' } },
    },
  ],
  forms: {
    App_ZHBG_PCSQ: [
      ...applicant,
      textArea('事由', 'causes', required),
      period('用车时间', 'startTime,endTime', required),
      choice('车型', 'vehicleType', 'VehicleType', required),
      text('出发地', 'departureAddress', required),
      text('目的地', 'arrivalAddress', required),
      number('乘车人数', 'passengerNumber'),
      textArea('备注', 'remark'),
      attachments,
    ],
    App_ZHBG_PCJG: [text('车牌号', 'carNumber', required), textArea('备注', 'remark')],
    App_ZHBG_YCSQ: [
      ...applicant,
      textArea('事由', 'causes', required),
      date('用餐时间', 'dinnerTime', 'yyyy-MM-dd HH:mm', required),
      choice('用餐类型', 'mealType', 'MealType', required),
      text('用餐地点', 'dinnerAddress'),
      number('用餐人数', 'dinnerNumber', required),
      textArea('备注', 'remark'),
      attachments,
    ],
    App_ZHBG_YZSQ: [
      ...applicant,
      choice('用章类型', 'type', 'SealType', required),
      textArea('事由', 'causes', required),
      files('用印文件', 'attachList', required),
    ],
  },
  dictionaries: {
    VehicleType: '12101 轿车, 12102 商务车, 12103 中巴车',
    MealType: '12201 工作餐, 12202 公务接待, 12203 会议用餐',
    SealType: '12301 单位公章, 12302 领导签名章, 12303 合同专用章',
  },
}
