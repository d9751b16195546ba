import type { FastifyRequest } from 'fastify'
import type { Row } from './world.ts'

export type Query = Record<string, string | undefined>

export const queryOf = (request: FastifyRequest) => request.query as Query

/** A refusal that explains itself: the app shows its message. */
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

export const isOn = (flag: string | undefined) => flag === 'true' || flag === '1'

const paging = ['limit', 'offset', 'terminal']
const searched = [
  'title',
  'subject',
  'realname',
  'name',
  'awardName',
  'username',
  'reason',
  'causes',
  'referName',
  'majors',
]

/** Keys that ask for any of several values, and what a row has of them. */
const choices: Record<string, (row: Row) => unknown[]> = {
  tyList: row => [row.type],
  reportDeptId: row => [row.reportDeptId ?? row.deptId],
  typeIds: row => ((row.types ?? []) as Row[]).map(type => type.typeId),
}

/** The query filters by every key that such rows know; the others are none of their business. "-1" asks for all. */
export function matching<T extends Row>(rows: T[], query: Query): T[] {
  const isKnown = (key: string) => key in choices || rows.some(row => row[key] !== undefined)
  const filters = Object.entries(query).filter(
    ([key, value]) => value && value !== '-1' && !paging.includes(key) && isKnown(key),
  )
  return rows.filter(row => filters.every(([key, value = '']) => fits(row, key, value)))
}

function fits(row: Row, key: string, value: string): boolean {
  const own = row[key]
  const text = String(own ?? '')
  if (choices[key]) return choices[key](row).some(each => value.split(',').includes(String(each)))
  if (key === 'startTime') return text >= value
  if (key === 'endTime') return text !== '' && text.slice(0, value.length) <= value
  if (typeof own === 'boolean') return own === isOn(value)
  return searched.includes(key) ? text.includes(value) : text === value
}
