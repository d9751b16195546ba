import type { ReactNode } from 'react'
import { openScreen } from '../../app/screens'
import { resolveFileUrl } from '../../app/server'
import styles from './ProductCard.module.css'
import type { Product } from './records'

export const openProduct = ({ id }: { id: string | null }) => openScreen('ProductDetailPage', { id: id ?? '' })

interface ProductCardProps {
  product: Product
  /** A square picture instead of a higher one. */
  square?: boolean
  /** Stands beside the price. */
  children?: ReactNode
}

/** What makes a member want it: picture, name and price. Whoever shows it opens the product. */
export const ProductCard = ({ product, square, children }: ProductCardProps) => (
  <div className={styles.card}>
    <div className={styles.picture} data-square={square}>
      <img src={resolveFileUrl(product.thumb?.filePath) || undefined} alt="" loading="lazy" />
    </div>
    <h3 className={styles.name}>{product.name}</h3>
    <div className={styles.foot}>
      <Price points={product.exchangePoint} />
      {children}
    </div>
  </div>
)

const Price = ({ points }: { points: number | null }) => (
  <span className={styles.price}>
    <img src="/assets/img/integral-gold01.png" alt="" />
    {points}分
  </span>
)

/** Products on a page that scrolls as a whole. */
export const ProductGrid = ({ products, square }: { products: readonly Product[]; square?: boolean }) => (
  <div className={styles.grid}>
    {products.map((product, place) => (
      <button key={product.id ?? place} type="button" onClick={() => openProduct(product)}>
        <ProductCard product={product} square={square} />
      </button>
    ))}
  </div>
)
