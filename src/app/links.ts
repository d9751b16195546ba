import { platform } from '../platform/platform'

const openable = new Set(['http:', 'https:', 'tel:', 'mailto:'])

/** Opens an address outside the app. Addresses come from data, so only harmless kinds are followed. */
export async function launchExternalUrl(url: string) {
  if (!URL.canParse(url) || !openable.has(new URL(url).protocol) || !(await platform.openExternal(url)))
    throw new Error(`Could not launch ${url}`)
}
