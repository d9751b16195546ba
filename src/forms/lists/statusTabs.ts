import type { FilterDefinition } from '../../ui/lists/filters'
import type { ListTab } from '../../ui/lists/ListPageScaffold'
import { type StatusTable, statusTags } from '../../ui/TagChip'

type Statuses = (string | number)[]

const optionsOf = (table: StatusTable, statuses: Statuses = Object.keys(table)) =>
  statuses.map(status => ({ name: table[status]?.[0] ?? '', value: String(status) }))

/** "全部", and after it the statuses of a table: all that it has, or those that are named. */
export const statusTabs = (table: StatusTable, statuses?: Statuses): ListTab[] => [
  { name: '全部', value: '' },
  ...optionsOf(table, statuses),
]

/** The same choice in a list's filter panel. */
export const statusFilter = (
  label: string,
  name: string,
  table: StatusTable,
  statuses?: Statuses,
): FilterDefinition => ({
  label,
  name,
  dataType: 'radio',
  options: optionsOf(table, statuses),
})

/** The tabs of a list whose cards bear the same words: `<RecordListPage {...byStatus(auditStatuses, [1, 2, 3])} />`. */
export function byStatus(table: StatusTable, statuses?: Statuses) {
  const tagOf = statusTags(table)
  return { tabs: statusTabs(table, statuses), tag: ({ status }: { status: number | null }) => tagOf(status) }
}
