import { apiGet } from '../../app/requests'
import { Product } from './records'

export const loadProduct = async (id: string) => Product.read((await apiGet(`/admin/shop/product?id=${id}`)).json())
