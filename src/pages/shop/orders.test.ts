import { expect, test } from 'vitest'
import { readOrderReply } from './orders'

test.each([
  ['{"id":"o1","orderNo":"DH1"}', { id: 'o1' }],
  ['{"id":null,"message":"积分不足"}', { refusal: '积分不足' }],
  ['"积分不足"', { refusal: '积分不足' }],
  ['积分不足', { refusal: '积分不足' }],
  ['', { refusal: '订单提交失败，请稍后重试' }],
  ['{}', { refusal: '订单提交失败，请稍后重试' }],
  ['<html><body>Bad gateway</body></html>', { refusal: '订单提交失败，请稍后重试' }],
])('the reply %s to an order', (text, read) => {
  expect(readOrderReply({ text })).toEqual(read)
})
