import type { RouteEntry } from '~/core/routeTypes';

const AddressRouteMap: Record<string, RouteEntry> = {
  ShoppingAddress: { load: () => import('./address/AddressBook') },
  Newshopaddress: { load: () => import('./address/AddressForm') },
};

/** Orders after the checkout: their lists, the order itself, reviews, parcels and after-sale. */
const ZyOrderRouteMap: Record<string, RouteEntry> = {
  MyZYOrderPage: { load: () => import('./orders/OrderList') },
  OrderSearchPage: { load: () => import('./orders/OrderSearch') },
  // Its back gesture would pass by the order list, to which the arrow leads.
  MyZYOrderDetail: { load: () => import('./orders/OrderDetail'), options: { gestureEnabled: false } },
};

/** The self-run mall. */
export const MallRouteMap: Record<string, RouteEntry> = {
  ...AddressRouteMap,
  ...ZyOrderRouteMap,
};
