import type { FastifyInstance } from 'fastify'
import { customerOf, newOrder, orderStatuses, reading } from '../data/customers.ts'
import { banners, products } from '../data/goods.ts'
import { shopNotices } from '../data/shopNotices.ts'
import type { Family } from '../family.ts'
import { balanceOf, pointsOf } from '../points.ts'
import { found, matching, pageOf, type Query, queryOf, Refusal } from '../rows.ts'
import { memberOf } from '../sessions.ts'
import { type Row, timeText, type World } from '../world.ts'

export const shop: Family = {
  routes(api, world) {
    for (const routes of [productRoutes, favoriteRoutes, addressRoutes, orderRoutes, pointRoutes, noticeRoutes])
      routes(api, world)
  },
}

function productRoutes(api: FastifyInstance, world: World) {
  const offered = ({ pointStart, pointEnd, orderBy, orderWay, ...query }: Query) => {
    const [least, most] = [Number(pointStart ?? 0), Number(pointEnd ?? Number.POSITIVE_INFINITY)]
    const rows = matching(world.of(products), query).filter(
      ({ exchangePoint }) => Number(exchangePoint) >= least && Number(exchangePoint) <= most,
    )
    if (orderBy) rows.sort((one, other) => compare(one[orderBy], other[orderBy]) * (orderWay === 'desc' ? -1 : 1))
    return rows
  }
  api.get('/admin/shop/product/list', async request => offered(queryOf(request)))
  api.get('/admin/shop/product/page', async request => {
    const { limit, offset, ...query } = queryOf(request)
    return pageOf(offered(query), { limit, offset })
  })
  api.get('/admin/shop/product/exchange/page', async request => {
    const { limit, offset, ...query } = queryOf(request)
    const point = balanceOf(memberOf(request, world), world)
    const affordable = offered(query).filter(({ exchangePoint }) => Number(exchangePoint) <= point)
    return pageOf(affordable, { limit, offset })
  })
  api.get('/admin/shop/product', async request => {
    const product = found(world.of(products), queryOf(request).id)
    return { ...product, isFavorite: customerOf(request, world).favorites.some(each => each.product === product) }
  })
}

const compare = (one: unknown, other: unknown) => String(one).localeCompare(String(other), 'en', { numeric: true })

function favoriteRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/shop/favorite/page', async request => pageOf(customerOf(request, world).favorites, queryOf(request)))
  api.post('/admin/shop/favorite', async request => {
    const product = found(world.of(products), queryOf(request).productId)
    customerOf(request, world).favorites.unshift({ id: world.newId(), product })
    return {}
  })
  api.delete('/admin/shop/favorite', async request => {
    const customer = customerOf(request, world)
    const { productId } = queryOf(request)
    customer.favorites = customer.favorites.filter(({ product }) => (product as Row).id !== productId)
    return {}
  })
}

function addressRoutes(api: FastifyInstance, world: World) {
  const path = '/admin/shop/shipping/address'
  const makeDefault = (addresses: Row[], chosen: Row) => {
    for (const address of addresses) address.isDefault = address === chosen
  }
  api.get(`${path}/list`, async request => customerOf(request, world).addresses)
  api.get(path, async request => found(customerOf(request, world).addresses, queryOf(request).id))
  api.post(path, async request => {
    const { addresses } = customerOf(request, world)
    const posted = request.body as Row
    const address: Row = posted.id ? found(addresses, posted.id) : { id: world.newId() }
    if (!posted.id) addresses.push(address)
    Object.assign(address, posted, { id: address.id })
    if (address.isDefault) makeDefault(addresses, address)
    return address
  })
  api.post(`${path}/default`, async request => {
    const { addresses } = customerOf(request, world)
    makeDefault(addresses, found(addresses, queryOf(request).id))
    return {}
  })
  api.delete(path, async request => {
    const { addresses } = customerOf(request, world)
    addresses.splice(addresses.indexOf(found(addresses, queryOf(request).id)), 1)
    return {}
  })
}

function orderRoutes(api: FastifyInstance, world: World) {
  const path = '/admin/shop/user/order'
  api.get(`${path}/page`, async request => pageOf(customerOf(request, world).orders, queryOf(request)))
  api.get(`${path}/stats/status`, async request => {
    const { orders } = customerOf(request, world)
    return Object.values(orderStatuses).map(status => ({
      status,
      statusCount: orders.filter(order => order.status === status).length,
    }))
  })

  /** Nobody packs parcels here: one is on its way once its member has looked at the order a second time. */
  api.get(path, async request => {
    const order = found(customerOf(request, world).orders, queryOf(request).id)
    const seen = { ...order }
    const looked = world.of(lookedAt)
    if (looked.has(order) && order.status === orderStatuses.waiting) order.status = orderStatuses.sent
    looked.add(order)
    return seen
  })

  api.post(path, async request => {
    const customer = customerOf(request, world)
    const { product: wished, shippingAddress } = request.body as { product?: Row; shippingAddress?: Row }
    const product = found(world.of(products), String(wished?.productId))
    const price = Number(product.exchangePoint)
    if (!customer.addresses.some(({ id }) => id === shippingAddress?.addressId))
      throw new Refusal(500, '收货地址不存在')
    if (Number(product.stock) < 1) throw new Refusal(500, '该商品已兑完，请看看其他商品')
    if (balanceOf(memberOf(request, world), world) < price) return { message: '您的积分不足，多读文章可以获取积分' }
    product.stock = Number(product.stock) - 1
    const order = newOrder(product, shippingAddress, timeText(new Date()))
    customer.orders.unshift(order)
    return order
  })

  api.post(`${path}/confirmReceipt`, async request => {
    const order = found(customerOf(request, world).orders, queryOf(request).id)
    if (order.status !== orderStatuses.sent) throw new Refusal(500, '该订单不在待收货状态')
    order.status = orderStatuses.received
    return {}
  })
}

const lookedAt = () => new Set<Row>()

function pointRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/shop/point/user', async request => balanceOf(memberOf(request, world), world))
  api.get('/admin/shop/point/page', async request =>
    pageOf(pointsOf(memberOf(request, world), world), queryOf(request)),
  )

  api.post('/admin/shop/point/claim', async request => {
    const { referId = '' } = queryOf(request)
    const { readings } = customerOf(request, world)
    if (!readings.some(each => each.referId === referId)) readings.unshift(reading(referId, timeText(new Date())))
    return {}
  })
}

function noticeRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/web/directive/block', async () => ({ dataList: banners }))
  api.get('/admin/web/directive/content/list', async request =>
    world.of(shopNotices).slice(0, Number(queryOf(request).count)),
  )
  api.get('/admin/web/directive/content', async request => found(world.of(shopNotices), queryOf(request).id))
}
