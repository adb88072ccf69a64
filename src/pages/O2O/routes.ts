/*
 * Ties the route names of local life to the screens behind them. An entry holds a load function
 * with a dynamic import, so the module of a screen is asked for when load is called and not when
 * this map is read. Some entries add options that switch off the swipe back. The groups are spread
 * into otoRouteMap, where a name used twice would silently keep just the later entry. "satisfies"
 * checks each group against RouteEntry and still keeps its exact keys, which a type annotation of
 * Record<string, RouteEntry> would lose.
 */
import type { RouteEntry } from '~/core/routeTypes';

/** Goods, and what their pages lead to. */
const OtoGoodsRouteMap = {
  ProductDetails: { load: () => import('./goods/GoodsScreen') },
  ExplosiveProductsDetails: { load: () => import('./goods/TimedGoodsScreen') },
  MoreEvaluatePage: { load: () => import('./review/MoreEvaluatePage') },
} satisfies Record<string, RouteEntry>;

/** Reviews to write. */
const EvaluateRouteMap = {
  PublishEvaluate: { load: () => import('./review/PublishEvaluate') },
  StoreEvalate: { load: () => import('./review/StoreEvalate') },
} satisfies Record<string, RouteEntry>;

/** Local shops. */
const OtoShopRouteMap = {
  BusinessDetails: { load: () => import('./shop/ShopScreen') },
  MoreInfo: { load: () => import('./shop/ShopInfoScreen') },
  BusinessMarket: { load: () => import('./shop/MarketScreen') },
  MoreReview: { load: () => import('./shop/MoreReview') },
  ShopRecommendStaff: { load: () => import('./shop/StaffScreen') },
  ShopNeedsList: { load: () => import('./shop/NeedsScreen') },
  ShopTaskDetail: { load: () => import('./shop/TaskScreen') },
  SeverBussnessDetails: { load: () => import('./shop/ServiceShopScreen') },
} satisfies Record<string, RouteEntry>;

/** Where a shop stands, and its licence. */
const OtoShopInfoRouteMap = {
  shopAptitude: { load: () => import('./shop/AptitudeScreen') },
  shopAddress: { load: () => import('./shop/AddressScreen') },
} satisfies Record<string, RouteEntry>;

/**
 * Two routes share this module, which exports its screens by name and has no default export.
 * Neither route can therefore use the bare import as its load function; each picks its own screen
 * from the module and wraps it as default. Both calls get the same module, since a dynamic import
 * is evaluated once and then answered from the module cache.
 */
const shopResults = () => import('./search/ShopResults');

/**
 * The keys are the names that callers navigate by: SearchPage goes to "SearchResult" with the word
 * and the place in its params. Renaming a key means changing its callers too, while the path
 * inside import() can change alone. For SearchResult, load waits for the shared module, takes its
 * SearchResult export and returns it as default; SearchClassResultPage does the same with its own
 * export.
 */
const OtoSearchRouteMap = {
  OtoLocaltion: { load: () => import('./area/OtoLocaltion') },
  SearchPage: { load: () => import('./search/SearchPage') },
  SearchResult: { load: async () => ({ default: (await shopResults()).SearchResult }) },
  SearchClassResultPage: { load: async () => ({ default: (await shopResults()).SearchClassResultPage }) },
} satisfies Record<string, RouteEntry>;

/**
 * Here the import is returned as it is, so each of these modules has to export its screen as
 * default. No entry sets options, so the swipe back stays as the navigator has it.
 */
const CartRouteMap = {
  CouponList: { load: () => import('./coupon/CouponList') },
  OtoCouponPage: { load: () => import('./coupon/OtoCouponPage') },
  OtoShopCar: { load: () => import('./cart/OtoShopCar') },
} satisfies Record<string, RouteEntry>;

/** From the order to its payment. */
const OtoCheckoutRouteMap = {
  BusinessPay: { load: () => import('./bill/BusinessPay') },
  SubmitOrders: { load: () => import('./checkout/SubmitOrders') },
  PaymentOptions: { load: () => import('./payment/PaymentOptions'), options: { gestureEnabled: false } },
  PaymentShareOroject: { load: () => import('./payment/PaymentShareOroject'), options: { gestureEnabled: false } },
  OtoPaySuccess: { load: () => import('./payment/OtoPaySuccess'), options: { gestureEnabled: false } },
} satisfies Record<string, RouteEntry>;

/** Orders after they were placed. Those whose back key leads past a payment can't be swiped away. */
const OtoOrderRouteMap = {
  MyOTOOrderPage: { load: () => import('./orders/list/MyOTOOrderPage') },
  LookComments: { load: () => import('./orders/LookComments') },
  Logdetails: { load: () => import('./orders/detail/Logdetails'), options: { gestureEnabled: false } },
  Writedetails: { load: () => import('./orders/detail/Writedetails'), options: { gestureEnabled: false } },
} satisfies Record<string, RouteEntry>;

/**
 * Three routes load this one form: AfterSale, ToBeReceived and Refunds. The function takes no
 * argument, so nothing about the chosen route passes through it, and the form gets the same
 * component for all three. What differs here is the options: AfterSale alone switches off the
 * swipe back. A change to the form's module reaches all three routes, and moving it needs just
 * this path changed.
 */
const refundForm = () => import('./afterSale/RefundForm');

/** Orders of other kinds than goods at their regular price, and what follows an order. */
const OtoAfterSaleRouteMap = {
  BusinessOrder: { load: () => import('./orders/detail/BusinessOrder'), options: { gestureEnabled: false } },
  HotOrder: { load: () => import('./orders/detail/HotOrder'), options: { gestureEnabled: false } },
  EnterOtoOrder: { load: () => import('./orders/detail/EnterOtoOrder'), options: { gestureEnabled: false } },
  ServiceOrder: { load: () => import('./orders/detail/ServiceOrder'), options: { gestureEnabled: false } },
  ServiceDetailsOrder: { load: () => import('./orders/detail/ServiceDetailsOrder') },
  LuckyLogdetails: { load: () => import('./orders/detail/LuckyLogdetails') },
  LuckyWritedetails: { load: () => import('./orders/detail/LuckyWritedetails') },
  BusinessLogistcs: { load: () => import('./orders/detail/BusinessLogistcs') },
  OtoAddressDetails: { load: () => import('./orders/OtoAddressDetails') },
  OtoChangeAddress: { load: () => import('./orders/OtoChangeAddress') },
  AfterSale: { load: refundForm, options: { gestureEnabled: false } },
  ToBeReceived: { load: refundForm },
  Refunds: { load: refundForm },
  ApplicationSelect: { load: () => import('./afterSale/ApplicationSelect') },
  SubmitAfterSale: { load: () => import('./afterSale/SubmitAfterSale'), options: { gestureEnabled: false } },
  RefundsReimburse: { load: () => import('./afterSale/RefundsReimburse') },
  AfterSaleReimburse: { load: () => import('./afterSale/AfterSaleReimburse') },
  LogisticsWrite: { load: () => import('./afterSale/LogisticsWrite') },
  SystemExpress: { load: () => import('./afterSale/SystemExpress') },
} satisfies Record<string, RouteEntry>;

/** Projects that a shop sets up for one customer. */
const ProjectRouteMap = {
  ShareProject: { load: () => import('./project/ShareProject') },
  ShareDetails: { load: () => import('./project/ShareDetails') },
  ShareDetailOrder: { load: () => import('./project/ShareDetailOrder'), options: { gestureEnabled: false } },
  ChangeBalance: { load: () => import('./project/ChangeBalance') },
  ProjectPushPage: { load: () => import('./project/ProjectPushPage'), options: { gestureEnabled: false } },
} satisfies Record<string, RouteEntry>;

/** Services at home: what is booked, and who does it. */
const serviceGoodsRoutes = {
  ServiceGoods: { load: () => import('./homeService/ServiceGoods') },
  ServiceGoodsSpec: { load: () => import('./homeService/ServiceGoodsSpec') },
  ServiceProvider: { load: () => import('./homeService/ServiceProvider') },
} satisfies Record<string, RouteEntry>;

/** Vouchers that a shop's staff write off. */
const verificationRouteMap = {
  VerificationFlow: { load: () => import('./verification/VerificationFlow') },
  verificationResultDetail: { load: () => import('./verification/VerificationDetail') },
  verificationResult: { load: () => import('./verification/VerificationResult') },
  VerificationRecord: { load: () => import('./verification/VerificationRecord') },
  verificationCamera: { load: () => import('./verification/CodeCamera') },
} satisfies Record<string, RouteEntry>;

/** All of local life. */
export const otoRouteMap = {
  ...serviceGoodsRoutes,
  ...OtoGoodsRouteMap,
  ...EvaluateRouteMap,
  ...OtoShopRouteMap,
  ...OtoShopInfoRouteMap,
  ...OtoSearchRouteMap,
  ...CartRouteMap,
  ...OtoCheckoutRouteMap,
  ...OtoOrderRouteMap,
  PayPassword: { load: () => import('~/pages/dev/PayPasswordDemo') },
  ...OtoAfterSaleRouteMap,
  ...ProjectRouteMap,
  StaffList: { load: () => import('./workers/StaffList') },
  StaffDetail: { load: () => import('./workers/StaffDetail') },
  ...verificationRouteMap,
  ConfirmVerification: { load: () => import('./verification/ConfirmVerification') },
  StoreList: { load: () => import('./verification/StoreList') },
} satisfies Record<string, RouteEntry>;
