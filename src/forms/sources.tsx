import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react'
import { type DictionaryEntry, loadDictionary } from '../app/dictionaries'
import { apiGet } from '../app/requests'
import type { Option } from '../ui/fields/options'

/** Server data that fields choose from or look names up in. */
export interface Source<Value> {
  path: string
  /** Must be the same function each time, since one reply is read only once for all fields of a page. */
  read: (json: never) => Value
}

/** For what needs no reading. */
export const asSent = (json: never) => json

const CacheContext = createContext<SourceCache | undefined>(undefined)

/** Whatever stands inside asks for each source at most once, also where another part of the page asked already. */
export function Sources({ children }: { children: ReactNode }) {
  const around = useContext(CacheContext)
  const [replies] = useState(() => new Map<string, Reply>())
  const [reloads, setReloads] = useState(0)
  const cache = useMemo(() => ({ replies, reloads, setReloads }), [replies, reloads])
  return <CacheContext.Provider value={around ?? cache}>{children}</CacheContext.Provider>
}

/** Undefined until the reply has come, and for good when it failed. */
export const useSource = <Value,>({ path, read }: Source<Value>): Value | undefined => useCached(getJson, path, read)

/** A code table as options, by the rules of `useSource`. All that a page asks for at once is one request. */
export const useDictionary = (typeCode: string | null | undefined): Option[] | undefined =>
  useCached(loadDictionary, typeCode, dictionaryOptions)

/** Asks for a source again, for all fields that use it. They keep what they have until the new reply is there. */
export function useReload() {
  const { replies, setReloads } = useCache()
  return ({ path }: Source<unknown>) => {
    replies.delete(path)
    setReloads(count => count + 1)
  }
}

const getJson = async (path: string) => (await apiGet(path)).json()
const dictionaryOptions = (entries: DictionaryEntry[]) => entries.map(({ name, code }) => ({ name, value: code }))

interface SourceCache {
  /** By path, or by type code for dictionaries. */
  replies: Map<string, Reply>
  /** Changes with every reload, and so makes the fields look again. */
  reloads: number
  setReloads: (count: (before: number) => number) => void
}

interface Reply {
  json: Promise<unknown>
  /** What each reader made of it. */
  values: Map<unknown, Promise<unknown>>
}

function useCache(): SourceCache {
  const cache = useContext(CacheContext)
  if (!cache) throw new Error('sources need <Sources> around them')
  return cache
}

function useCached<Value>(
  ask: (key: string) => Promise<unknown>,
  key: string | null | undefined,
  read: (json: never) => Value,
): Value | undefined {
  const cache = useCache()
  const [value, setValue] = useState<Value>()
  useEffect(() => {
    if (!key) return
    let wanted = true
    load(cache, ask, key, read).then(
      loaded => wanted && setValue(() => loaded),
      () => {},
    )
    return () => {
      wanted = false
    }
  }, [cache, ask, key, read])
  return value
}

function load<Value>(
  { replies }: SourceCache,
  ask: (key: string) => Promise<unknown>,
  key: string,
  read: (json: never) => Value,
): Promise<Value> {
  const reply = replies.get(key) ?? { json: ask(key), values: new Map() }
  replies.set(key, reply)
  const value = reply.values.get(read) ?? reply.json.then(json => read(json as never))
  reply.values.set(read, value)
  return value as Promise<Value>
}
