import { expect, test } from 'vitest'
import { workflowStatusTag } from './workflowStatusTag'

test.each([
  ['init', '待审核', 'red'],
  ['processing', '审核中', 'orange'],
  ['succ', '不通过', 'green'],
  ['', '上报审核', 'green'],
  ['fail', '不通过', 'gray'],
  ['fail', '退回', 'red'],
  ['fail', '不同意', 'black'],
  [null, '退回', 'red'],
  ['other', '其他', undefined],
  ['succ', null, undefined],
  [undefined, undefined, undefined],
])('%s with the outcome %s is %s', (state, outcome, color) => {
  expect(workflowStatusTag(state, outcome)?.props).toEqual(color && { color, children: outcome })
})
