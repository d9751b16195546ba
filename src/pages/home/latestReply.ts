import { useCallback, useEffect, useRef, useState } from 'react'
import { apiGet } from '../../app/requests'
import { sessionEnd } from '../../app/session'

/**
 * What the server says at an address: asked anew whenever a page opens, which shows the answer of last time until then.
 * Undefined while there is none, null when it couldn't be had. `read` must be the same function each time.
 */
export function useLatestReply<Body, Value>(path: string, read: (body: Body) => Value) {
  const [value, setValue] = useState(() => repliesOfSession().get(path) as Value | null | undefined)
  const newest = useRef<unknown>()

  const reload = useCallback(async () => {
    const known = repliesOfSession()
    const request = apiGet(path)
    newest.current = request
    try {
      const answer = read((await request).json<Body>())
      if (newest.current !== request) return
      known.set(path, answer)
      setValue(() => answer)
    } catch {
      setValue(shown => shown ?? null)
    }
  }, [path, read])
  useEffect(() => void reload(), [reload])

  return [value, reload] as const
}

/** They end with the session: the next member must not see them. */
const replies = new WeakMap<AbortSignal, Map<string, unknown>>()

function repliesOfSession(): Map<string, unknown> {
  const session = sessionEnd()
  const known = (session && replies.get(session)) ?? new Map<string, unknown>()
  if (session) replies.set(session, known)
  return known
}
