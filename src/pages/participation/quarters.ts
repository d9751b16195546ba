import type { UnitSign } from '../../records/manuscripts'
import { writeDateTime } from '../../ui/dates'
import type { Option } from '../../ui/fields/options'

/** The last three years, this quarter first. An earlier one that was chosen then is offered, too. */
export function quarterOptions(chosen?: string | null, today = new Date()): Option[] {
  const current = today.getFullYear() * 4 + Math.floor(today.getMonth() / 3)
  const latest = Array.from({ length: 12 }, (_, index) => current - index)
  const values = latest.map(quarters => `${Math.floor(quarters / 4)},${(quarters % 4) + 1}`)
  return [...new Set([...values, ...(chosen ? [chosen] : [])])].map(value => {
    const [year, quarter] = value.split(',')
    return { name: `${year}年第${quarter}季度`, value }
  })
}

/** Nothing for a mark without a quarter. */
export const quarterValue = ({ year, quarter }: Pick<UnitSign, 'year' | 'quarter'>) =>
  year && quarter ? `${year},${quarter}` : null

/** What a mark keeps of its quarter. */
export function quarterOf(value: string): Pick<UnitSign, 'year' | 'quarter' | 'startDate' | 'endDate'> {
  const [year = 0, quarter = 1] = value.split(',').map(Number)
  const dayText = (month: number, day: number) => writeDateTime(new Date(year, month, day), 'yyyy-MM-dd')
  return { year, quarter, startDate: dayText(quarter * 3 - 3, 1), endDate: dayText(quarter * 3, 0) }
}
