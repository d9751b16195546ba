import { formatDateSlashes } from '../../ui/dates'
import { periodFilter } from '../../ui/lists/filters'
import { MealApply, SealApply, VehicleApply } from './applications'
import { deskPages } from './DeskPages'

// The office's desks, where members apply for a car, a meal or a seal. They work alike; each row says what is special.

export const vehicles = deskPages({
  name: '用车',
  module: '/admin/vehicle/apply',
  formCode: 'App_ZHBG_PCSQ',
  record: VehicleApply,
  types: { dictionary: 'VehicleType', key: 'vehicleType', label: '车型' },
  filters: [periodFilter('用车时间')],
  lines: {
    用车时间: ({ startTime, endTime }) => [startTime, endTime].map(formatDateSlashes).filter(Boolean).join('~') || '-',
    车牌号: ({ carNumber }) => carNumber || '-',
  },
  result: { title: '派车结果', formCode: 'App_ZHBG_PCJG' },
})

export const meals = deskPages({
  name: '用餐',
  module: '/admin/meal/apply',
  formCode: 'App_ZHBG_YCSQ',
  record: MealApply,
  types: { dictionary: 'MealType', key: 'mealType' },
  lines: {
    用餐时间: ({ dinnerTime }) => dinnerTime || '-',
    用餐人数: ({ dinnerNumber }) => `${dinnerNumber ?? 0}人`,
  },
})

export const seals = deskPages({
  name: '用章',
  module: '/admin/seal/apply',
  formCode: 'App_ZHBG_YZSQ',
  record: SealApply,
  types: { dictionary: 'SealType', key: 'type' },
  lines: {
    事由: ({ causes }) => causes || '-',
    当前办理人: ({ taskAssignee }) => taskAssignee || '-',
  },
})
