import { CapacitorCookies } from '@capacitor/core'
import type { Platform } from '../interface'
import { server } from './server'
import { ServerPages } from './serverPages'

/** How often the app itself has changed the jar, and which change was the last one of each cookie. */
let changes = 0
const changed = new Map<string, number>()

/** The phone's jar holds the server's cookies, for requests as for its pages. */
export const cookies: Platform['cookies'] = {
  // The jar forgets a session's cookies whenever the app starts, and tells a page of none.
  read: () => '',
  write(key, value) {
    changed.set(key, ++changes)
    CapacitorCookies.setCookie({ url: server, key, value })
  },
  remove(key) {
    changed.set(key, ++changes)
    CapacitorCookies.deleteCookie({ url: server, key })
  },
}

/**
 * To be called when a request is sent. What it gives puts the cookies of the reply into the jar, without those that the
 * app has changed meanwhile: a reply that comes after its session ended must not bring it back.
 */
export function beginExchange() {
  const begun = changes
  return (url: string, setCookie = '') => {
    for (const cookie of setCookie.split(betweenCookies)) {
      const name = cookie.slice(0, cookie.indexOf('='))
      if (name && (changed.get(name) ?? 0) <= begun) ServerPages.writeCookie({ url, cookie })
    }
  }
}

/** The date of a cookie has a comma, too. */
const betweenCookies = /,\s*(?=[^\s;,=]+=)/
