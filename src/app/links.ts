import { readAddress } from '../platform/address'
import { platform } from '../platform/platform'
import { withScheme } from './linkAddress'
import { leadsToApi } from './server'
import { showToast } from './toast'

const openable = new Set(['http:', 'https:', 'tel:', 'mailto:'])

/** Opens an address outside the app. Addresses come from data, so only harmless ones are followed. */
export async function launchExternalUrl(url: string) {
  const address = withScheme(url)
  const isHarmless = openable.has(readAddress(address)?.protocol ?? '') && !leadsToApi(address)
  if (!isHarmless || !(await platform.openExternal(address))) throw new Error(`Could not launch ${url}`)
}

/** Opens a file that the member asked for, and says so where that can't be done. */
export const openExternalUrl = (url: string) =>
  launchExternalUrl(url).catch(() => showToast(`无法打开链接: ${url}`, { long: true }))
