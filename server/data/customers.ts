import type { FastifyRequest } from 'fastify'
import { memberOf } from '../sessions.ts'
import { daysFrom, pick, type Row, type World } from '../world.ts'
import { accounts } from './accounts.ts'
import { products } from './goods.ts'

/** What a member has in the shop. */
interface Customer {
  favorites: Row[]
  addresses: Row[]
  orders: Row[]
  /** What was read for points, the newest first. */
  readings: Row[]
}

const customers = () => new Map<string, Customer>()

export const customerOf = (request: FastifyRequest, world: World) => customer(memberOf(request, world), world)

/** The first account has used the shop for long, the others come new. */
export function customer({ id, username }: Row, world: World): Customer {
  const known = world.of(customers)
  const found = known.get(id) ?? (username === accounts[0]?.username ? regular(world) : newcomer())
  known.set(id, found)
  return found
}

const newcomer = (): Customer => ({ favorites: [], addresses: [], orders: [], readings: [] })

export const orderStatuses = { waiting: '17502', sent: '17503', received: '17510' }

const person = { recipientName: '林晓雯', recipientPhone: '15400000001', province: '澄原省', city: '云汀市' }
const home = { ...person, id: 'address-1', district: '鹤洲区', address: '听荷路188号3幢502室', isDefault: false }
const work = { ...person, id: 'address-2', district: '上汀区', address: '长堤路88号市第一医院收发室', isDefault: true }

function regular(world: World): Customer {
  const goods = world.of(products).filter(({ exchangePoint }) => Number(exchangePoint) < 700)
  const orders = Array.from({ length: 23 }, (_, index) => {
    const status = ['sent', 'waiting', 'sent'][index] ?? 'received'
    const order = newOrder(
      pick(goods, index * 5 + 1),
      { ...home, addressId: home.id },
      daysFrom(world, -0.7 - index * 4),
    )
    return { ...order, id: `order-${index + 1}`, status: orderStatuses[status as keyof typeof orderStatuses] }
  })
  return {
    favorites: [2, 9, 14, 21].map(place => ({ id: `favorite-${place}`, product: pick(goods, place) })),
    addresses: [{ ...home }, { ...work }],
    orders,
    readings: Array.from({ length: 34 }, (_, index) =>
      reading(`article-${index}`, daysFrom(world, -0.2 - index * 1.7)),
    ),
  }
}

export function newOrder(product: Row, shippingAddress: unknown, crTime: string): Row {
  const { id: productId, content: _, ...ordered } = product
  const orderNo = `DH${crTime.replace(/\D/g, '')}${productId.replace(/\D/g, '').padStart(3, '0')}`
  return {
    id: orderNo,
    crTime,
    orderNo,
    status: orderStatuses.waiting,
    exchangePoint: product.exchangePoint,
    productName: product.name,
    product: { ...ordered, id: `${orderNo}-1`, productId },
    shippingAddress,
  }
}

export const reading = (referId: string, crTime: string): Row => ({ id: `read-${referId}`, referId, crTime })
