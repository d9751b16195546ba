import { useContext, useEffect, useState } from 'react'
import { NoReply } from './failures'
import { LayerContext, locksWhileSending, removeLayer, standing, useGuard } from './layers'
import styles from './Sending.module.css'
import { closeLayer, openOverlay } from './stack'

/** Milliseconds until 停止等待 is offered. */
const stopOfferDelay = 10_000

/**
 * What is sent while a form is open locks the app: words typed meanwhile would be lost, and a refusal must find the
 * form. Nobody has to wait for ever: the form outlives a request that is given up.
 */
export function lockWhile<Result>(send: (giveUp?: AbortSignal) => Promise<Result>): Promise<Result> {
  if (!standing().some(locksWhileSending)) return send()
  const waiting = new AbortController()
  const reply = send(waiting.signal)
  openOverlay(<Sending reply={reply} onGiveUp={() => waiting.abort(new NoReply())} />)
  return reply
}

function Sending({ reply, onGiveUp }: { reply: Promise<unknown>; onGiveUp: () => void }) {
  const id = useContext(LayerContext)?.id as number
  const [late, setLate] = useState(false)
  useGuard({
    mayLeave: async () => {
      if (late) onGiveUp()
      return false
    },
  })
  useEffect(() => {
    const timer = setTimeout(setLate, stopOfferDelay, true)
    const end = () => {
      closeLayer(id)
      removeLayer(id)
    }
    reply.then(end, end)
    return () => clearTimeout(timer)
  }, [reply, id])

  return (
    <div className={styles.sending}>
      <div className={styles.notice}>
        <p role="alert">正在提交...</p>
        {late && (
          <button type="button" onClick={onGiveUp}>
            停止等待
          </button>
        )}
      </div>
    </div>
  )
}
