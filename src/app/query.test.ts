import { expect, test } from 'vitest'
import { encodeQuery } from './query'

test.each([
  [{ title: 'a+b', status: 0, type: '', deptId: null }, 'title=a%2Bb&status=0'],
  [{ ids: [7, 9] }, 'ids[0]=7&ids[1]=9'],
  [{ range: { start: '2024-01-01', end: null }, top: false }, 'range.start=2024-01-01&top=false'],
  [{ list: [{ name: 'x' }, null, { name: 'y' }] }, 'list[0].name=x&list[2].name=y'],
  [['a', 'b'], '[0]=a&[1]=b'],
  [{ title: '100% 会议 & #1 = 好' }, 'title=100%25 会议 %26 %231 = 好'],
  [{}, ''],
])('%j is asked for as %s', (filters, query) => {
  expect(encodeQuery(filters)).toBe(query)
})
