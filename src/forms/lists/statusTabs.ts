import type { ListTab } from '../../ui/lists/ListPageScaffold'
import { type StatusTable, statusTags } from '../../ui/TagChip'

/** "全部", and after it the statuses of a table: all that it has, or those that are named. */
export const statusTabs = (table: StatusTable, statuses: (string | number)[] = Object.keys(table)): ListTab[] => [
  { name: '全部', value: '' },
  ...statuses.map(status => ({ name: table[status]?.[0] ?? '', value: String(status) })),
]

/** The tabs of a list whose cards bear the same words: `<RecordListPage {...byStatus(auditStatuses, [1, 2, 3])} />`. */
export function byStatus(table: StatusTable, statuses?: (string | number)[]) {
  const tagOf = statusTags(table)
  return { tabs: statusTabs(table, statuses), tag: ({ status }: { status: number | null }) => tagOf(status) }
}
