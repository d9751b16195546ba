import { expect, test } from 'vitest'
import { settledFields, wonBy } from './awards'

test('where a winner comes from can be entered for somebody with a name who is no member', () => {
  const origin = ['deptId', 'awardUserQzJob', 'awardUserUnitName', 'awardUserJob']
  expect(settledFields({})).toEqual(origin)
  expect(settledFields({ awardUserName: '' })).toEqual(origin)
  expect(settledFields({ awardUserName: '方小满' })).toEqual([])
  expect(settledFields(wonBy({ id: 'u1', realname: '林晓雯' }))).toEqual(['awardUserName', ...origin])
  expect(settledFields(wonBy({}))).toEqual(origin)
})
