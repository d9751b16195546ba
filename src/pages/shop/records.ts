import { AttachFile } from '../../records/files'
import { QzUser } from '../../records/members'
import { bool, double, header, integer, type RecordOf, record, skippedMap, text } from '../../records/record'

const productFields = {
  ...header,
  brand: text,
  code: text,
  name: text,
  thumb: () => AttachFile,
  thumbId: text,
  picList: () => [AttachFile],
  content: text,
  desc: text,
  price: double,
  stock: integer,
  sales: integer,
  category: text,
  exchangePoint: integer,
  supplier: text,
  superintendent: text,
  specList: () => [ProductSpec],
  delete: bool,
  publishStatus: bool,
  publishTime: text,
  isFavorite: bool,
}

export const Product = record(productFields)
export type Product = RecordOf<typeof Product>

const ProductSpec = record({
  ...header,
  productId: text,
  product: () => Product,
  code: text,
  title: text,
  desc: text,
  size: double,
  sizeUnit: text,
  material: text,
  weight: double,
  weightUnit: text,
  color: text,
  sortOrder: integer,
})

const addressFields = {
  ...header,
  userId: text,
  user: () => QzUser,
  recipientName: text,
  recipientPhone: text,
  country: text,
  province: text,
  city: text,
  district: text,
  address: text,
  isDefault: bool,
}

export const ShippingAddress = record(addressFields)
export type ShippingAddress = RecordOf<typeof ShippingAddress>

/** The address as it was when the order was placed. */
export const OrderAddress = record({
  ...addressFields,
  orderId: text,
  addressId: text,
  ShippingAddressSnap: skippedMap,
  shippingAddressJson: text,
})
export type OrderAddress = RecordOf<typeof OrderAddress>

/** The product as it was when the order was placed. */
export const OrderProduct = record({
  ...productFields,
  orderId: text,
  productId: text,
  reviewStatus: bool,
  review: () => OrderReview,
  productSnap: skippedMap,
  productJson: text,
})
export type OrderProduct = RecordOf<typeof OrderProduct>

const OrderReview = record({
  ...header,
  orderId: text,
  productId: text,
  userId: text,
  rating: double,
  comment: text,
  reviewDate: text,
})

export const ShopOrder = record({
  ...header,
  orderNo: text,
  orderDate: text,
  user: () => QzUser,
  userId: text,
  username: text,
  status: text,
  exchangePoint: integer,
  productName: text,
  product: () => OrderProduct,
  shippingAddress: () => OrderAddress,
  quantity: integer,
  phone: text,
  remark: text,
  delete: bool,
  expressNo: text,
  expressCompany: text,
})
export type ShopOrder = RecordOf<typeof ShopOrder>
