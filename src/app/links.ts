import { readAddress } from '../platform/address'
import { platform } from '../platform/platform'
import type { Reply } from './requests'
import { resolveFileUrl } from './server'

const openable = new Set(['http:', 'https:', 'tel:', 'mailto:'])

/** Opens an address outside the app. Addresses come from data, so only harmless kinds are followed. */
export async function launchExternalUrl(url: string) {
  const isOpenable = openable.has(readAddress(url)?.protocol ?? '')
  if (!isOpenable || !(await platform.openExternal(url))) throw new Error(`Could not launch ${url}`)
}

/** Opens what an export wrote: the reply is the file's path. */
export const openExportedFile = ({ text }: Reply) => launchExternalUrl(resolveFileUrl(text))
