import { BillOutline, ShopbagOutline, TruckOutline } from 'antd-mobile-icons'
import { loadRecord, useLoaded } from '../../app/useLoaded'
import { Page } from '../../ui/Page'
import { WhenLoaded } from '../../ui/WhenLoaded'
import styles from './OrderDetailPage.module.css'
import { OrderCard, OrderedProduct, openOrdered, Paid, Recipient } from './orderParts'
import { detailTag, orderStatuses } from './orderStatuses'
import { ShopOrder } from './records'
import { Band } from './shopLook'

export const OrderDetailPage = ({ id }: { id: string }) => (
  <Page title="订单详情">
    <WhenLoaded of={useLoaded(loadOrder, id)}>{order => <OrderView order={order} />}</WhenLoaded>
  </Page>
)

const loadOrder = (id: string) => loadRecord(ShopOrder, `/admin/shop/user/order?id=${id}`)

const OrderView = ({ order }: { order: ShopOrder }) => (
  <Band height={220}>
    <h2 className={styles.status}>{orderStatuses[order.status ?? '']}</h2>
    <OrderCard icon={<TruckOutline />} title="配送信息">
      <div className={styles.recipient}>
        <Recipient to={order.shippingAddress} />
      </div>
    </OrderCard>
    <OrderCard icon={<ShopbagOutline />} title="商品信息" corner={detailTag(order.status)}>
      <OrderedProduct thumb={order.product?.thumb} name={order.productName} end="x1" onTap={openOrdered(order)} />
      <Paid points={order.exchangePoint} />
    </OrderCard>
    <OrderCard icon={<BillOutline />} title="订单信息">
      <dl className={styles.facts}>
        <dt>订单编号</dt>
        <dd>{order.orderNo}</dd>
        <dt>创建时间</dt>
        <dd>{order.crTime}</dd>
      </dl>
    </OrderCard>
  </Band>
)
