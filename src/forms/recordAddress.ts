import { encodeQuery } from '../app/query'

interface Module {
  /** The module's path on the server. */
  module: string
  /** What else the server wants to be told when it is asked for one record, or for the approval of one. */
  askedWith?: { record?: Record<string, unknown>; approval?: Record<string, unknown> }
}

export interface RecordAddress extends Module {
  id?: string | null
}

export const recordAddress = ({ module, id, askedWith }: RecordAddress) =>
  `${module}?${encodeQuery({ ...askedWith?.record, id })}`

export interface ApprovalAddress extends Module {
  /** Without its own id the record alone is meant, as whoever sent it in reads it. */
  task: { id?: string; referId: string }
}

export const approvalAddress = ({ module, task, askedWith }: ApprovalAddress) =>
  `${module}/task?${encodeQuery({ taskId: task.id, referId: task.referId, ...askedWith?.approval })}`
