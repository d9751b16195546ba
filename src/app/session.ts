import { useSyncExternalStore } from 'react'
import { platform } from '../platform/platform'
import type { AttachFile } from '../records/files'
import { QzUser } from '../records/members'

export const sessionCookieName = 'ZELQAuthorization'

/** The signed-in member, and what only the log-in account knows. */
export interface CurrentUser extends QzUser {
  point?: number | null
  roles?: { roleCode?: string }[] | null
  qzUser?: { photo?: AttachFile | null } | null
}

/** The server also hands one to a member who isn't signed in yet, together with the captcha. */
export let authToken = ''
/** Its `id` is "-1" until the server has told who is signed in. */
export let currentUser = nobody()

let loggedIn = false
let session = new AbortController()
const listeners = new Set<() => void>()

export const isSignedIn = () => loggedIn
export const useSignedIn = () => useSyncExternalStore(listen, isSignedIn)
export const useCurrentUser = () => useSyncExternalStore(listen, () => currentUser)

/** Aborts when somebody signs in or out. */
export const sessionEnd = () => session.signal

/** Goes on with the session that was open when the app was left. */
export async function resumeSession() {
  authToken = (await platform.secrets.read('token').catch(() => undefined)) ?? ''
  loggedIn = authToken !== ''
  if (!loggedIn) platform.cookies.remove(sessionCookieName)
  else if (!platform.cookies.read(sessionCookieName)) platform.cookies.write(sessionCookieName, authToken)
}

export function signOut() {
  if (authToken) startSession('')
}

/** The same session goes on with another token, which the cookie jar has already. */
export function renewToken(token: string) {
  authToken = token
  if (loggedIn) storeToken()
}

export function setCurrentUser(user: CurrentUser) {
  currentUser = user
  notify()
}

/** An empty token starts the time without a session. Nothing of the earlier one outlives this. */
export function startSession(token: string) {
  session.abort() // before the cookie changes: a late reply would bring the old one back
  session = new AbortController()
  if (token) platform.cookies.write(sessionCookieName, token)
  else platform.cookies.remove(sessionCookieName)
  authToken = token
  loggedIn = token !== ''
  currentUser = nobody()
  storeToken()
  platform.documents.forgetAll()
  notify()
}

let storing = Promise.resolve()

/** One after another, so that a late removal can't delete a new token. */
function storeToken() {
  const token = authToken
  const store = () => (token ? platform.secrets.write('token', token) : platform.secrets.remove('token'))
  storing = storing.then(store).catch(() => {})
}

function nobody(): CurrentUser {
  return { ...QzUser.create(), id: '-1' }
}

function listen(listener: () => void) {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

function notify() {
  for (const listener of listeners) listener()
}
