import type { UnitSign } from '../../records/manuscripts'
import { writeDateTime } from '../../ui/dates'
import type { Option } from '../../ui/fields/options'

/** The last three years, this quarter first. */
export function quarterOptions(today = new Date()): Option[] {
  const current = today.getFullYear() * 4 + Math.floor(today.getMonth() / 3)
  return Array.from({ length: 12 }, (_, index) => {
    const [year, quarter] = [Math.floor((current - index) / 4), ((current - index) % 4) + 1]
    return { name: `${year}年第${quarter}季度`, value: `${year},${quarter}` }
  })
}

/** Nothing for a mark without a quarter. */
export const quarterValue = ({ year, quarter }: Pick<UnitSign, 'year' | 'quarter'>) =>
  year ? `${year},${quarter}` : null

/** What a mark keeps of its quarter. */
export function quarterOf(value: string): Pick<UnitSign, 'year' | 'quarter' | 'startDate' | 'endDate'> {
  const [year = 0, quarter = 1] = value.split(',').map(Number)
  const dayText = (month: number, day: number) => writeDateTime(new Date(year, month, day), 'yyyy-MM-dd')
  return { year, quarter, startDate: dayText(quarter * 3 - 3, 1), endDate: dayText(quarter * 3, 0) }
}
