import { statusTags } from '../../ui/TagChip'

export const orderStatuses: Record<string, string> = { 17502: '待发货', 17503: '待收货', 17510: '已完成' }

/** In the list what the member has to do stands out; on its own page, an order that nobody has sent yet. */
export const listTag = statusTags({ 17502: ['待发货', 'blue'], 17503: ['待收货', 'orange'], 17510: ['已完成', 'gray'] })
export const detailTag = statusTags({
  17502: ['待发货', 'orange'],
  17503: ['待收货', 'blue'],
  17510: ['已完成', 'gray'],
})
