import { expect, test } from 'vitest'
import { readTyped } from './wholeNumber'

test.each([
  ['12', '12', '12'],
  ['约１2人', '12', '12'],
  ['2.', '2.', '2'],
  ['2.5', '2.', '2'],
  ['２．５', '2.', '2'],
  ['2。5', '2.', '2'],
  ['.5', '.', null],
  ['', '', null],
])('of "%s" the box shows "%s" and the record gets %s', (text, shown, digits) => {
  expect(readTyped(text)).toEqual({ shown, digits })
})
