import { useCallback, useContext, useMemo, useSyncExternalStore } from 'react'
import { Answer, type Loaded } from './answers'
import { LayerContext } from './layers'
import { apiGet } from './requests'
import { sessionEnd } from './session'

/**
 * For one part of the app, which wants what the server has now. `load` must be the same function each time:
 * `useLoaded(loadLeave, id)`. Without a key nothing is asked.
 */
export const useLoaded = <Key, Value>(load: Load<Key, Value>, key: Key | undefined): Loaded<Value> =>
  useAnswer(useMemo(() => answerOf(load, key), [load, key]))

type Load<Key, Value> = (key: Key) => Promise<Value>

const answerOf = <Key, Value>(load: Load<Key, Value>, key: Key | undefined) =>
  new Answer(key === undefined ? undefined : () => load(key))

function useAnswer<Value>(answer: Answer<Value>) {
  const layer = useContext(LayerContext)?.id
  const subscribe = useCallback((listener: () => void) => answer.subscribe(listener, layer), [answer, layer])
  return useSyncExternalStore(subscribe, () => answer.loaded)
}

/** The server's answer to one address, by the rules of `useLoaded`. */
export const useReply = <Body>(path: string | undefined) => useLoaded(getJson<Body>, path)

export async function getJson<Body>(path: string): Promise<Body> {
  const reply = await apiGet(path)
  return reply.json<Body>(hasGaps.test(reply.text) ? closeGaps : undefined)
}

/** An entry of a list may be sent as null. It stands for nothing, and mustn't keep anybody from the others. */
const closeGaps = (_: string, part: unknown) => (Array.isArray(part) ? part.filter(entry => entry !== null) : part)

/** Most replies have none, and are read in half the time without looking for them. */
const hasGaps = /[[,]\s*null\s*[,\]]/

/** For a layer that was opened with something still on its way. */
export function useArrival<Value>(loaded: Loaded<Value>): Loaded<Value> {
  const isThere = loaded.value !== undefined
  const arrival = useLoaded(loaded.ready, isThere ? undefined : '')
  return isThere ? loaded : arrival
}

/**
 * For what several parts need, or members come back to. One request serves all who show it. Whoever comes later sees
 * the last answer at once, while it is asked for anew.
 */
export const useShared = <Key, Value>(load: Load<Key, Value>, key: Key | undefined): Loaded<Value> =>
  useAnswer(sharedAnswer(load, key))

function sharedAnswer<Key, Value>(load: Load<Key, Value>, key: Key | undefined) {
  const answers = sharedAnswers()
  const known = answers.find(each => each.load === load && each.key === key)
  const answer = (known?.answer as Answer<Value> | undefined) ?? answerOf(load, key)
  if (!known) answers.push({ load, key, answer })
  return answer
}

/** Asks again for what this page shares with others and couldn't have. */
export function useReloadMissing() {
  const layer = useContext(LayerContext)?.id
  return () => {
    for (const { answer } of sharedAnswers()) if (answer.isMissedIn(layer)) answer.loaded.reload()
  }
}

interface Shared {
  load: unknown
  key: unknown
  answer: Answer<unknown>
}

/** They end with the session: the next member must not see them. */
const sessions = new WeakMap<AbortSignal, Shared[]>()

function sharedAnswers(): Shared[] {
  const session = sessionEnd()
  const answers = sessions.get(session) ?? []
  sessions.set(session, answers)
  return answers
}

/** Shared data by its address: what fields choose from, or names are looked up in. */
export interface Source<Value> {
  path: string
  /** Must be the same function each time. */
  read: (json: never) => Value
}

export const useSource = <Value>({ path, read }: Source<Value>) => useShared(loaderWith(read), path)

/** For what a page will need that is still being drawn. */
export const askEarly = ({ path, read }: Source<unknown>) => sharedAnswer(loaderWith(read), path).loaded.reload()

/** For what needs no reading. */
export const asSent = (json: never) => json

const loaders = new WeakMap<object, Load<string, unknown>>()

/** An empty list may be sent as null. */
function loaderWith<Value>(read: Source<Value>['read']) {
  const load = loaders.get(read) ?? (async (path: string) => read(((await getJson(path)) ?? []) as never))
  loaders.set(read, load)
  return load as Load<string, Value>
}
