import { SysUser } from './members'
import { bool, header, integer, type RecordOf, record, text } from './record'

/** Tells of one reader whether a record was opened, and when. */
export const ReadReceipt = record({
  ...header,
  referId: text,
  userId: text,
  user: () => SysUser,
  look: bool,
  lookTime: text,
  type: integer,
})
export type ReadReceipt = RecordOf<typeof ReadReceipt>
