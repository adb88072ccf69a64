/*
 * Gathers the route tables of the neighbouring modules into two ordered lists, one for the
 * user-facing API and one for the merchant server. Each imported table stands in exactly one of
 * them; the modules for demand tasks and vouchers serve both sides and therefore export two
 * tables. A table groups its handlers under `open` or `signedIn`, keyed by method and path, and
 * either group can be left out. No handler runs here and nothing is copied: the lists hold the
 * tables themselves, in the order written.
 */
import type { Routes } from '../call';
import { addressRoutes } from './address';
import { areaRoutes } from './area';
import { authRoutes } from './auth';
import { businessSchoolRoutes } from './businessSchool';
import { configRoutes } from './config';
import { couponRoutes } from './coupons';
import { demandTaskRoutes, merchantDemandRoutes } from './demandTasks';
import { entryRoutes } from './entry';
import { favoriteRoutes } from './favorites';
import { guideRoutes } from './guide';
import { guideDetailRoutes } from './guideDetail';
import { liveRoutes } from './live';
import { localCartRoutes } from './localCart';
import { localCheckoutRoutes } from './localCheckout';
import { localCouponRoutes } from './localCoupons';
import { localGoodsRoutes } from './localGoods';
import { localOrderRoutes } from './localOrders';
import { localRefundRoutes } from './localRefunds';
import { localShopRoutes } from './localShops';
import { luckyRoutes } from './lucky';
import { mallCartRoutes } from './mallCart';
import { mallCheckoutRoutes } from './mallCheckout';
import { mallGoodsRoutes } from './mallGoods';
import { mallOrderRoutes } from './mallOrders';
import { mallSearchRoutes } from './mallSearch';
import { mallShopRoutes } from './mallShop';
import { materialRoutes } from './materials';
import { merchantDataRoutes } from './merchantData';
import { merchantDiscountRoutes } from './merchantDiscount';
import { merchantGoodsRoutes } from './merchantGoods';
import { merchantOrderRoutes } from './merchantOrders';
import { merchantPromotionRoutes } from './merchantPromotion';
import { merchantRefundRoutes } from './merchantRefunds';
import { merchantServiceRoutes } from './merchantServices';
import { merchantSessionRoutes } from './merchantSession';
import { merchantWalletRoutes } from './merchantWallet';
import { messageRoutes } from './messages';
import { payoutRoutes } from './payout';
import { pointsRoutes } from './points';
import { projectRoutes } from './projects';
import { promotionTaskRoutes } from './promotionTasks';
import { shareRoutes } from './share';
import { socialRoutes } from './social';
import { teamRoutes } from './team';
import { userRoutes } from './user';
import { merchantVoucherRoutes, voucherRoutes } from './vouchers';
import { walletRoutes } from './wallet';

/**
 * A new module has to be imported and also entered in one of the two lists, since an import alone
 * puts its handlers in neither. `satisfies` checks every entry against `Routes` while `as const`
 * keeps the type an exact readonly tuple; a plain `Routes[]` annotation would lose its length and
 * allow pushes. The readonly part holds for the type checker only, as the array is not frozen at
 * run time.
 */
export const apiRoutes = [
  configRoutes,
  authRoutes,
  userRoutes,
  messageRoutes,
  walletRoutes,
  payoutRoutes,
  teamRoutes,
  pointsRoutes,
  promotionTaskRoutes,
  favoriteRoutes,
  businessSchoolRoutes,
  areaRoutes,
  addressRoutes,
  guideRoutes,
  guideDetailRoutes,
  materialRoutes,
  mallSearchRoutes,
  mallGoodsRoutes,
  mallShopRoutes,
  mallCartRoutes,
  liveRoutes,
  mallCheckoutRoutes,
  mallOrderRoutes,
  luckyRoutes,
  couponRoutes,
  localCouponRoutes,
  localGoodsRoutes,
  localCartRoutes,
  localOrderRoutes,
  localRefundRoutes,
  localCheckoutRoutes,
  localShopRoutes,
  voucherRoutes,
  projectRoutes,
  demandTaskRoutes,
  entryRoutes,
  shareRoutes,
  socialRoutes,
] as const satisfies readonly Routes[];
/** Of the merchant server. */
export const shopRoutes = [
  merchantSessionRoutes,
  merchantDataRoutes,
  merchantWalletRoutes,
  merchantServiceRoutes,
  merchantDiscountRoutes,
  merchantPromotionRoutes,
  merchantGoodsRoutes,
  merchantOrderRoutes,
  merchantVoucherRoutes,
  merchantRefundRoutes,
  merchantDemandRoutes,
] as const satisfies readonly Routes[];
