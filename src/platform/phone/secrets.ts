import { SecureStorage } from '@aparajita/capacitor-secure-storage'
import type { Store } from '../interface'

/** Sealed by the phone's key store. */
export const secrets: Store<string> = {
  read: async key => (await SecureStorage.getItem(key)) ?? undefined,
  write: (key, text) => SecureStorage.setItem(key, text),
  remove: key => SecureStorage.removeItem(key),
}
