import { QzUser } from '../records/members'
import { apiGet } from './requests'
import { type CurrentUser, setCurrentUser, signOut, startSession } from './session'

/** Asks the server who is signed in; an empty reply means that nobody is any more. */
export async function loadCurrentUser() {
  const reply = await apiGet('/admin/user')
  if (reply.text === '') return signOut()
  setCurrentUser({ ...QzUser.create(), ...reply.json<CurrentUser>() })
}

export function signIn(token: string) {
  startSession(token)
  loadCurrentUser()
}
