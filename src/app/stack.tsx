import { createContext, type ReactNode, useContext, useSyncExternalStore } from 'react'
import { platform } from '../platform/platform'

/**
 * The pages, dialogs and sheets that lie over each other. A covered page keeps its state and its scroll position.
 * Opening a layer gives a promise that always settles: with the layer's answer, or with nothing however it went away.
 */
export interface Layer {
  id: number
  content: ReactNode
  /** Pages fill the screen; an overlay stands on the page below it and leaves together with it. */
  kind: 'page' | 'overlay'
  /** The address by which the server's menu opened it. */
  route?: string
  /** An arrived page hides what it covers. A leaving layer finishes its animation, a replaced one waits to be covered. */
  phase: 'arriving' | 'arrived' | 'leaving' | 'replaced'
  settle: (answer: unknown) => void
  /** How often its content has been asked to start anew. */
  restarts: number
}

let layers: readonly Layer[] = []
let lastId = 0
const listeners = new Set<() => void>()
const lateListeners = new Set<() => void>()

export function openPage<Answer = unknown>(content: ReactNode, route?: string): Promise<Answer | undefined> {
  return open<Answer>({ content, kind: 'page', route })
}

/** Dialogs and sheets draw and animate themselves, see `useLayer`. */
export function openOverlay<Answer = unknown>(content: ReactNode): Promise<Answer | undefined> {
  return open<Answer>({ content, kind: 'overlay' })
}

/** Puts a page in the place of the one on top, whose opener gets the answer given here. */
export function replacePage<Answer = unknown>(content: ReactNode, replacedAnswer?: unknown) {
  const replaced = standing().slice(1)
  const from = replaced.findLastIndex(layer => layer.kind === 'page')
  const leaving = from < 0 ? [] : replaced.slice(from)
  const answer = openPage<Answer>(content)
  change(layers.map(layer => (leaving.includes(layer) ? { ...layer, phase: 'replaced' } : layer)))
  for (const layer of leaving) layer.settle(layer === leaving[0] ? replacedAnswer : undefined)
  return answer
}

export function returnToFirstPage() {
  const [first, ...above] = layers
  if (!first) return
  change([first])
  for (const layer of above) layer.settle(undefined)
}

export function closeLayer(id: number, answer?: unknown) {
  const closing = standing().find(layer => layer.id === id)
  if (!closing && answer !== undefined) for (const listener of lateListeners) listener()
  if (!closing || closing === layers[0]) return
  const leaving = new Set<Layer | undefined>([closing, ...overlaysOn(closing)])
  const onTop = leaving.has(standing().at(-1))
  change(
    onTop
      ? layers.map(layer => (leaving.has(layer) ? { ...layer, phase: 'leaving' } : layer))
      : layers.filter(layer => !leaving.has(layer)),
  )
  for (const layer of leaving) layer?.settle(layer === closing ? answer : undefined)
}

/** Hears of an answer that came after the member had left: a form, for one, may have been on its way to the server. */
export function onLateAnswer(listener: () => void) {
  lateListeners.add(listener)
  return () => void lateListeners.delete(listener)
}

/** The last step of a layer that animated itself away. */
export function removeLayer(id: number) {
  change(layers.filter(layer => layer.id !== id))
}

export function layerArrived(id: number) {
  change(layers.map(layer => (layer.id === id && layer.phase === 'arriving' ? { ...layer, phase: 'arrived' } : layer)))
}

/** False on the first page, where "back" leaves the app. */
export function closeTop(): boolean {
  const top = standing().at(-1)
  if (!top || top === layers[0]) return false
  closeLayer(top.id)
  return true
}

export const useLayers = () => useSyncExternalStore(listen, () => layers)

export const LayerContext = createContext<Layer | undefined>(undefined)

/** For what stands in a layer: whether to show itself still, and how to leave with an answer. */
export function useLayer<Answer = unknown>() {
  const layer = useContext(LayerContext)
  if (!layer) throw new Error('useLayer needs a page, dialog or sheet around it')
  return {
    visible: isStanding(layer),
    route: layer.route,
    close: (answer?: Answer) => closeLayer(layer.id, answer),
    /** As if it had just been opened, for what couldn't load all that it needs. */
    restart: () => change(layers.map(each => (each.id === layer.id ? { ...each, restarts: each.restarts + 1 } : each))),
    /** To be called by an overlay when it has disappeared. */
    afterClose: () => removeLayer(layer.id),
  }
}

function open<Answer>(layer: Pick<Layer, 'content' | 'kind' | 'route'>): Promise<Answer | undefined> {
  // The phone's keyboard would stay open over the new layer.
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
  return new Promise(resolve => {
    const settle = resolve as Layer['settle']
    lastId += 1
    const slides = layer.kind === 'page' && layers.length > 0
    change([...layers, { ...layer, id: lastId, phase: slides ? 'arriving' : 'arrived', settle, restarts: 0 }])
  })
}

export const isStanding = ({ phase }: Layer) => phase === 'arriving' || phase === 'arrived'
const standing = () => layers.filter(isStanding)

function overlaysOn(page: Layer): Layer[] {
  if (page.kind === 'overlay') return []
  const above = layers.slice(layers.indexOf(page) + 1)
  const nextPage = above.findIndex(layer => layer.kind === 'page')
  return nextPage < 0 ? above : above.slice(0, nextPage)
}

function change(next: readonly Layer[]) {
  const slides = next.some(layer => layer.phase === 'arriving')
  layers = slides ? next : next.filter(layer => layer.phase !== 'replaced')
  platform.followDepth(standing().length - 1)
  for (const listener of listeners) listener()
}

function listen(listener: () => void) {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
