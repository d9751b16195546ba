import { apiGet } from '../../app/requests'
import { ShippingAddress } from './records'

export const addressPath = '/admin/shop/shipping/address'

export const loadAddresses = async () => ShippingAddress.readList((await apiGet(`${addressPath}/list`)).json())
