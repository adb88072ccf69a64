import type { RouteEntry } from '~/core/routeTypes';

const AddressRouteMap: Record<string, RouteEntry> = {
  ShoppingAddress: { load: () => import('./address/AddressBook') },
  Newshopaddress: { load: () => import('./address/AddressForm') },
};

/** The self-run mall. */
export const MallRouteMap: Record<string, RouteEntry> = {
  ...AddressRouteMap,
};
