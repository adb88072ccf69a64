import type { RouteEntry } from '~/core/routeTypes';
import { goodsPickerRouteMap, goodsRouteMap, luckyGoodsRouteMap } from './goods/routes';
import { ShopOrderRouteMap } from './orders/routes';

/** Discounts, promotion tasks, and how new activity goods begin. */
export const marketingRouteMap = {
  PayDiscountPage: { load: () => import('./discount/PayDiscountPage'), options: { gestureEnabled: false } },
  PromoTaskList: { load: () => import('./promotion/PromoTaskList') },
  PromotionDetails: { load: () => import('./promotion/PromotionDetails') },
  AddTaskPage: { load: () => import('./promotion/AddTaskPage'), options: { gestureEnabled: false } },
  PromoteSelectGoods: { load: () => import('./promotion/PromoteSelectGoods') },
  ...goodsPickerRouteMap,
} satisfies Record<string, RouteEntry>;

/** The merchant's back-office. */
export const ShopRouteMap = {
  // Neither is left by a swipe: the way back from both leads to the app's tabs.
  ShopAuthLogin: { load: () => import('./login/ShopAuthLogin'), options: { gestureEnabled: false } },
  OtoShopIndex: { load: () => import('./dashboard/OtoShopIndex'), options: { gestureEnabled: false } },
  OtoShopList: { load: () => import('./login/OtoShopList') },
  ShopHomePage: { load: () => import('./ShopHomePage') },
  ShopDataPage: { load: () => import('./data/ShopDataPage') },
  ShopInfo: { load: () => import('./info/ShopInfo') },
  ShopDetail: { load: () => import('./info/ShopDetail') },
  ShopQRCode: { load: () => import('./info/ShopQRCode') },
  ShopMapPreview: { load: () => import('./info/ShopMapPreview') },
  HtmlView: { load: () => import('./info/HtmlView') },
  SeverCatagory: { load: () => import('./services/SeverCatagory') },
  ApplyServer: { load: () => import('./services/ApplyServer') },
  TestComp: { load: () => import('./form/TestComp') },
  ShopBalancePage: { load: () => import('./wallet/ShopBalancePage') },
  ShopWithdrawalPage: { load: () => import('./wallet/ShopWithdrawalPage') },
  WithDrawSuccess: { load: () => import('./wallet/WithDrawSuccess') },
  AliPayInfo: { load: () => import('./wallet/AliPayInfo') },
  ShopSetting: { load: () => import('./settings/ShopSetting') },
  VoiceBroadcast: { load: () => import('./settings/VoiceBroadcast') },
  SetupCenter: { load: () => import('./settings/SetupCenter') },
  ModifyPassword: { load: () => import('./settings/ModifyPassword') },
  ...goodsRouteMap,
  ...marketingRouteMap,
  ...luckyGoodsRouteMap,
  ...ShopOrderRouteMap,
} satisfies Record<string, RouteEntry>;
