/*
 * Maps the mall's route names to loaders and merges the smaller maps into MallRouteMap, the only
 * one exported. Each load is a function around import(), so a page's module is asked for when load
 * is called and not when the map is read. The satisfies checks hold the entries to RouteEntry and
 * still keep the exact route names in the type. The merge is done by spreading, so a name given in
 * two maps would silently take the entry of the later spread.
 */
import type { RouteEntry } from '~/core/routeTypes';

/**
 * The key is the name by which a page is opened, and it need not match the module: Newshopaddress
 * loads AddressForm. Moving a page changes its import alone, while renaming a key breaks whoever
 * navigates by it.
 */
const AddressRouteMap = {
  ShoppingAddress: { load: () => import('./address/AddressBook') },
  Newshopaddress: { load: () => import('./address/AddressForm') },
} satisfies Record<string, RouteEntry>;

/**
 * The result pages are named exports of one module, but a loader has to answer with the page as
 * default. So each entry that uses this awaits the module and wraps its own export, PayedOrderSuc
 * among the orders too.
 */
const checkoutPages = () => import('./checkout/resultPages');

/**
 * Options belong to the route and not to the module: ComSucPages turns the back gesture off, while
 * OrderResultPages, from the same module, sets nothing.
 */
const CheckoutRouteMap = {
  ZYLuckOrderConfirm: { load: () => import('./lucky/ZYLuckOrderConfirm') },
  OrderOKPages: { load: () => import('./checkout/OrderConfirm') },
  OrderResultPages: { load: async () => ({ default: (await checkoutPages()).OrderResultPages }) },
  ComSucPages: { load: async () => ({ default: (await checkoutPages()).ComSucPages }), options: { gestureEnabled: false } },
} satisfies Record<string, RouteEntry>;

const InstalmentRouteMap = {
  InstalmentChoose: { load: () => import('./checkout/InstalmentChoose') },
} satisfies Record<string, RouteEntry>;

/** Orders after the checkout: their lists, the order itself, reviews, parcels and after-sale. */
const ZyOrderRouteMap = {
  PayedOrderSuc: { load: async () => ({ default: (await checkoutPages()).PayedOrderSuc }) },
  MyZYOrderPage: { load: () => import('./orders/OrderList') },
  OrderSearchPage: { load: () => import('./orders/OrderSearch') },
  // Its back gesture would pass by the order list, to which the arrow leads.
  MyZYOrderDetail: { load: () => import('./orders/OrderDetail'), options: { gestureEnabled: false } },
  MyZYLuckyOrderDetail: { load: () => import('./lucky/MyZYLuckyOrderDetail'), options: { gestureEnabled: false } },
  ComDetail: { load: () => import('./orders/review/OrderReview') },
  LogisticsList: { load: () => import('./orders/parcel/ParcelTrack') },
  MyZYDaiSHbackPage: { load: () => import('./orders/afterSale/RefundTypeChooser') },
  MyZYSaleDetail: { load: () => import('./orders/afterSale/RefundApplication') },
  LogisticsPage: { load: () => import('./orders/afterSale/RefundProgressScreen') },
  LogisticsChoose: { load: () => import('./orders/afterSale/ReturnWaybill') },
  ZYwuliuCompany: { load: () => import('./orders/parcel/ExpressCompanies') },
  MyZYLuckySubmitSale: { load: () => import('./orders/afterSale/LuckyCancel') },
  MyZYLuckySaleDetail: { load: () => import('./orders/afterSale/LuckyRefund') },
  // Only links of the server lead to these.
  PayedOrder: { load: () => import('./orders/PayedOrder') },
  PayedOrderReason: { load: () => import('./orders/afterSale/PayedOrderReason') },
  MyZYbackPage: { load: () => import('./orders/afterSale/SampleRefund') },
  PubCommentPage: { load: () => import('./orders/review/SampleReview') },
} satisfies Record<string, RouteEntry>;

/** Goods, and what their screens lead to. */
const ZyGoodsRouteMap = {
  ZYGoodsDetail: { load: () => import('./goods/ZYGoodsDetail') },
  ZYluckGoods: { load: () => import('./lucky/ZYluckGoods') },
  ZYluckBuyer: { load: () => import('./lucky/ZYluckBuyer') },
  ZYluckRule: { load: () => import('./lucky/ZYluckRule') },
  ZYluckHistory: { load: () => import('./lucky/ZYluckHistory') },
  CommentList: { load: () => import('./reviews/CommentList') },
} satisfies Record<string, RouteEntry>;

/**
 * ShopIndex opens Pickupcoupons by this key and passes shop_id along, so the key and that call
 * must change together.
 */
const CouponRouteMap = {
  Cardpackage: { load: () => import('./coupons/Cardpackage') },
  Pickupcoupons: { load: () => import('./coupons/Pickupcoupons') },
} satisfies Record<string, RouteEntry>;

/**
 * One loader under two names: SortPage and TwoCategoryPage open the same component, and a change
 * to it shows under both.
 */
const sortPage = () => import('./category/SortPage');

/** Where goods are found. */
const ZySearchRouteMap = {
  ShopIndex: { load: () => import('./shop/ShopIndex') },
  GoodSearchPage: { load: () => import('./search/GoodSearchPage') },
  SortPage: { load: sortPage },
  TwoCategoryPage: { load: sortPage },
  SortDetailPage: { load: () => import('./category/SortDetailPage') },
  LiveList: { load: () => import('./live/LiveList') },
} satisfies Record<string, RouteEntry>;

/** The self-run mall. */
export const MallRouteMap = {
  Shoppingcart: { load: () => import('./cart/Shoppingcart') },
  ZYPay: { load: () => import('./checkout/Cashier'), options: { gestureEnabled: false } },
  ...CheckoutRouteMap,
  ...InstalmentRouteMap,
  ...AddressRouteMap,
  ...ZyOrderRouteMap,
  ...ZyGoodsRouteMap,
  ...ZySearchRouteMap,
  ...CouponRouteMap,
} satisfies Record<string, RouteEntry>;
