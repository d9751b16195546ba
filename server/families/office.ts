import { choice, date, files, number, period, required, text, textArea, viewOnly } from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { file, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { own } from '../resources.ts'
import { dayFrom, pick } from '../world.ts'

const applicant = [text('经办人', 'operator', required), text('经办人部门', 'dept.deptName', viewOnly)]

const causes = [
  '赴义乌调研小微企业融资情况',
  '接送专家参加民营经济座谈会',
  '基层组织换届考察',
  '全省组织工作会议会务保障',
  '赴结对帮扶村开展义诊活动，途经三个乡镇，并顺路将向村小学捐赠的图书、文具和体育用品一并送达，当日往返',
  '参加省政协专题协商会',
]

/** The three desks of the general office. */
export const office: Family = {
  resources: [
    {
      path: '/admin/vehicle/apply',
      seed: records(48, 'vehicle', (index, world, operator) => ({
        operator,
        causes: pick(causes, index),
        // One draft still lacks its time.
        startTime: index === 16 ? null : `${dayFrom(world, 2 - index)} 08:30:00`,
        endTime: index === 16 ? null : `${dayFrom(world, 2 - index + (index % 3))} 17:30:00`,
        departureAddress: '省委会机关',
        arrivalAddress: pick(['义乌市', '萧山国际机场', '绍兴市委会', '杭州东站'], index),
        passengerNumber: 1 + (index % 7),
        vehicleType: pick(['12101', '12102', '12103'], index),
        carNumber: index % 8 === 2 ? `浙A${10234 + index * 17}` : null,
        remark: index % 3 ? null : '请提前十五分钟到达',
        status: pick([1, 2, 0, 3], Math.floor(index / 2)),
        attachList: index % 6 ? [] : [file('会议通知.pdf')],
      })),
      lists: { page: own },
      flow: { code: 'VEHICLE_APPLY_FLOW', name: '用车申请', aliases: { referObjectType: 'vehicleType' } },
    },
    {
      path: '/admin/meal/apply',
      seed: records(44, 'meal', (index, world, operator) => ({
        operator,
        causes: pick(causes, index + 1),
        dinnerTime: `${dayFrom(world, 1 - index)} ${index % 2 ? '18:00' : '12:00'}`,
        dinnerAddress: '机关食堂二楼',
        dinnerNumber: 4 + (index % 20),
        mealType: pick(['12201', '12202', '12203'], index),
        status: pick([1, 2, 0, 3], Math.floor(index / 2)),
      })),
      lists: { page: own },
      flow: { code: 'MEAL_APPLY_FLOW', name: '用餐申请', aliases: { referObjectType: 'mealType' } },
    },
    {
      path: '/admin/seal/apply',
      seed: records(44, 'seal', (index, _world, operator) => ({
        operator,
        type: pick(['12301', '12302', '12303'], index),
        causes: pick(['调研报告报送用印', '合作协议签署', '介绍信', '表彰决定印发'], index),
        taskAssignee: Math.floor(index / 2) % 4 === 0 ? '周敏' : null,
        status: pick([1, 2, 0, 3], Math.floor(index / 2)),
        attachList: [file('用印文件.docx')],
      })),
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
