import { sendLocked } from './Sending'

/**
 * Loads what goes out with a change, above all the rest of the record as it is now: others may have changed it since it
 * was shown. What is open is locked from now on, as it is while the change is sent, and a failure leaves it as it was.
 */
export const loadForSending = <Value>(load: (giveUp?: AbortSignal) => Promise<Value>): Promise<Value> =>
  sendLocked(giveUp => (giveUp ? Promise.race([load(giveUp), end(giveUp)]) : load()))

/** Ends the wait also for what can't be given up, such as a list that other fields wait for. */
const end = (signal: AbortSignal) =>
  new Promise<never>((_, reject) =>
    signal.addEventListener('abort', () => reject(new DOMException('given up', 'AbortError'))),
  )
