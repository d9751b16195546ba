import { useContext, useEffect, useState } from 'react'
import { NoAnswer } from './failures'
import { LayerContext, locksWhileSending, removeLayer, standing, useGuard } from './layers'
import styles from './Sending.module.css'
import { closeLayer, openOverlay } from './stack'

const patience = 10_000

/**
 * What is sent while a form is open locks the app: words typed meanwhile would be lost, and a refusal must find the
 * form. Nobody has to wait for ever: the form outlives a request that is given up.
 */
export function lockWhile<Answer>(send: (giveUp?: AbortSignal) => Promise<Answer>): Promise<Answer> {
  if (!standing().some(locksWhileSending)) return send()
  const waiting = new AbortController()
  const answer = send(waiting.signal)
  openOverlay(<Sending answer={answer} onGiveUp={() => waiting.abort(new NoAnswer())} />)
  return answer
}

function Sending({ answer, onGiveUp }: { answer: Promise<unknown>; onGiveUp: () => void }) {
  const id = useContext(LayerContext)?.id as number
  const [late, setLate] = useState(false)
  useGuard({
    mayLeave: async () => {
      if (late) onGiveUp()
      return false
    },
  })
  useEffect(() => {
    const timer = setTimeout(setLate, patience, true)
    const end = () => {
      closeLayer(id)
      removeLayer(id)
    }
    answer.then(end, end)
    return () => clearTimeout(timer)
  }, [answer, id])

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
