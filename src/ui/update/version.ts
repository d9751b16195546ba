import { logError } from '../../app/log'
import { apiGet } from '../../app/requests'
import { appChannel } from '../../app/server'
import { platform } from '../../platform/platform'
import { AppVersion } from '../../records/appVersion'
import { compareVersions } from './compareVersions'

/** A version without an id when there is none to offer, or none could be asked for. */
export async function fetchLatestVersion(): Promise<AppVersion> {
  try {
    const reply = await apiGet(`/admin/app/version/latest?type=${platform.systemName}&channel=${appChannel}`)
    return AppVersion.read(reply.json())
  } catch (error) {
    logError(error)
    return AppVersion.create()
  }
}

export async function isNewerVersion({ version }: AppVersion): Promise<boolean> {
  return version !== null && compareVersions(version, await platform.appVersion()) > 0
}
