import type { ReactNode } from 'react'
import type { Loaded } from '../app/loaded'
import { useReloadMissing } from '../app/useLoaded'
import { LoadFailure } from './LoadFailure'
import { Loading } from './Loading'

interface WhenLoadedProps<Value> {
  of: Loaded<Value>
  /** Stands there until it has come. */
  waiting?: ReactNode
  /** For a part of a row or of a page, which takes little room and waits without a sign. */
  inline?: boolean
  children: (value: Value) => ReactNode
}

/**
 * Draws what it has loaded. What couldn't be had is asked for again, right where it is missing, and with it whatever else
 * its page lacks: one moment without network mustn't cost a tap for each value.
 */
export function WhenLoaded<Value>({ of, inline, waiting = !inline && <Loading />, children }: WhenLoadedProps<Value>) {
  const reloadMissing = useReloadMissing()
  if (of.value !== undefined) return children(of.value)
  const retry = () => {
    of.ready()
    reloadMissing()
  }
  return of.state === 'failed' ? <LoadFailure inline={inline} onRetry={retry} /> : waiting
}
