import type { FastifyRequest } from 'fastify'
import type { Row } from './world.ts'

type Query = Record<string, string | undefined>

export const queryOf = (request: FastifyRequest) => request.query as Query

/** An answer that explains itself: the app shows its message. */
export class Refusal extends Error {
  statusCode: number

  constructor(statusCode: number, message: string) {
    super(message)
    this.statusCode = statusCode
  }
}

export function found<T extends Row>(rows: T[], id: string | undefined): T {
  const row = rows.find(each => each.id === id)
  if (!row) throw new Refusal(404, '记录不存在或已被删除')
  return row
}

/** One page of the rows that the query asks for, those on top first. */
export function pageOf(rows: Row[], query: Query) {
  const matched = matching(rows, query)
  const sorted = [...matched.filter(isOnTop), ...matched.filter(row => !isOnTop(row))]
  const offset = Number(query.offset) || 0
  return { list: sorted.slice(offset, offset + (Number(query.limit) || 10)), count: String(matched.length) }
}

const isOnTop = (row: Row) => Number(row.top) > 0

const paging = ['limit', 'offset', 'terminal']
const searched = ['title', 'subject', 'realname', 'name', 'awardName', 'username', 'reason', 'causes']

/** The query filters by every key that such rows know; the others are none of their business. */
export function matching<T extends Row>(rows: T[], query: Query): T[] {
  const filters = Object.entries(query).filter(
    ([key, value]) => value && !paging.includes(key) && rows.some(row => row[key] !== undefined),
  )
  return rows.filter(row => filters.every(([key, value = '']) => fits(row, key, value)))
}

function fits(row: Row, key: string, value: string): boolean {
  const text = String(row[key] ?? '')
  if (key === 'startTime') return text >= value
  if (key === 'endTime') return text !== '' && text.slice(0, value.length) <= value
  return searched.includes(key) ? text.includes(value) : text === value
}
