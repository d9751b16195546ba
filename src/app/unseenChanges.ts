import { useContext, useEffect, useRef } from 'react'
import { LayerContext, useGuard, useReturn } from './layers'

type Listener = (isAtWork: boolean) => void

const listeners = new Set<Listener>()

/** How often there was no reply to something that may have been done. */
export let unansweredChanges = 0

/**
 * Has all lists ask anew, since something may have changed without their hearing of it: a reply was lost, or somebody
 * else was quicker. `isAtWork` means that the server may not have finished yet.
 */
export function tellUnseenChange({ isAtWork = false } = {}) {
  if (isAtWork) unansweredChanges += 1
  for (const listener of listeners) listener(isAtWork)
}

/**
 * Reloads when a change may have been missed. If the server may still be at work on it, reloads once more on return. The
 * page around it is also where members look for what they have sent.
 */
export function useUnseenChanges(reload: () => unknown) {
  const latest = useRef(reload)
  latest.current = reload
  const isTooEarly = useRef(false)
  const layer = useContext(LayerContext)
  useGuard({ list: layer?.kind === 'page' ? layer : null })

  useEffect(() => {
    const hear: Listener = isAtWork => {
      isTooEarly.current ||= isAtWork
      latest.current()
    }
    listeners.add(hear)
    return () => void listeners.delete(hear)
  }, [])

  useReturn(() => {
    if (isTooEarly.current) latest.current()
    isTooEarly.current = false
  }, anything)
}

/** Sheets and dialogs send changes, too, so coming back from them counts as a return. */
const anything = () => true
