import { QzUser } from '../records/members'
import { apiGet } from './requests'
import { type CurrentUser, setCurrentUser, signOut, startSession } from './session'

/** Asks the server who is signed in; an empty reply means that nobody is any more. */
export async function loadCurrentUser(): Promise<CurrentUser | undefined> {
  const reply = await apiGet('/admin/user')
  if (reply.text === '') return void signOut()
  const user = { ...QzUser.create(), ...reply.json<CurrentUser>() }
  setCurrentUser(user)
  return user
}

export function signIn(token: string) {
  startSession(token)
  loadCurrentUser()
}
