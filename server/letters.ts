import type { Row, World } from './world.ts'

/** What a member is told, and finds among the messages. */
export interface Letter extends Row {
  crTime: string
  /** The ids of those who get it. */
  to: unknown[]
  message: {
    /** Notices come from the office; messages tell what became of the member's own requests. */
    type: 'notice' | 'message'
    tip: string
    title: string
    content: string
    senderName: unknown
    /** Names the list in which one replies to it. */
    referType?: string
  }
}

/** How a record is announced to those whom it was sent to, as soon as it is out. */
export interface Announcement {
  tip: string
  /** Entries with the `userId` of each. */
  to: (row: Row, world: World) => unknown
  /** Where the record's own text doesn't say enough. */
  text?: (row: Row) => string
  referType?: (row: Row) => string
}

export const announce = (row: Row, { tip, to, text, referType }: Announcement, world: World): Letter => ({
  id: `letter-${row.id}`,
  crTime: String(row.publishTime ?? row.upTime ?? row.crTime),
  to: ((to(row, world) ?? []) as Row[]).map(({ userId }) => userId),
  message: {
    type: 'notice',
    tip,
    title: String(row.title),
    content: text?.(row) ?? String(row.content ?? ''),
    senderName: (row.dept as Row | undefined)?.deptName,
    referType: referType?.(row),
  },
})
