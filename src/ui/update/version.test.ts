import { expect, test } from 'vitest'
import { compareVersions } from './compareVersions'
import { formatFileSize } from './fileSize'

test.each([
  ['1.2.10', '1.2.9', 1],
  ['2.0.0', '1.10.0', 1],
  ['2.0', '1.9.9', 1],
  ['2', '2.0.0', 0],
  ['1.9.9', '2.0', -1],
])('%s against %s', (one, other, order) => {
  expect(Math.sign(compareVersions(one, other))).toBe(order)
})

test('a version that is none is never compared', () => {
  expect(() => compareVersions('2.0-beta', '1.0')).toThrow()
})

test.each([
  [0, '0 B'],
  [1023, '1,023 B'],
  [1024, '1 KB'],
  [1536, '1.5 KB'],
  [1_572_864, '1.5 MB'],
])('%d bytes are %s', (bytes, text) => {
  expect(formatFileSize(bytes)).toBe(text)
})
