import { layers, waitsForMember } from './layers'

let hasFailed = false

/**
 * For code that comes only when the member wants it. It can be gone for good: a newer version of the app has other files,
 * and Firefox never asks again for one that failed. So who tries again in vain gets the app anew, as long as the server
 * is there and nothing would be lost. `wanted` is the menu's address of what is to open then.
 */
export async function loadCode<Code>(load: () => Promise<Code>, wanted?: string): Promise<Code> {
  try {
    return await load()
  } catch (error) {
    if (hasFailed) await startAnew(wanted)
    hasFailed = true
    throw error
  }
}

async function startAnew(wanted = '') {
  const page = await fetch('/', { cache: 'no-store', signal: AbortSignal.timeout(5000) }).catch(() => undefined)
  if (!page?.ok || layers.some(waitsForMember)) return
  sessionStorage.setItem('wanted', wanted)
  location.reload()
  await new Promise(() => {}) // a page that goes has nothing more to say
}

/** What the member wanted before the app started anew, once. */
export function takeWanted(): string | null {
  const wanted = sessionStorage.getItem('wanted')
  sessionStorage.removeItem('wanted')
  return wanted
}
