import type { FastifyInstance } from 'fastify'
import { areas } from '../data/areas.ts'
import { deptFramework, depts, framework, members, person } from '../data/people.ts'
import type { Family } from '../family.ts'
import { found, matching, queryOf } from '../rows.ts'
import type { Row, World } from '../world.ts'

export const organisation: Family = { routes: organisationRoutes }

/** The organisation as trees to choose from, and the member groups that people keep for themselves. */
function organisationRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/sa/organizeFramework/list', async request => below(framework(world), queryOf(request).organizeCode))
  api.get('/admin/qz/organize/select4User', async request =>
    below(world.of(deptFramework), queryOf(request).organizeCode),
  )
  for (const list of [
    'admin/sa/organizeFramework/select4User',
    'admin/sa/organizeFramework/select4Dept',
    'api/organizeFramework/select4Dept',
  ])
    api.get(`/${list}`, async () => world.of(deptFramework))
  for (const address of ['/admin/sysArea/list', '/api/sysArea/list']) api.get(address, async () => areas)

  api.get('/admin/qz/user/list', async request => {
    const { deptCode, black, enable } = queryOf(request)
    const deptId = world.of(depts).find(dept => dept.code === deptCode)?.id
    return matching(world.of(members), { deptId, black, enable })
  })

  api.get('/admin/quick/user/group/list', async () => world.of(groups))
  api.post('/admin/quick/user/group', async request => {
    const posted = request.body as Row & { dtlList?: Row[] }
    const id = posted.id ?? world.newId()
    const dtlList = (posted.dtlList ?? []).map(each =>
      groupMember(id, { ...each, id: each.id ?? world.newId() }, world),
    )
    const group = { ...posted, id, dtlList }
    const place = world.of(groups).findIndex(each => each.id === id)
    world.of(groups).splice(place < 0 ? world.of(groups).length : place, place < 0 ? 0 : 1, group)
    return group
  })
  api.delete('/admin/quick/user/group', async request => {
    world.of(groups).splice(world.of(groups).indexOf(found(world.of(groups), queryOf(request).id)), 1)
    return {}
  })
}

/** The nodes from a code on downwards; all of them without a code. */
function below(nodes: Row[], organizeCode: string | undefined): Row[] {
  const top = nodes.find(node => node.organizeCode === organizeCode)
  if (!organizeCode || !top) return organizeCode ? [] : nodes
  const inside = new Set([top.id])
  for (const node of nodes) if (inside.has(node.parentId as string)) inside.add(node.id)
  return nodes.filter(node => inside.has(node.id))
}

const groupMember = (groupId: string, entry: Row, world: World): Row => ({
  ...entry,
  groupId,
  user: entry.user ?? world.of(members).find(member => member.id === entry.userId),
})

const groups = (world: World): Row[] =>
  [
    { title: '主委会成员', people: [0, 1, 2, 5, 8] },
    { title: '参政议政骨干', people: [0, 3, 4, 7, 20, 33, 41] },
    { title: '青年成员联络组', people: [] },
  ].map(({ title, people }, index) => {
    const id = `group-${index + 1}`
    const entries = people.map(each => ({ id: `${id}-${each}`, userId: person(world, each).id }))
    return { id, title, remark: null, dtlList: entries.map(entry => groupMember(id, entry, world)) }
  })
