import type { Documents } from '../interface'

const store = 'drux.documents'

/** The browser's own cache isn't enough: it keeps nothing that the server marked as not to be stored. */
export const documents: Documents = {
  // "no-cache" still saves the transfer of a file that the server knows to be unchanged.
  fetch: (url, { signal, range }) =>
    fetch(url, { signal, credentials: 'omit', cache: 'no-cache', headers: range ? { Range: range } : {} }),
  async kept(url) {
    return canKeep ? (await caches.open(store)).match(url) : undefined
  },
  async keep(url, file) {
    if (canKeep) await (await caches.open(store)).put(url, new Response(file))
  },
  async forgetAll() {
    if (canKeep) await caches.delete(store)
  },
}

/** On plain http there is no Cache API. */
const canKeep = 'caches' in globalThis
