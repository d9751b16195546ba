import type { Store } from '../interface'

export const settings: Store<unknown> = {
  async read(key) {
    const text = localStorage.getItem(key)
    return text === null ? undefined : JSON.parse(text)
  },
  async write(key, value) {
    localStorage.setItem(key, JSON.stringify(value))
  },
  async remove(key) {
    localStorage.removeItem(key)
  },
}
