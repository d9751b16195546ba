import { screensOf } from '../screensOf'

export const shopScreens = {
  ...screensOf(() => import('../../pages/shop/AddressListPage'), 'AddressListPage'),
  ...screensOf(() => import('../../pages/shop/ProductListPages'), 'ExchangeableProductsPage', 'ProductListPage'),
  ...screensOf(() => import('../../pages/shop/FavoritesPage'), 'FavoritesPage'),
  ...screensOf(() => import('../../pages/shop/MyOrdersPage'), 'MyOrdersPage'),
  ...screensOf(() => import('../../pages/shop/OrderConfirmPage'), 'OrderConfirmPage'),
  ...screensOf(() => import('../../pages/shop/OrderDetailPage'), 'OrderDetailPage'),
  ...screensOf(() => import('../../pages/shop/PointsBalancePage'), 'PointsBalancePage'),
  ...screensOf(() => import('../../pages/shop/ProductDetailPage'), 'ProductDetailPage'),
  ...screensOf(() => import('../../pages/shop/ShopHomePage'), 'ShopHomePage'),
  ...screensOf(() => import('../../pages/shop/ShopMinePage'), 'ShopMinePage'),
  ...screensOf(() => import('../../pages/shop/ShopNoticePages'), 'ShopNoticeListPage'),
}
