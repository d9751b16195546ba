import type { ReactNode } from 'react'
import { resolveFileUrl } from '../../app/server'
import styles from './orderParts.module.css'
import { openProduct } from './ProductCard'
import type { OrderAddress, Product, ShippingAddress, ShopOrder } from './records'

interface HeadProps {
  icon: ReactNode
  title: string
  /** At the right end. */
  corner?: ReactNode
}

export const OrderHead = ({ icon, title, corner }: HeadProps) => (
  <header className={styles.head}>
    {icon}
    <h2>{title}</h2>
    {corner}
  </header>
)

/** One matter of an order. */
export const OrderCard = ({ children, ...head }: HeadProps & { children: ReactNode }) => (
  <section className={styles.card}>
    <OrderHead {...head} />
    {children}
  </section>
)

type Destination = Pick<
  ShippingAddress | OrderAddress,
  'recipientName' | 'recipientPhone' | 'province' | 'city' | 'district' | 'address'
>

export const Recipient = ({ to }: { to: Destination | null | undefined }) => (
  <div className={styles.recipient}>
    <b>
      {to?.recipientName}
      <span>{to?.recipientPhone}</span>
    </b>
    <p>{[to?.province, to?.city, to?.district, to?.address].join('')}</p>
  </div>
)

interface OrderedProductProps {
  thumb: Product['thumb'] | undefined
  name: string | null | undefined
  /** Below the name. */
  note?: ReactNode
  /** Behind it. */
  end?: string
  onTap?: () => unknown
}

export const OrderedProduct = ({ thumb, name, note, end, onTap }: OrderedProductProps) => (
  <button type="button" className={styles.product} disabled={!onTap} onClick={onTap}>
    <span className={styles.picture}>
      <img src={resolveFileUrl(thumb?.filePath) || undefined} alt="" />
    </span>
    <span className={styles.about}>
      <b>{name}</b>
      {note}
    </span>
    {end}
  </button>
)

/** What a tap on an ordered product opens; nothing where the shop doesn't know it any more. */
export const openOrdered = ({ product }: ShopOrder) => {
  const id = product?.productId
  return id ? () => openProduct({ id }) : undefined
}

export const Paid = ({ points }: { points: number | null | undefined }) => (
  <div className={styles.paid}>
    <b>实付款</b>
    <span>
      <b>{points}</b> 分
    </span>
  </div>
)
