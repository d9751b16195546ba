import { apiPost } from '../../app/requests'
import { ReadReceipt } from '../../records/readReceipts'
import type { RowAction } from '../../ui/lists/rowActions'
import { type StatusTable, statusTags } from '../../ui/TagChip'
import { statusFilter } from './statusTabs'

interface Received {
  id: string | null
  /** The member's own. */
  lookUser: ReadReceipt | null
}

/** Tells the server of each record that the member opens for the first time. */
export const readReceipts = (module: string): Omit<RowAction<Received>, 'label'> => ({
  offered: ({ lookUser }) => lookUser?.look === false,
  send: ({ id }) => apiPost(`${module}/look?id=${id}`, {}, { repeatable: true }),
  change: (_, reply) => ({ lookUser: ReadReceipt.read(reply.json()) }),
})

const readStates: StatusTable = { false: ['待查看', 'red'], true: ['已查看', 'green'] }
export const readTag = statusTags(readStates)
export const readFilter = statusFilter('查看状态', 'look', readStates)
