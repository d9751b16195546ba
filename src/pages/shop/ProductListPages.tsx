import { encodeQuery } from '../../app/query'
import { apiGet } from '../../app/requests'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { PagedList, type PageRequest } from '../../ui/lists/PagedList'
import { readPage, useList } from '../../ui/lists/usePagedList'
import { openProduct, ProductCard } from './ProductCard'
import { askedOf, productFilters } from './productFilters'
import { Product } from './records'

const categories = [
  { name: '全部', value: '' },
  { name: '出版图书', value: 'CBTS' },
  { name: '视频专区', value: 'SPZQ' },
  { name: '生活服务', value: 'SHFW' },
  { name: '百货生鲜', value: 'BHSX' },
]

interface Wanted {
  /** Without it the member can choose one. */
  category?: string
  name?: string
}

export const ProductListPage = (wanted: Wanted) => (
  <ProductList title="商品列表" path="/admin/shop/product/page" {...wanted} />
)

/** What the member's points are enough for. */
export const ExchangeableProductsPage = () => <ProductList title="我能兑换" path="/admin/shop/product/exchange/page" />

function ProductList({ title, path, category, name }: Wanted & { title: string; path: string }) {
  const list = useList(
    () => new PagedList(request => loadProducts(path, request), { category: category ?? '', name: name ?? '' }),
  )
  return (
    <ListPageScaffold
      grid
      title={title}
      list={list}
      searchKey="name"
      tabs={category === undefined ? categories : undefined}
      tabKey="category"
      filters={productFilters}
      endMark="never"
      onOpen={openProduct}
    >
      {product => <ProductCard product={product} />}
    </ListPageScaffold>
  )
}

async function loadProducts(path: string, { limit, offset, query, filterValues }: PageRequest) {
  const question = encodeQuery({ limit, offset, ...query, ...askedOf(filterValues) })
  return readPage((await apiGet(`${path}?${question}`)).json(), Product)
}
