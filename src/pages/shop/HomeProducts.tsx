import { RightOutline } from 'antd-mobile-icons'
import { encodeQuery } from '../../app/query'
import { apiGet } from '../../app/requests'
import { openScreen } from '../../app/screens'
import { EmptyView } from '../../ui/EmptyView'
import { LoadFailure } from '../../ui/LoadFailure'
import { Loading } from '../../ui/Loading'
import { PagedList, type PageRequest } from '../../ui/lists/PagedList'
import { useList } from '../../ui/lists/usePagedList'
import styles from './HomeProducts.module.css'
import { ProductGrid } from './ProductCard'
import { type PointRange, pointRanges } from './pointRanges'
import { Product } from './records'
import { Heading } from './shopLook'

/** Comes whole, as far as the range of points goes that the member has chosen. */
export function HomeProducts() {
  const list = useList(() => new PagedList(loadProducts, {}, Number.MAX_SAFE_INTEGER))
  const { items, phase, rows, query } = list.state
  return (
    <>
      <PointRanges chosen={query.pointStart} onChoose={range => list.ask({ ...range })} />
      <section className={styles.products}>
        <header>
          <Heading>积分兑换</Heading>
          <button type="button" onClick={() => openScreen('ProductListPage')}>
            更多
            <RightOutline />
          </button>
        </header>
        <div className={styles.shelf} data-outdated={rows === 'outdated'}>
          {items.length > 0 && <ProductGrid products={items} />}
          {items.length === 0 && phase === 'loading' && <Loading />}
          {items.length === 0 && phase === 'failed' && <LoadFailure onRetry={() => list.refresh()} />}
          {items.length === 0 && phase === 'ready' && <EmptyView />}
        </div>
      </section>
    </>
  )
}

async function loadProducts({ query }: PageRequest) {
  const reply = await apiGet(`/admin/shop/product/list?${encodeQuery(query)}`)
  return { items: Product.readList(reply.json()) }
}

interface PointRangesProps {
  /** Where the chosen range starts. */
  chosen: unknown
  onChoose: (range: PointRange) => void
}

/** A second tap on the chosen range shows everything again. */
const PointRanges = ({ chosen, onChoose }: PointRangesProps) => (
  <div className={styles.ranges}>
    <h2>分值浏览</h2>
    <div>
      {pointRanges.map(({ name, ...range }) => {
        const isChosen = range.pointStart === chosen
        return (
          <button
            key={name}
            type="button"
            aria-pressed={isChosen}
            onClick={() => onChoose(isChosen ? { pointStart: null, pointEnd: null } : range)}
          >
            {name}
          </button>
        )
      })}
    </div>
  </div>
)
