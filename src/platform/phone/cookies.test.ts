import { expect, test, vi } from 'vitest'
import { beginExchange, cookies } from './cookies'

const writeCookie = vi.hoisted(() => vi.fn())

vi.mock('@capacitor/core', () => ({
  registerPlugin: () => ({ writeCookie }),
  CapacitorCookies: { setCookie: vi.fn(), deleteCookie: vi.fn() },
}))

test('a reply changes every cookie but those that the app has changed meanwhile', () => {
  const url = 'https://server.example/qzapp/admin/user'
  const keepCookies = beginExchange()
  cookies.remove('session')
  keepCookies(url, 'lang=zh; Expires=Thu,31 Dec 2026 08:00:00 GMT; Path=/,session=late; Path=/,route=a=b')
  expect(writeCookie.mock.calls.map(([{ cookie }]) => cookie)).toEqual([
    'lang=zh; Expires=Thu,31 Dec 2026 08:00:00 GMT; Path=/',
    'route=a=b',
  ])
})
