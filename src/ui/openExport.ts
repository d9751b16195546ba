import { launchExternalUrl, openExternalUrl } from '../app/links'
import { apiGet, timeouts } from '../app/requests'
import { resolveFileUrl } from '../app/server'
import { readAddress } from '../platform/address'
import { showConfirmDialog } from './dialogs'

/**
 * Has the server write something into a file, and opens that. The reply is the file's path. Browsers open nothing for a
 * tap that is seconds old, so that a file that took long needs another one.
 */
export async function openExport(path: string) {
  const url = resolveFileUrl((await apiGet(path, { timeout: timeouts.long })).text)
  try {
    await launchExternalUrl(url)
  } catch {
    const isExported = readAddress(url) !== undefined
    if (!isExported || (await showConfirmDialog('文件已导出，是否打开？'))) await openExternalUrl(url)
  }
}
