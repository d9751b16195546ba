import { sendLocked } from './Sending'

/**
 * Loads a record that is sent back with one thing changed, or enclosed as it is: others may have changed the rest since
 * it was shown. What is open is locked from now on, as it is while it is sent, and a failure leaves it as it was.
 */
export const loadForSending = <Value>(load: () => Promise<Value>): Promise<Value> =>
  sendLocked(giveUp => (giveUp ? Promise.race([load(), end(giveUp)]) : load()))

/** Nothing was sent yet, so whoever has stopped waiting needs no advice. */
const end = (signal: AbortSignal) =>
  new Promise<never>((_, reject) =>
    signal.addEventListener('abort', () => reject(new DOMException('given up', 'AbortError'))),
  )
