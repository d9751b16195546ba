import { expect, test } from 'vitest'
import { encodeQuery } from '../../app/query'
import { askedOf } from './productFilters'

test.each([
  [{}, ''],
  [{ pointRange: '1' }, 'pointStart=0&pointEnd=1000'],
  [{ pointRange: '5', orderBy: '1' }, 'pointStart=5000&pointEnd=10000&orderBy=exchangePoint&orderWay=asc'],
  [{ pointRange: '7', orderBy: '4' }, 'pointStart=20000&orderBy=publishTime&orderWay=desc'],
  [{ pointRange: '', orderBy: '' }, ''],
])('%o asks the server for "%s"', (chosen, question) => {
  expect(encodeQuery(askedOf(chosen))).toBe(question)
})
