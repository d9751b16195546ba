import type { FastifyInstance, FastifyRequest } from 'fastify'
import { type Approvals, type Flow, serveApprovals } from './approvals.ts'
import { found, matching, pageOf, queryOf } from './rows.ts'
import { memberOf } from './sessions.ts'
import { type Row, timeText, type World } from './world.ts'

/** The records below one address, and what can be done with them. */
export interface Resource {
  path: string
  /** The records of a fresh world. The function also names them: two resources with one seed share their records. */
  seed: (world: World) => Row[]
  /** Lists with rules of their own, by the end of their address: "…page" comes in pages, any other whole. */
  lists?: Record<string, Rule>
  /** Records that are submitted, then approved or refused. */
  flow?: Flow
  /** A second address that records are posted to. */
  alsoSavedAt?: string
  /** The status of a published record, where it has one of its own. */
  publishedStatus?: number
  /** What the office adds to a posted record before it is kept. */
  complete?: (row: Row, world: World) => Row
}

type Rule = (row: Row, member: Row) => boolean

export const every: Rule = () => true
export const own: Rule = (row, member) => row.userId === member.id
export const published: Rule = row => row.publishStatus !== false && row.status !== 0

const usualLists = {
  page: every,
  'all/page': every,
  'auth/page': every,
  'inbox/page': published,
  'web/page': published,
}

export function serveResources(api: FastifyInstance, world: World, resources: Resource[]) {
  const approvals = resources.flatMap(resource => serveResource(api, world, resource) ?? [])
  const newestFirst = (one: Row, other: Row) => String(other.createTime).localeCompare(String(one.createTime))
  api.get('/admin/qz/task/todo/list', async request =>
    approvals.flatMap(each => each.todoItems(request)).sort(newestFirst),
  )
}

function serveResource(api: FastifyInstance, world: World, resource: Resource): Approvals | undefined {
  const { path, flow, seed } = resource
  const rows = () => world.of(seed)
  const approvals = flow && serveApprovals(api, world, { path, rows, flow })

  // "inbox" is the record as whoever received it asks for it.
  for (const address of [path, `${path}/inbox`]) api.get(address, async request => found(rows(), queryOf(request).id))

  const save = async (request: FastifyRequest) => {
    const row = completed(request, world, resource)
    const place = rows().findIndex(each => each.id === row.id)
    if (place < 0) rows().unshift(row)
    else rows()[place] = row
    if (row.status === 1) approvals?.submitted(row)
    return row
  }
  for (const address of [path, resource.alsoSavedAt]) if (address) api.post(address, save)

  api.delete(path, async request => {
    rows().splice(rows().indexOf(found(rows(), queryOf(request).id)), 1)
    return {}
  })

  for (const [name, rule] of Object.entries({ ...usualLists, ...resource.lists })) {
    api.get(`${path}/${name}`, async request => {
      const member = memberOf(request, world)
      const list = rows().filter(row => rule(row, member))
      return name.endsWith('page') ? pageOf(list, queryOf(request)) : matching(list, queryOf(request))
    })
  }

  api.get(`${path}/export/word`, async request => `admin/export/${found(rows(), queryOf(request).id).id}.docx`)

  api.post(`${path}/publish`, async request => {
    const { id, publishStatus } = queryOf(request)
    const row = found(rows(), id)
    const isPublished = isOn(publishStatus)
    const { publishedStatus } = resource
    if (publishedStatus) row.status = isPublished ? publishedStatus : 2
    return Object.assign(row, { publishStatus: isPublished, publishTime: timeText(new Date()) })
  })

  api.post(`${path}/top`, async request => {
    const { id, top } = queryOf(request)
    return Object.assign(found(rows(), id), { top: isOn(top) ? 1 : 0 })
  })

  return approvals
}

const isOn = (flag: string | undefined) => flag === 'true' || flag === '1'

/**
 * A posted record with what the office knows. Submitting asks for an approval, unless the app says how far the record
 * has come: a dispatched car stays approved, a meeting that was called stays called.
 */
function completed(request: FastifyRequest, world: World, { seed, flow, complete = row => row }: Resource): Row {
  const posted = request.body as Row
  const before = world.of(seed).find(row => row.id === posted.id)
  const member = memberOf(request, world)
  const now = timeText(new Date())
  const { commit } = queryOf(request)
  const status = Number(posted.status ?? 0)
  const row = {
    ...posted,
    id: posted.id ?? world.newId(),
    crUser: before?.crUser ?? member.realname,
    crTime: before?.crTime ?? now,
    upTime: now,
    userId: posted.userId ?? member.id,
    user: posted.user ?? member,
    deptId: posted.deptId ?? member.deptId,
    dept: posted.dept ?? member.dept,
  }
  if (commit === undefined) return complete(row, world)
  const submitted = flow ? 1 : 2
  return complete({ ...row, status: status > 1 ? status : commit === 'true' ? submitted : 0 }, world)
}
