import { apiDelete } from '../../app/requests'
import { type RecordOf, record, text } from '../../records/record'
import { BareButton } from '../../ui/buttons'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { type RowAction, runRowAction } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import styles from './FavoritesPage.module.css'
import { openProduct, ProductCard } from './ProductCard'
import { Product } from './records'

const Favorite = record({ id: text, product: () => Product })
type Favorite = RecordOf<typeof Favorite>

export function FavoritesPage() {
  const list = usePagedList({ path: '/admin/shop/favorite/page', record: Favorite })
  /** Its own page may have taken it from the favourites. */
  const open = async ({ product }: Favorite) => {
    if (product) await openProduct(product)
    list.update()
  }
  return (
    <ListPageScaffold grid title="我的收藏" list={list} endMark="never" onOpen={open}>
      {favorite =>
        favorite.product && (
          <ProductCard square product={favorite.product}>
            <BareButton className={styles.cancel} onPress={() => runRowAction(list, cancel, favorite)}>
              取消收藏
            </BareButton>
          </ProductCard>
        )
      }
    </ListPageScaffold>
  )
}

const cancel: Omit<RowAction<Favorite>, 'label'> = {
  offered: () => true,
  question: '确定要取消收藏吗？',
  send: ({ product }) => apiDelete(`/admin/shop/favorite?productId=${product?.id}`),
}
