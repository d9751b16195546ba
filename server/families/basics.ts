import type { FastifyInstance } from 'fastify'
import { menu } from '../data/menu.ts'
import { currentVersion } from '../data/version.ts'
import { type Family, gathered } from '../family.ts'
import { queryOf, Refusal } from '../rows.ts'
import { isOffice } from '../sessions.ts'
import type { World } from '../world.ts'

const operations = ['add', 'update', 'delete', 'publish', 'result', 'search', 'save', 'top', 'audit', 'reply']

/** What every screen asks for: code tables, columns, permissions, the menu, the newest version of the app. */
export function basicRoutes(api: FastifyInstance, world: World, families: Family[]) {
  const dictionaries = gathered(families, 'dictionaries')
  const categories = gathered(families, 'categories')
  const forms = gathered(families, 'forms')

  api.get('/admin/dictionary/selectDictListMapByTypeCodes', async request => {
    const types = (queryOf(request).typeCodes ?? '').split(',').filter(Boolean)
    return Object.fromEntries(types.map(type => [type, entriesOf(dictionaries[type])]))
  })

  api.get('/admin/sysCategory/type/findTreeData', async request => categories[queryOf(request).categoryKey ?? ''] ?? [])

  api.get('/admin/columnDefine/custom', async request => {
    const { tableCode = '' } = queryOf(request)
    const fields = forms[tableCode]
    if (!fields) throw new Refusal(404, `没有这个表单：${tableCode}`)
    return [{ id: tableCode, tableCode, fields }]
  })

  api.get('/admin/sysPermission/operations', async request => (isOffice(request, world) ? operations : ['search']))
  api.get('/admin/sysMenu/list', async request => menu(world.origin, isOffice(request, world)))
  api.get('/admin/app/version/latest', async () => world.of(currentVersion))
}

/** The entries of a code table that is written as "code name, code name". */
const entriesOf = (table = '') =>
  table
    .split(', ')
    .filter(Boolean)
    .map(pair => ({ code: pair.slice(0, pair.indexOf(' ')), name: pair.slice(pair.indexOf(' ') + 1) }))
