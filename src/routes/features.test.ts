import { expect, test } from 'vitest'
import { menu as offered } from '../../server/data/menu'
import { families } from '../../server/families'
import { accounts, createServer } from '../../server/server'
import type { Row } from '../../server/world'
import type { ScreenTable } from '../app/screens'
import { menuIconGlyphs } from '../pages/home/menuIcons'
import { resolveTodoTarget, type TodoItem } from '../pages/home/todoTarget'
import { menu } from './menu'
import { screens } from './screens'

// The tables in which a new feature is easily forgotten, since the compiler doesn't miss it there.

const without = (names: string[], known: object) => names.filter(name => !(name in known))
const expectComplete = (table: string, missing: unknown[]) => expect(missing, `${table} lacks`).toEqual([])

test('every screen that a feature names can be opened', () => {
  const files = import.meta.glob<Record<string, ScreenTable>>('./screens/*.ts', { eager: true })
  const names = Object.values(files).flatMap(file => Object.values(file).flatMap(Object.keys))
  expectComplete('src/routes/screens.ts', without(names, screens))
})

test('the development server knows every family', () => {
  const files = import.meta.glob<Record<string, object>>('../../server/families/*.ts', { eager: true })
  const exported = Object.values(files).flatMap(Object.entries<object>)
  const isFamily = (value: object) => typeof value === 'object' && !Array.isArray(value)
  const missing = exported.filter(([, value]) => isFamily(value) && !families.includes(value))
  expectComplete(
    'server/families.ts',
    missing.map(([name]) => name),
  )
})

test('the menu of the development server offers what the app has a screen and an icon for', () => {
  const functionsOf = (entries: Row[]): Row[] =>
    entries.flatMap(entry => [...(entry.appUrl ? [entry] : []), ...functionsOf(entry.subs as Row[])])
  const offers = Object.fromEntries(functionsOf(offered('', true)).map(({ appUrl, appIcon }) => [appUrl, appIcon]))
  const icons = Object.values<string | null>(offers).filter(icon => icon !== null)
  expectComplete('server/data/menu.ts', without(Object.keys(menu), offers))
  expectComplete('src/routes/menu.ts', without(Object.keys(offers), menu))
  expectComplete('src/pages/home/menuIcons.ts', without(icons, menuIconGlyphs))
})

test.each(['Todo', 'Done'])('an address of the menu that ends in %s opens a screen that is named so', kind => {
  const addresses = Object.keys(menu).filter(address => address.toLowerCase().endsWith(kind.toLowerCase()))
  expect(addresses).not.toEqual([])
  expect(addresses.filter(address => !menu[address]?.[0].includes(kind))).toEqual([])
})

test('every to-do of the development server opens a list', async () => {
  const server = await createServer()
  for (const { username } of accounts) {
    const headers = { cookie: `ZELQAuthorization=${server.signIn(username)}` }
    const ask = async (url: string) => (await server.app.inject({ url: `/qzapp/admin${url}`, headers })).json()
    const [handler, todos] = [await ask('/user'), (await ask('/qz/task/todo/list')) as TodoItem[]]
    expect(todos).not.toEqual([])
    const lost = todos.filter(todo => !resolveTodoTarget(handler, todo)).map(({ workflowDefId }) => workflowDefId)
    expectComplete('src/pages/home/todoTarget.ts', [...new Set(lost)])
  }
  await server.close()
})
