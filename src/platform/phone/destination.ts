import { CapacitorHttp } from '@capacitor/core'
import { readAddress } from '../address'
import { headersOf } from './http'

const mostRedirections = 10

/**
 * Where an address from elsewhere leads, such as the short link on a poster. The phone asks one address after the other
 * and none for which `isAim` holds: our server would see the member's session.
 */
export async function findDestination(url: string, isAim: (address: string) => boolean): Promise<string> {
  let address = url
  for (let asked = 0; asked < mostRedirections && !isAim(address); asked++) {
    const next = await redirectionOf(address)
    if (!next) break
    address = next
  }
  return address
}

async function redirectionOf(url: string): Promise<string | undefined> {
  const timeouts = { connectTimeout: 10_000, readTimeout: 10_000 }
  const reply = await CapacitorHttp.request({ method: 'HEAD', url, disableRedirects: true, ...timeouts }).catch(
    () => {},
  )
  const { location } = headersOf(reply?.headers ?? {})
  return location && readAddress(location, url)?.href
}
