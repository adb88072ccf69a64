import type { RouteEntry } from '~/core/routeTypes';

/** Local shops. */
const OtoShopRouteMap: Record<string, RouteEntry> = {
  BusinessDetails: { load: () => import('./shop/ShopScreen') },
  MoreInfo: { load: () => import('./shop/ShopInfoScreen') },
  BusinessMarket: { load: () => import('./shop/MarketScreen') },
  MoreReview: { load: () => import('./shop/MoreReview') },
  ShopRecommendStaff: { load: () => import('./shop/StaffScreen') },
  ShopNeedsList: { load: () => import('./shop/NeedsScreen') },
  ShopTaskDetail: { load: () => import('./shop/TaskScreen') },
  SeverBussnessDetails: { load: () => import('./shop/ServiceShopScreen') },
};

/** Where a shop stands, and its licence. */
const OtoShopInfoRouteMap: Record<string, RouteEntry> = {
  shopAptitude: { load: () => import('./shop/AptitudeScreen') },
  shopAddress: { load: () => import('./shop/AddressScreen') },
};

const CartRouteMap: Record<string, RouteEntry> = {
  OtoShopCar: { load: () => import('./cart/OtoShopCar') },
};

/** Local life. */
export const OtoRouteMap: Record<string, RouteEntry> = {
  ...OtoShopRouteMap,
  ...OtoShopInfoRouteMap,
  ...CartRouteMap,
};
