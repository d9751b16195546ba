import type { FilterDefinition, FilterValues } from '../../ui/lists/filters'
import { pointRanges } from './pointRanges'

const orders: Record<string, { orderBy: string; orderWay: string }> = {
  1: { orderBy: 'exchangePoint', orderWay: 'asc' },
  2: { orderBy: 'exchangePoint', orderWay: 'desc' },
  3: { orderBy: 'publishTime', orderWay: 'asc' },
  4: { orderBy: 'publishTime', orderWay: 'desc' },
}

/** Both orders have one name: a list has one order. */
export const productFilters: FilterDefinition[] = [
  {
    label: '积分范围',
    name: 'pointRange',
    dataType: 'radio',
    options: pointRanges.map(({ name }, place) => ({ name, value: String(place + 1) })),
  },
  { label: '积分排序', name: 'orderBy', dataType: 'radio', options: ways('1', '2') },
  { label: '上架时间排序', name: 'orderBy', dataType: 'radio', options: ways('3', '4') },
]

function ways(up: string, down: string) {
  return [
    { name: '升序', value: up },
    { name: '降序', value: down },
  ]
}

/** What the server is asked for by the choices that the member has made. */
export function askedOf({ pointRange, orderBy }: FilterValues) {
  const { pointStart, pointEnd } = pointRanges[Number(pointRange) - 1] ?? {}
  return { pointStart, pointEnd, ...orders[String(orderBy)] }
}
