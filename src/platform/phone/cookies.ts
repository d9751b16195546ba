import { CapacitorCookies } from '@capacitor/core'
import type { Platform } from '../interface'

/** The phone's jar holds the server's cookies, for requests as for its pages. The app's own page is from elsewhere. */
const url = `https://${import.meta.env.VITE_SERVER_HOST}`

export const cookies: Platform['cookies'] = {
  // The jar forgets a session's cookies whenever the app starts, and tells a page of none.
  read: () => '',
  write: (key, value) => void CapacitorCookies.setCookie({ url, key, value }),
  remove: key => void CapacitorCookies.deleteCookie({ url, key }),
}
