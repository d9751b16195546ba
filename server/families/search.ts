import type { FastifyInstance } from 'fastify'
import type { Family } from '../family.ts'
import { matching, pageOf, queryOf } from '../rows.ts'
import type { Row, World } from '../world.ts'
import { awards } from './awards.ts'
import { special } from './committees.ts'
import { publicityContent } from './publicity.ts'

export const search: Family = { routes: searchRoutes }

/** The search of the home page looks at everything that was published. */
function searchRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/search', async request => {
    const { keyword, limit, offset } = queryOf(request)
    const all = [publicityContent, special, awards]
      .flatMap(seed => world.of(seed))
      .filter(row => row.publishStatus === true)
    const hits = all.map(
      (row): Row => ({ ...row, title: row.title ?? row.awardName, deptName: (row.dept as Row).deptName }),
    )
    return pageOf(matching(hits, { title: keyword }), { limit, offset })
  })
}
