import { readAddress } from '../platform/address'

/** A build for phones names its server; in a browser the app and the server share one address. */
const host = import.meta.env.VITE_SERVER_HOST

export const serverBaseUrl = host ? `https://${host}` : location.origin
export const apiBaseUrl = `${serverBaseUrl}/qzapp`
const staticBaseUrl = `${serverBaseUrl}/static`

const ownUrl = new URL(serverBaseUrl)

/** Everything else was written by others. */
export const isOwnServer = (address: string) => readAddress(address, serverBaseUrl)?.origin === ownUrl.origin

/** Such an address may act for the member: never load one that others wrote. Cookies go to every port of a host. */
export function leadsToApi(address: string): boolean {
  const { hostname, pathname } = readAddress(address, serverBaseUrl) ?? ownUrl
  return hostname === ownUrl.hostname && /qzapp/i.test(decode(pathname))
}

/** To the last, since what stands before a server may decode as well. */
function decode(path: string): string {
  const plain = path.replace(/%([2-7][\da-f])/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16)))
  return plain === path ? path : decode(plain)
}

/** The distribution channel of this build, by which the server chooses an update. */
export const appChannel = import.meta.env.VITE_APP_CHANNEL ?? 'official'

/** The address of a file as the server stores it, or of one from elsewhere. */
export function resolveFileUrl(path: string | null | undefined): string {
  if (!path) return ''
  const stored = storedAddress(path)
  const isHarmless = stored ? isBelowStatic(stored) : !leadsToApi(path)
  return isHarmless ? (stored ?? path) : ''
}

function storedAddress(path: string): string | undefined {
  if (path.startsWith('/static/admin')) return serverBaseUrl + path
  if (path.startsWith('admin')) return `${staticBaseUrl}/${path}`
  if (path.startsWith('/admin') || path.startsWith('/pdf')) return staticBaseUrl + path
}

/** Java servers take "..;a" for "..", and a decoded "?" belongs to a name. */
function isBelowStatic(address: string): boolean {
  const path = decode(new URL(address).pathname).replace(/;[^/\\]*|[?#]/g, '')
  return new URL(serverBaseUrl + path).pathname.startsWith('/static/')
}
