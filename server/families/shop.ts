import type { FastifyInstance } from 'fastify'
import type { Family } from '../family.ts'
import { queryOf } from '../rows.ts'
import { accountOf } from '../sessions.ts'
import type { World } from '../world.ts'

export const shop: Family = { routes: pointRoutes }

function pointRoutes(api: FastifyInstance, world: World) {
  api.post('/admin/shop/point/claim', async request => {
    const account = accountOf(request, world)
    const claims = world.of(noClaims)
    const claim = `${account?.username} ${queryOf(request).referId}`
    if (account && !claims.has(claim)) account.point += 2
    claims.add(claim)
    return {}
  })
}

const noClaims = () => new Set<string>()
