import { lockedIn } from './serverWindow'

const worker = '/doorkeeper.js'
const timeout = 20_000

/**
 * Where in our server an address from elsewhere arrives, such as the short link on a poster. Asked without a session, the
 * server may send on to its log-in, and nobody could tell from where. So a worker answers for it, in a frame without
 * credentials: what such a frame registers is its own, and goes with it.
 */
export async function findArrival(address: string): Promise<string | undefined> {
  const room = document.createElement('iframe')
  if (!('credentialless' in room)) return
  Object.assign(room, { credentialless: true, hidden: true })
  try {
    return await Promise.race([visit(address, room), nothingAfter(timeout)])
  } catch {
    return undefined // elsewhere after all
  } finally {
    room.remove()
  }
}

async function visit(address: string, room: HTMLIFrameElement) {
  await load(room, worker, document.body) // any file of ours would do
  const { contentWindow, contentDocument } = room as { contentWindow: Window; contentDocument: Document }
  await start(contentWindow.navigator.serviceWorker)
  const visitor = contentDocument.createElement('iframe')
  visitor.sandbox.value = lockedIn
  await load(visitor, address, contentDocument.body)
  return visitor.contentWindow?.location.href
}

const load = (frame: HTMLIFrameElement, address: string, place: HTMLElement) =>
  new Promise(resolve => {
    frame.onload = resolve
    frame.src = address
    place.append(frame)
  })

/** Without https there are no workers: then the server itself is asked, and its log-in may be all that is found. */
async function start(workers: ServiceWorkerContainer | undefined) {
  await workers?.register(worker)
  await workers?.ready
}

const nothingAfter = (milliseconds: number) =>
  new Promise<undefined>(resolve => {
    setTimeout(resolve, milliseconds)
  })
