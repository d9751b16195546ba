import { type ReactNode, useEffect } from 'react'
import { platform } from '../../platform/platform'
import { fetchLatestVersion, isNewerVersion } from './version'

const postponedFor = 4 * 60 * 60 * 1000

/** Offers a newer version once, when the frame that it wraps is first built. */
export function UpdateCheckWrapper({ children }: { children: ReactNode }) {
  useEffect(() => void checkForUpdateOnStart(Date.now()), [])
  return children
}

async function checkForUpdateOnStart(now: number) {
  const postponedAt = (await platform.settings.read('timeStart')) ?? 0
  if (typeof postponedAt !== 'number' || now - postponedAt <= postponedFor) return
  const version = await fetchLatestVersion()
  if (version.id === null || !(await isNewerVersion(version))) return
  const { showUpdateDialog } = await import('./UpdateDialog')
  showUpdateDialog(version)
}
