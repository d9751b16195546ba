import type { Platform } from '../interface'

/** Values may hold "=": only the first one separates. */
export function readCookies(): Map<string, string> {
  const pairs = document.cookie.split('; ').filter(Boolean)
  return new Map(pairs.map(pair => [pair.slice(0, pair.indexOf('=')), pair.slice(pair.indexOf('=') + 1)]))
}

// Without the path a cookie would belong to the folder of the page and not be sent.
export const cookies: Platform['cookies'] = {
  read: name => readCookies().get(name) ?? '',
  write(name, value) {
    // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing on plain http and in older web views
    document.cookie = `${name}=${value}; path=/; SameSite=Lax${location.protocol === 'https:' ? '; Secure' : ''}`
  },
  remove(name) {
    // biome-ignore lint/suspicious/noDocumentCookie: see above
    document.cookie = `${name}=; path=/; Max-Age=0`
  },
}
