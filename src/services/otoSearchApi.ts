/*
 * Searches local-life shops and lists their categories. A page of shops passes through `shopOf`,
 * which fills in missing offer lists and names their rows, so screens can loop over them without
 * checks. Amounts stay as the server sent them.
 */
import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';

export interface ShopQuery {
  page?: number;
  page_size?: number;
  distance?: number | string;
  /** Keywords. */
  name?: string;
  category_id?: number | string;
  area_id?: number | string;
  lat?: number | string;
  lon?: number | string;
  order?: string;
}

/**
 * Nothing here converts it, so callers need `Number` before adding: "12" + 3 would give "123".
 */
type Amount = number | string;

/** A shop of the local-life shop lists. Money is in yuan, the distance in metres. */
export interface OtoShopListItem {
  id: number | string;
  name: string;
  logo: string;
  distance: Amount;
  average_spend: Amount;
  comment_score: Amount;
  comment_count: Amount;
  category_name: string;
  street_name: string;
  /** Paying the bill in the app; empty when the shop doesn't offer it. */
  bill?: { deduct: Amount; credit_deduct: Amount } | '' | null;
  has_red_bag?: unknown;
  coupon_list: string[];
  goods_list: { name: string; sales_price?: Amount }[];
  popular_list: { title: string; sales_price?: Amount; has_deduct?: Amount }[];
  popular_list_count: number;
  promotion_list: { title: string }[];
  promotion_list_count: number;
}

export interface ShopPage {
  list: OtoShopListItem[];
  /** Name of the points currency. */
  credit_name?: string;
  page?: Record<string, unknown>;
}

export interface SubCategory {
  id: number;
  title: string;
  parent_id: number;
}

export { fetchDistrict as getAreaListByCityCode } from './areaApi';

/**
 * Gives rows a default for the one field they are shown by: with 'title', a row without a title
 * gets ''.
 */
const named = <Row extends object>(rows: Row[], name: keyof Row & string) =>
  rows.map(row => recordOf<Row>(row, { [name]: '' } as Partial<Row>));

/**
 * The defaults must come first, since `named` calls `map` on each list. `noOffers` may be declared
 * below because it is read only when a shop is.
 */
function shopOf(answer: unknown) {
  const shop = recordOf<OtoShopListItem>(answer, noOffers);
  return {
    ...shop,
    goods_list: named(shop.goods_list, 'name'),
    popular_list: named(shop.popular_list, 'title'),
    promotion_list: named(shop.promotion_list, 'title'),
  };
}

/**
 * One object serves all shops, so its lists must not be changed in place.
 */
const noOffers = {
  coupon_list: [],
  goods_list: [],
  popular_list: [],
  popular_list_count: 0,
  promotion_list: [],
  promotion_list_count: 0,
};

export async function searchShopByCondition(params: ShopQuery = {}): Promise<ShopPage> {
  const page = recordOf<ShopPage>(await apiClient.get('/o2o/search/index', params), { list: [] });
  return { ...page, list: page.list.map(shopOf) };
}

/**
 * The same function under a second name; a change to the search affects both.
 */
export const fetchMainShop = searchShopByCondition;

export const getCategoryList = (params: { parent_id?: number | string } = {}) =>
  apiClient.get('/o2o/search/category-list', params).then(listOf<SubCategory>);
