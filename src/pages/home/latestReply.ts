import { useCallback, useEffect, useRef, useState } from 'react'
import { sessionEnd } from '../../app/session'
import { ask } from './earlyRequests'

/**
 * What the server says at an address: asked anew whenever a page opens, which shows the answer of last time until then.
 * Undefined while there is none, null when it couldn't be had. `read` must be the same function each time.
 */
export function useLatestReply<Body, Value>(path: string, read: (body: Body) => Value) {
  const [value, setValue] = useState(() => repliesOfSession().get(path) as Value | null | undefined)
  const newest = useRef<unknown>()

  const reload = useCallback(async () => {
    const known = repliesOfSession()
    const request = ask(path)
    newest.current = request
    setValue(shown => shown ?? undefined)
    const answer = await request.then(reply => read(reply.json<Body>())).catch(() => null)
    if (newest.current !== request) return
    if (answer !== null) known.set(path, answer)
    setValue(shown => answer ?? shown ?? null)
  }, [path, read])
  useEffect(() => void reload(), [reload])

  return [value, reload] as const
}

/** They end with the session: the next member must not see them. */
const replies = new WeakMap<AbortSignal, Map<string, unknown>>()

function repliesOfSession(): Map<string, unknown> {
  const session = sessionEnd()
  const known = replies.get(session) ?? new Map<string, unknown>()
  replies.set(session, known)
  return known
}
