import type { Reply } from '../../app/requests'
import { OrderAddress, OrderProduct, type Product, type ShippingAddress, ShopOrder } from './records'

/** An order keeps the address as it is today, whatever becomes of it. */
export const orderAddressOf = (address: ShippingAddress): OrderAddress => ({
  ...OrderAddress.create(),
  addressId: address.id,
  recipientName: address.recipientName,
  recipientPhone: address.recipientPhone,
  province: address.province,
  city: address.city,
  district: address.district,
  address: address.address,
})

/** One piece of one product; the server adds all the rest. */
export const newOrder = (product: Product, address: ShippingAddress): ShopOrder => ({
  ...ShopOrder.create(),
  exchangePoint: product.exchangePoint,
  product: {
    ...OrderProduct.create(),
    productId: product.id,
    name: product.name,
    code: product.code,
    thumb: product.thumb,
  },
  shippingAddress: orderAddressOf(address),
})

interface Accepted {
  id: string
}

/** A reply without the new order's id is a refusal, in words or as a record that holds them. */
export function readOrderReply({ text }: Pick<Reply, 'text'>): Accepted | { refusal: string } {
  const reply = parse(text)
  if (reply?.id) return { id: String(reply.id) }
  const words = typeof reply === 'string' ? reply : (reply?.message ?? reply?.err)
  return { refusal: typeof words === 'string' && words ? words : '订单提交失败，请稍后重试' }
}

function parse(text: string) {
  try {
    return JSON.parse(text)
  } catch {
    return /^\s*</.test(text) ? undefined : text // a page of the web server says nothing to members
  }
}
