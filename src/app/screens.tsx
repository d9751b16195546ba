import { type ComponentProps, type ComponentType, createElement, lazy, type ReactNode, Suspense } from 'react'
import { openPage } from './stack'
import { showToast } from './toast'

/** Screens that features open by name. The table of `routes` fills this in, so that arguments are checked. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Screens {}

/** Also names of screens that aren't built yet. */
export type ScreenName = keyof Screens | (string & {})
export type ScreenArguments<Name> = Name extends keyof Screens ? ComponentProps<Screens[Name]> : Record<string, unknown>

export type ScreenTable = Record<string, () => Promise<ComponentType<never>>>
/** The address in the server's menu, the screen that it opens and this screen's arguments. */
export type RouteTable = Record<string, readonly [ScreenName, Record<string, unknown>?]>

let screens: ScreenTable = {}
let routes: RouteTable = {}

export function installScreens(table: ScreenTable, menu: RouteTable) {
  screens = table
  routes = menu
}

let opening = false

/** Settles with the screen's answer. A name without a screen says so briefly, and nothing else happens. */
export async function openScreen<Name extends ScreenName, Answer = unknown>(
  name: Name,
  ...[args, route]: [args?: ScreenArguments<Name>, route?: string]
): Promise<Answer | undefined> {
  if (opening) return // a second tap while the screen is on its way
  opening = true
  const page = await load(name).finally(() => {
    opening = false
  })
  return page && openPage<Answer>(createElement(page, args as object), route)
}

/** Opens what the server's menu calls by this address. The page knows the address as its route. */
export function openRoute(address: string) {
  const [name, args] = routes[address] ?? [address]
  return openScreen(name, args, address)
}

async function load(name: string): Promise<ComponentType<object> | undefined> {
  const loader = screens[name]
  if (!loader) return void showToast('该功能暂未开放')
  return loader().catch(() => void showToast('页面加载失败，请检查网络')) as Promise<ComponentType<object> | undefined>
}

const shownInPlace = new Map<string, ComponentType>()

/** A named screen as a part of the page that shows it. */
export function Screen({ name }: { name: ScreenName }): ReactNode {
  let screen = shownInPlace.get(name)
  if (!screen) {
    screen = lazy(async () => ({ default: (await load(name)) ?? (() => null) }))
    shownInPlace.set(name, screen)
  }
  return <Suspense fallback={null}>{createElement(screen)}</Suspense>
}
