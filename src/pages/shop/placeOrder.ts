import { NoAnswer } from '../../app/failures'
import { apiPost } from '../../app/requests'
import { sessionEnd } from '../../app/session'
import { showConfirmDialog } from '../../ui/dialogs'
import { readOrderAnswer } from './orders'
import type { ShopOrder } from './records'

/** The session in which the answer to an order was lost: it may have been placed all the same. */
let unanswered: AbortSignal | undefined

/** Points aren't spent twice without asking, wherever the member orders again. Gives nothing to who then says no. */
export async function placeOrder(order: ShopOrder) {
  const session = sessionEnd()
  if (unanswered === session && !(await showConfirmDialog('刚才的订单可能已经提交，确定要再次提交吗？'))) return
  const reply = await apiPost('/admin/shop/user/order', order).catch(error => {
    if (error instanceof NoAnswer) unanswered = session
    throw error
  })
  const answer = readOrderAnswer(reply)
  if ('id' in answer) unanswered = undefined
  return answer
}
