import type { Row } from './world.ts'

/** A reply that a member still owes, as the to-do list shows it. `code` names the list in which it is given. */
export const owedReply = (name: string, code: string, row: Row, data: object = {}): Row => ({
  id: `todo-${row.id}`,
  referId: row.id,
  createTime: row.publishTime ?? row.upTime,
  name,
  workflowDefId: `${code}:1:5`,
  category: 'SP',
  data: { referName: row.title, ...data },
})
