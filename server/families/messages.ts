import type { FastifyInstance } from 'fastify'
import type { Letter } from '../letters.ts'
import { found, pageOf, queryOf } from '../rows.ts'
import { memberOf } from '../sessions.ts'
import type { Row, World } from '../world.ts'

/** The ids of the messages that each member has read. */
const readLetters = (world: World) => world.of(noReadLetters)
const noReadLetters = () => new Map<string, Set<string>>()

export function messageRoutes(api: FastifyInstance, world: World, letters: () => Letter[]) {
  function mailbox(member: Row) {
    const received = letters()
      .filter(({ to, crTime }) => to.includes(member.id) && crTime >= String(member.registerTime))
      .sort((one, other) => other.crTime.localeCompare(one.crTime))
    const read = readLetters(world).get(member.id) ?? new Set(longRead(received))
    readLetters(world).set(member.id, read)
    return received.map(({ to: _, ...letter }) => ({ ...letter, status: read.has(letter.id) ? 'read' : 'unread' }))
  }

  api.get('/admin/message/page', async request => {
    const { type = '', limit, offset } = queryOf(request)
    const rows = mailbox(memberOf(request, world)).filter(({ message }) => message.type === type.toLowerCase())
    return pageOf(rows, { limit, offset })
  })

  api.get('/admin/message/list', async request => {
    const { status } = queryOf(request)
    return mailbox(memberOf(request, world)).filter(row => !status || row.status === status)
  })

  api.post('/admin/message/batchUpdateStatus', async request => {
    const member = memberOf(request, world)
    const received = mailbox(member)
    const { ids = [] } = request.body as { ids?: string[] }
    const read = readLetters(world).get(member.id)
    for (const id of ids) read?.add(found(received, id).id)
    return {}
  })
}

/** Whoever looks for the first time finds the newest of each kind unread. */
const longRead = (received: Letter[]) =>
  ['notice', 'message'].flatMap(type =>
    received
      .filter(({ message }) => message.type === type)
      .slice(5)
      .map(({ id }) => id),
  )
