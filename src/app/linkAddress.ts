import { readAddress } from '../platform/address'
import { serverBaseUrl } from './server'

/** Members type links as they say them: "www.example.com/news". */
export const withScheme = (address: string) =>
  /^(www\.|[\w.-]+\.(cn|com|net|org)([:/?#]|$))/i.test(address) ? `https://${address}` : address

/** The server writes its own addresses without its name. */
export function completeAddress(address: string): string {
  const link = withScheme(address)
  const isComplete = /^($|#|[a-z][\w+.-]*:)/i.test(link)
  return isComplete ? link : (readAddress(link, serverBaseUrl)?.href ?? '')
}
