import { expect, test } from 'vitest'
import { type FieldFormat, validateFieldValue } from './validation'

const code: FieldFormat = { dataFormat: 'other', regExp: '^[A-Z]{2}\\d{4}$', regTip: '两个字母和四位数字' }

test.each<[value: unknown, format: FieldFormat, message: string | undefined]>([
  [null, {}, '不能为空'],
  ['', {}, '不能为空'],
  [[], {}, '不能为空'],
  ['', { dataFormat: 'phone' }, '不能为空'],
  [0, {}, undefined],
  [false, {}, undefined],
  ['139', { dataFormat: 'phone' }, '格式有误'],
  ['15400001234', { dataFormat: 'phone' }, undefined],
  ['0300-87654321', { dataFormat: 'mobilePhone' }, undefined],
  ['AB12', code, '两个字母和四位数字'],
  ['AB12', { ...code, regTip: null }, '格式有误'],
  ['AB1234', code, undefined],
  ['AB12', { ...code, regExp: '(' }, undefined],
])('%o as %o: %s', (value, format, message) => {
  expect(validateFieldValue(value, format)).toBe(message)
})
