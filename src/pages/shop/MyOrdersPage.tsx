import { ShopbagOutline } from 'antd-mobile-icons'
import { apiPost } from '../../app/requests'
import { openScreen } from '../../app/screens'
import { ConfirmReceiptButton, OrderDetailButton } from '../../ui/buttons'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { type RowAction, runRowAction } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import styles from './MyOrdersPage.module.css'
import { OrderedProduct, OrderHead, openOrdered, Paid } from './orderParts'
import { listTag, orderStatuses } from './orderStatuses'
import { ShopOrder } from './records'

const tabs = [{ name: '全部', value: '' }, ...Object.entries(orderStatuses).map(([value, name]) => ({ name, value }))]

export function MyOrdersPage({ status = '' }: { status?: string }) {
  const list = usePagedList({ path: '/admin/shop/user/order/page', record: ShopOrder, query: { status } })
  return (
    <ListPageScaffold title="我的订单" list={list} tabs={tabs} endMark="always">
      {order => (
        <div className={styles.order}>
          <OrderHead icon={<ShopbagOutline />} title="商品信息" corner={listTag(order.status)} />
          <OrderedProduct thumb={order.product?.thumb} name={order.product?.name} onTap={openOrdered(order)} />
          <Paid points={order.exchangePoint} />
          <footer className={styles.actions}>
            <OrderDetailButton onPress={() => openScreen('OrderDetailPage', { id: order.id ?? '' })} />
            {receipt.offered(order) && <ConfirmReceiptButton onPress={() => runRowAction(list, receipt, order)} />}
          </footer>
        </div>
      )}
    </ListPageScaffold>
  )
}

const receipt: Omit<RowAction<ShopOrder>, 'label'> = {
  offered: ({ status }) => status === '17503',
  question: '确定已收到货物了吗？',
  send: ({ id }) => apiPost(`/admin/shop/user/order/confirmReceipt?id=${id}`, {}),
  change: () => ({ status: '17510' }),
  reorders: true,
}
