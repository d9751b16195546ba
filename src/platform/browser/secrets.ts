import type { Store } from '../interface'

/** Texts encrypted with a key that the browser keeps and never hands out. Where there is none, no key is asked for. */
const sealed: Store<string> = {
  async read(name) {
    const secret = localStorage.getItem(placeOf(name))
    if (!secret) return undefined
    const bytes = Uint8Array.from(atob(secret), character => character.charCodeAt(0))
    const text = await crypto.subtle.decrypt(cipher(bytes.slice(0, ivLength)), await key(), bytes.slice(ivLength))
    return new TextDecoder().decode(text)
  },
  async write(name, text) {
    const iv = crypto.getRandomValues(new Uint8Array(ivLength))
    const bytes = await crypto.subtle.encrypt(cipher(iv), await key(), new TextEncoder().encode(text))
    localStorage.setItem(placeOf(name), btoa(String.fromCharCode(...iv, ...new Uint8Array(bytes))))
  },
  async remove(name) {
    localStorage.removeItem(placeOf(name))
  },
}

const ivLength = 12
const cipher = (iv: BufferSource) => ({ name: 'AES-GCM', iv })
const placeOf = (name: string) => `sealed.${name}`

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

/** Only a database can hold a key that nobody may read. */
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
