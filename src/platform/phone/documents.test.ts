import type { HttpOptions } from '@capacitor/core'
import { beforeEach, expect, test, vi } from 'vitest'
import { documents } from './documents'

const url = 'https://server.example/static/admin/file/1.pdf'
const { signal } = new AbortController()

let stored = Buffer.alloc(0)
let version = 'first'
let tellsLength = true
const ranges: string[] = []

vi.mock('@capacitor/core', () => ({ registerPlugin: vi.fn(), CapacitorHttp: { request: reply } }))

/** A server that sends parts, through a phone that writes them as lines of text. */
async function reply({ headers = {} }: HttpOptions) {
  ranges.push(headers.Range ?? '')
  if (!headers.Range) return { status: 200, headers: {}, data: stored.toString('base64') }
  if (!stored.length) return { status: 416, headers: { 'Content-Range': 'bytes */0' }, data: '' }
  const [, from, to] = headers.Range.match(/^bytes=(\d+)-(\d+)$/) ?? []
  const part = stored.subarray(Number(from), Number(to) + 1)
  return {
    status: 206,
    headers: { 'Content-Range': `bytes ${from}-${to}/${tellsLength ? stored.length : '*'}`, ETag: version },
    data: part.toString('base64').replace(/.{76}/g, '$&\n'),
  }
}

beforeEach(() => {
  stored = Buffer.from(Array.from({ length: 2_300_000 }, (_, index) => index % 251))
  ranges.length = 0
})

test('a long document comes in pieces and is whole', async () => {
  const reply = await documents.fetch(url, { signal })
  expect([reply.status, reply.url, reply.headers.get('content-length')]).toEqual([200, url, '2300000'])
  expect(Buffer.from(await reply.arrayBuffer()).equals(stored)).toBe(true)
  expect(ranges).toHaveLength(3)
})

test('a document that changes while it comes is no document', async () => {
  const reply = await documents.fetch(url, { signal })
  version = 'second'
  await expect(reply.arrayBuffer()).rejects.toThrow(TypeError)
})

test.each([
  ['an empty document', 0, true],
  ['a document of unknown length', 2_300_000, false],
])('%s has no pieces and comes whole', async (_, length, told) => {
  stored = stored.subarray(0, length)
  tellsLength = told
  const reply = await documents.fetch(url, { signal })
  expect(reply.status).toBe(200)
  expect(Buffer.from(await reply.arrayBuffer()).equals(stored)).toBe(true)
})
