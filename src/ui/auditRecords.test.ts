import { expect, test } from 'vitest'
import { auditStatusSentence, signatureOf } from './auditRecords'

test.each([
  [1, undefined, '正在审核'],
  [2, undefined, '恭喜！你上报的信息已审核通过。'],
  [3, undefined, '你上报的信息未审核通过。'],
  [4, '提交的活动申请', '你提交的活动申请已被退回。'],
  [5, undefined, '你上报的信息已发布。'],
  [null, undefined, '正在审核'],
])('status %s of %s reads "%s"', (status, subject, sentence) => {
  expect(auditStatusSentence(status, subject)).toBe(sentence)
})

test.each([
  [{ deptSign: 'a.png' }, 'a.png'],
  [{ deptSign: 'a.png', signature: 'b.png' }, 'b.png'],
  [{ deptSign: 'a.png', signature: '' }, 'a.png'],
  [{ auditRemark: '同意' }, ''],
  [null, ''],
])('the signature in %o is "%s"', (result, path) => {
  expect(signatureOf(result)).toBe(path)
})
