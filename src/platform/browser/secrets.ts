import type { Store } from '../interface'

interface Sealed {
  iv: Uint8Array<ArrayBuffer>
  bytes: ArrayBuffer
}

/** Encrypted with a key that the browser keeps and never hands out. */
const sealed: Store<string> = {
  async read(name) {
    const secret = await request<Sealed | undefined>('readonly', store => store.get(name))
    if (!secret) return undefined
    const bytes = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: secret.iv }, await key(), secret.bytes)
    return new TextDecoder().decode(bytes)
  },
  async write(name, text) {
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const bytes = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key(), new TextEncoder().encode(text))
    await request('readwrite', store => store.put({ iv, bytes } satisfies Sealed, name))
  },
  async remove(name) {
    await request('readwrite', store => store.delete(name))
  },
}

/** On plain http there is no WebCrypto: there a secret lasts as long as the page. */
function inMemory(): Store<string> {
  const texts = new Map<string, string>()
  return {
    read: async name => texts.get(name),
    write: async (name, text) => void texts.set(name, text),
    remove: async name => void texts.delete(name),
  }
}

export const secrets: Store<string> = globalThis.crypto?.subtle ? sealed : inMemory()

async function key(): Promise<CryptoKey> {
  const kept = await request<CryptoKey | undefined>('readonly', store => store.get('key'))
  if (kept) return kept
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  await request('readwrite', store => store.put(made, 'key'))
  return made
}

async function request<Result>(mode: IDBTransactionMode, ask: (store: IDBObjectStore) => IDBRequest): Promise<Result> {
  const opening = indexedDB.open('secrets', 1)
  opening.onupgradeneeded = () => opening.result.createObjectStore('secrets')
  const database = await done<IDBDatabase>(opening)
  try {
    return await done<Result>(ask(database.transaction('secrets', mode).objectStore('secrets')))
  } finally {
    database.close()
  }
}

const done = <Result>(asked: IDBRequest) =>
  new Promise<Result>((resolve, reject) => {
    asked.onsuccess = () => resolve(asked.result)
    asked.onerror = () => reject(asked.error)
  })
