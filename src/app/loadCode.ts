import { layers, waitsForMember } from './layers'

let hasFailed = false

/**
 * Loads a part of the app that comes only when the member wants it. It can be gone for good: a newer version has other
 * files, and many browsers never ask again for one that failed. So when loading fails once more, the app starts anew, as
 * long as the server is there and nothing would be lost. It then opens what was `wanted`: an address of the server's menu,
 * or a screen's name.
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

/** What failed before anybody wanted it starts the app anew at the first wish. */
export function expectMissing() {
  hasFailed = true
}

async function startAnew(wanted = '') {
  const page = await fetch('/', { cache: 'no-store', signal: AbortSignal.timeout(5000) }).catch(() => undefined)
  if (!page?.ok || layers.some(waitsForMember)) return
  sessionStorage.setItem('drux.wanted', wanted)
  location.reload()
  await new Promise(() => {}) // a page that goes has nothing more to say
}

/** What the member wanted before the app started anew. It is told once. */
export function takeWanted(): string | null {
  const wanted = sessionStorage.getItem('drux.wanted')
  sessionStorage.removeItem('drux.wanted')
  return wanted
}
