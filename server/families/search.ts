import type { FastifyInstance } from 'fastify'
import type { Family } from '../family.ts'
import { published } from '../resources.ts'
import { matching, pageOf, queryOf } from '../rows.ts'
import type { Row, World } from '../world.ts'

/** Whose published records the home page shows, and its search finds. */
const atHome = [
  '/admin/achievement',
  '/admin/democratic/achievement',
  '/admin/five/star/exp',
  '/admin/invite/manuscript/dtl',
  '/admin/publicity/achievement',
  '/admin/publicity/content',
  '/admin/publicity/content/special',
  '/admin/publicity/elegant/demeanour',
  '/admin/qz/cooperate/data',
  '/admin/qz/user/award',
]

export function searchRoutes(api: FastifyInstance, world: World, families: Family[]) {
  const shown = families.flatMap(({ resources = [] }) => resources).filter(({ path }) => atHome.includes(path))

  api.get('/admin/search', async request => {
    const { keyword, limit, offset } = queryOf(request)
    const hits = shown
      .flatMap(({ seed }) => world.of(seed))
      .filter(row => published(row, row, {}))
      .map(hitOf)
      .sort((one, other) => String(other.publishTime).localeCompare(String(one.publishTime)))
    return pageOf(matching(hits, { title: keyword }), { limit, offset })
  })
}

const hitOf = (row: Row): Row => ({
  ...row,
  title: row.title ?? row.awardName,
  deptName: (row.dept as Row).deptName,
  publishTime: row.publishTime ?? row.crTime,
  top: 0, // only on its own list
})
