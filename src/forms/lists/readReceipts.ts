import { apiPost } from '../../app/requests'
import { ReadReceipt } from '../../records/readReceipts'
import type { RowAction } from '../../ui/lists/rowActions'
import { statusTags } from '../../ui/TagChip'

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

export const readTag = statusTags({ true: ['已查看', 'green'], false: ['待查看', 'red'] })
