import type { Orientations } from '../interface'

/** Browsers turn a page only on phones and in full screen, and some never do: there the member turns the phone. */
export async function allowOrientations(allowed: Orientations) {
  if (!matchMedia('(pointer: coarse)').matches) return
  try {
    if (allowed === 'landscape') {
      await document.documentElement.requestFullscreen({ navigationUI: 'hide' })
      await (screen.orientation as LockableOrientation).lock('landscape')
    } else if (document.fullscreenElement) await document.exitFullscreen()
  } catch {}
}

/** The library's types leave out what some browsers lack. */
type LockableOrientation = ScreenOrientation & { lock(orientation: string): Promise<void> }
