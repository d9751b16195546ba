import { StarFill, StarOutline } from 'antd-mobile-icons'
import { useState } from 'react'
import { loadForSending } from '../../app/loadForSending'
import { apiDelete, apiPost } from '../../app/requests'
import { openScreen } from '../../app/screens'
import { resolveFileUrl } from '../../app/server'
import { useUnseenChanges } from '../../app/unseenChanges'
import { useLoaded } from '../../app/useLoaded'
import { BareButton } from '../../ui/buttons'
import { Html } from '../../ui/Html'
import { Page } from '../../ui/Page'
import { WhenLoaded } from '../../ui/WhenLoaded'
import { ActionBar } from './ActionBar'
import { AnchorBar } from './AnchorBar'
import { Carousel } from './Carousel'
import styles from './ProductDetailPage.module.css'
import { loadProduct } from './products'
import type { Product } from './records'

export const ProductDetailPage = ({ id }: { id: string }) => (
  <Page
    title="商品详情"
    footer={<ActionBar onPress={() => openScreen('OrderConfirmPage', { id })}>立即兑换</ActionBar>}
  >
    <WhenLoaded of={useLoaded(loadProduct, id)}>{product => <ProductView product={product} />}</WhenLoaded>
  </Page>
)

const ProductView = ({ product }: { product: Product }) => (
  <>
    <AnchorBar titles={['商品', '兑换说明', '商品详情']} />
    <section className={styles.section} aria-label="商品">
      <div className={styles.pictures}>
        <Carousel numbered pictures={(product.picList ?? []).map(({ filePath }) => resolveFileUrl(filePath))} />
      </div>
      <div className={styles.head}>
        <span className={styles.price}>
          <b>{product.exchangePoint}</b> 分
        </span>
        <FavoriteMark product={product} />
      </div>
      <h2 className={styles.name}>{product.name}</h2>
      <p className={styles.desc}>{product.desc}</p>
    </section>
    <section className={styles.section} aria-label="兑换说明">
      <h2 className={styles.title}>
        <img src="/assets/img/integral-gold02.png" alt="" />
        兑换说明
      </h2>
      <ol className={styles.steps}>
        {['获取积分', '兑换商品', '填写信息', '⽀付成功'].map(step => (
          <li key={step}>{step}</li>
        ))}
      </ol>
      <p className={styles.note}>单笔订单全省包邮，具体包邮规则以礼品详情为准。</p>
    </section>
    <section className={`${styles.section} ${styles.details}`} aria-label="商品详情">
      <h2 className={styles.title}>
        <img src="/assets/img/icon-file.png" alt="" />
        商品详情
      </h2>
      <Html>{product.content}</Html>
    </section>
  </>
)

function FavoriteMark({ product }: { product: Product }) {
  const [marked, setMarked] = useState(isFavorite(product))
  const load = () => loadProduct(String(product.id))
  useUnseenChanges(async () => setMarked(isFavorite(await load())))
  const toggle = async () => {
    const now = await loadForSending(load) // marked a second time, it would stand among the favourites twice
    const path = `/admin/shop/favorite?productId=${product.id}`
    if (isFavorite(now) === marked) await (marked ? apiDelete(path) : apiPost(path, {}))
    setMarked(!marked)
  }
  return (
    <BareButton className={styles.favorite} aria-pressed={marked} onPress={toggle}>
      {marked ? <StarFill /> : <StarOutline />}
      {marked ? '已收藏' : '收藏'}
    </BareButton>
  )
}

const isFavorite = (product: Product) => product.isFavorite === true
