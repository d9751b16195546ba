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
  const readable = pathname.replace(/%([2-7][\da-f])/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16)))
  return hostname === ownUrl.hostname && /qzapp/i.test(readable)
}

/** The distribution channel of this build, by which the server chooses an update. */
export const appChannel = import.meta.env.VITE_APP_CHANNEL ?? 'official'

/** The address of a file as the server stores it. */
export function resolveFileUrl(path: string | null | undefined): string {
  if (!path) return ''
  if (path.startsWith('/static/admin')) return serverBaseUrl + path
  if (path.startsWith('admin')) return `${staticBaseUrl}/${path}`
  if (path.startsWith('/admin') || path.startsWith('/pdf')) return staticBaseUrl + path
  return leadsToApi(path) ? '' : path
}
