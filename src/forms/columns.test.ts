import { describe, expect, test } from 'vitest'
import { type ColumnDefinition, isRequired, optionsIn } from './columns'

const phone: ColumnDefinition = { name: '手机号', field: 'phone', displayType: 'text', required: true }

describe('a required field', () => {
  test.each([
    ['stays so while its excuses are missing', {}, true],
    ['… null', { email: null, fax: null }, true],
    ['… or empty', { email: '', fax: [] }, true],
    ['is excused by any of them', { email: '', fax: ['1'] }, false],
    ['… also by a value that means no', { email: false }, false],
    ['… or by a zero', { fax: 0 }, false],
  ])('%s', (_, values, required) => {
    expect(isRequired({ ...phone, requiredMutex: 'email,fax' }, values)).toBe(required)
  })

  test('needs no excuses, and nothing else is required', () => {
    expect(isRequired(phone, {})).toBe(true)
    expect(isRequired({ ...phone, required: undefined }, {})).toBe(false)
  })
})

test.each([
  ['[{"name":"是","value":"1"}]', [{ name: '是', value: '1' }]],
  ['{"name":"是"}', []],
  ['yyyy-MM-dd', []],
  [null, []],
])('the options in %s', (json, options) => {
  expect(optionsIn(json)).toEqual(options)
})
