import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

/** Java of ours, see phone/java. */
interface ServerPages {
  /** Runs a script in every page of an origin, before the page's own. */
  equip(options: { origin: string; script: string }): Promise<void>
  /** Hears where a page of that origin wants to send the whole app. */
  addListener(event: 'wanted', listener: (wanted: { url: string }) => void): Promise<PluginListenerHandle>
  /** As a reply sets it, with all that it says about the cookie. */
  writeCookie(options: { url: string; cookie: string }): Promise<void>
  readCookies(options: { url: string }): Promise<{ cookies: string }>
}

export const ServerPages = registerPlugin<ServerPages>('ServerPages')
