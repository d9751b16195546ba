import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react'
import { apiGet } from '../app/requests'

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
export function useSource<Value>({ path, read }: Source<Value>): Value | undefined {
  const cache = useCache()
  const [value, setValue] = useState<Value>()
  useEffect(() => {
    let wanted = true
    load(cache, { path, read }).then(
      loaded => wanted && setValue(() => loaded),
      () => {},
    )
    return () => {
      wanted = false
    }
  }, [cache, path, read])
  return value
}

/** Asks for a source again, for all fields that use it. They keep what they have until the new reply is there. */
export function useReload() {
  const { replies, setReloads } = useCache()
  return ({ path }: Source<unknown>) => {
    replies.delete(path)
    setReloads(count => count + 1)
  }
}

interface SourceCache {
  /** By path. */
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

function load<Value>({ replies }: SourceCache, { path, read }: Source<Value>): Promise<Value> {
  const reply = replies.get(path) ?? { json: getJson(path), values: new Map() }
  replies.set(path, reply)
  const value = reply.values.get(read) ?? reply.json.then(json => read(json as never))
  reply.values.set(read, value)
  return value as Promise<Value>
}

const getJson = async (path: string) => (await apiGet(path)).json()
