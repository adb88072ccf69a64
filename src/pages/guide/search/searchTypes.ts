import { appStore } from '~/core/appStore';

export type SearchTypeName = 'TB' | 'JD' | 'O2O' | 'MALL';

/** A kind of search, as a decorated search bar lists it. */
export interface SearchTypeEntry {
  name: SearchTypeName;
  /** Whether it is offered. */
  check: boolean;
  businessType?: number;
}

export interface OfferedType extends SearchTypeEntry {
  tabName: string;
}

function tabNameOf(name: SearchTypeName) {
  const { o2o_order_name = '', mall_order_name = '' } = appStore.appConfig.business_name;
  return { TB: '淘宝', JD: '京东', O2O: o2o_order_name, MALL: mall_order_name }[name];
}

export const offeredTypes = (list: readonly SearchTypeEntry[]): OfferedType[] =>
  list.filter(({ check }) => check === true).map(entry => ({ ...entry, tabName: tabNameOf(entry.name) }));

export interface SearchParams {
  searchList?: readonly SearchTypeEntry[];
  businessType?: number | string;
  /** A place among the offered types; counts only with `isShow`. */
  searchType?: number;
  isShow?: boolean;
}

/** The place of the type that the search begins with. */
export function firstType(offered: readonly OfferedType[], { businessType = 1, searchType = 0, isShow = false }: SearchParams) {
  if (isShow) return searchType;
  return Math.max(
    0,
    offered.findIndex(entry => entry.businessType === Number(businessType)),
  );
}
