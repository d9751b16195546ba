import type { ScreenTable } from '../../app/screens'

export const shopScreens = {
  AddressListPage: async () => (await import('../../pages/shop/AddressListPage')).AddressListPage,
  ExchangeableProductsPage: async () => (await import('../../pages/shop/ProductListPages')).ExchangeableProductsPage,
  FavoritesPage: async () => (await import('../../pages/shop/FavoritesPage')).FavoritesPage,
  MyOrdersPage: async () => (await import('../../pages/shop/MyOrdersPage')).MyOrdersPage,
  OrderConfirmPage: async () => (await import('../../pages/shop/OrderConfirmPage')).OrderConfirmPage,
  OrderDetailPage: async () => (await import('../../pages/shop/OrderDetailPage')).OrderDetailPage,
  PointsBalancePage: async () => (await import('../../pages/shop/PointsBalancePage')).PointsBalancePage,
  ProductDetailPage: async () => (await import('../../pages/shop/ProductDetailPage')).ProductDetailPage,
  ProductListPage: async () => (await import('../../pages/shop/ProductListPages')).ProductListPage,
  ShopHomePage: async () => (await import('../../pages/shop/ShopHomePage')).ShopHomePage,
  ShopMinePage: async () => (await import('../../pages/shop/ShopMinePage')).ShopMinePage,
  ShopNoticeListPage: async () => (await import('../../pages/shop/ShopNoticePages')).ShopNoticeListPage,
} satisfies ScreenTable
