import { layers } from './layers'
import { loadCurrentUser } from './member'
import { sinceLastReply } from './requests'
import { isSignedIn } from './session'
import { tellUnseenChange } from './unseenChanges'
import { reloadShared } from './useLoaded'

const tenMinutes = 600_000

/** Whoever comes back to the app after a while sees today, but an open form stays as it is. */
export function comeBack() {
  if (!isSignedIn()) return
  loadCurrentUser()
  if (sinceLastReply() < tenMinutes) return
  reloadShared(layers[0]?.id)
  tellUnseenChange()
}
