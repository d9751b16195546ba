import { expect, test } from 'vitest'
import { type ApprovalField, approvalBody, isApprovalFieldVisible } from './approvalFields'

const field = (relation: Partial<ApprovalField>): ApprovalField => ({
  name: '下一环节',
  field: 'next',
  displayType: 'taskKeyList',
  ...relation,
})

test.each<[attr: string | null, op: string | null, reference: string | null, values: object, visible: boolean]>([
  [null, null, null, {}, true],
  ['status', null, 'succ', { status: 'succ' }, true],
  ['status', '1', 'succ', { status: 'fail' }, false],
  ['status', '1', 'succ', {}, false],
  ['status', '1', null, {}, true],
  ['open', '1', 'true', { open: true }, true],
  ['one,other', '1', 'a', { one: 'b', other: 'a' }, true],
  ['one,other', '1', 'a', { one: 'b' }, false],
  ['', '1', 'a', { one: 'a' }, false],
  ['status', '2', 'succ', { status: 'fail' }, true],
  ['status', '2', 'succ', { status: 'succ' }, false],
  ['status', '2', 'succ', {}, true],
  ['days', '3', '3', { days: '10' }, true],
  ['days', '3', '3', { days: 3 }, false],
  ['days', '4', '3', { days: ' 3 ' }, true],
  ['days', '5', '3', { days: '2.5' }, true],
  ['days', '5', '3', { days: '' }, false],
  ['days', '6', '3', {}, false],
  ['days', '6', null, { days: '3' }, false],
  ['other', '7', null, {}, true],
  ['status', '8', 'succ', { status: 'succ' }, false],
])('a field that depends on "%s" by rule %s with %s, given %o: %s', (attr, op, reference, values, visible) => {
  const relation = { relationAttr: attr, relationAttrOp: op, relationAttrValue: reference }
  expect(isApprovalFieldVisible(field(relation), { ...values })).toBe(visible)
})

test('a decision against the next step ends the approval, in what is sent only', () => {
  const fields = [field({ relationAttr: 'status', relationAttrValue: 'succ' })]
  const chosen = { next: 'leader', nextTaskDefinitionKeyTitle: '分管领导审批' }
  const refused = { status: 'fail', ...chosen }
  expect(approvalBody(fields, refused)).toEqual({
    status: 'fail',
    next: 'leader',
    nextTaskDefinitionKey: 'EndEvent',
    nextTaskDefinitionKeyTitle: null,
  })
  expect(refused).toEqual({ status: 'fail', ...chosen })
  for (const values of [{ status: 'succ', ...chosen }, chosen]) expect(approvalBody(fields, values)).toEqual(values)
})
