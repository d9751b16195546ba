import { loadRecord } from '../../app/useLoaded'
import { Product } from './records'

export const loadProduct = (id: string) => loadRecord(Product, `/admin/shop/product?id=${id}`)
