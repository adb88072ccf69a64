import type { GoodsSpecItem } from '~/component/spec/specChoice';
import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';

type Id = number | string;

/** A goods with one SKU in the cart. */
export interface OtoCartItem {
  cart_id: Id;
  goods_id: Id;
  goods_name: string;
  goods_image: string;
  goods_price: number | string;
  /** Before the discount. */
  price: number | string;
  /** Empty text while the user has emptied the field. */
  goods_num: number | string;
  /** Text of the chosen spec. */
  goods_sku_spec: string;
  /** As text: "[]" for goods without specs. */
  spec_list: unknown;
  /** 0: the goods has no specs. */
  sku_id: Id;
  shop_id: Id;
  stock: number | string;
  introduction: string;
  /** False: the spec must be chosen again. */
  is_valid: boolean;
  is_promotion: boolean;
  invite_code?: string;
  coupon_id?: Id;
  remark?: string;

  // Set by the stores.
  select?: boolean;
  /** It can't be bought any more. */
  timeout: boolean;
  /** "1" in the shop, "2" delivered. */
  shopType?: '1' | '2';
}

/** A shop with its goods, or the goods that can't be bought any more. */
export interface OtoCartGroup {
  shop_id?: Id;
  shop_name: string;
  goods: OtoCartItem[];
  timeout: boolean;
}

interface CartQuery {
  /** 1 in the shop, 2 delivered. */
  goods_type: number;
  page: number;
  page_size: number;
  /** Only this shop's goods. */
  shop_id?: Id;
}

const readLine = (line: unknown) =>
  recordOf<OtoCartItem>(line, { goods_name: '', goods_image: '', goods_num: 1, goods_sku_spec: '', sku_id: 0, is_valid: true });

const listIn = (answer: unknown) => recordOf<{ list: unknown[] }>(answer, { list: [] }).list;

export const otoCartApi = {
  async fetchList(params: CartQuery): Promise<OtoCartGroup[]> {
    const groups = listIn(await apiClient.get('/o2o/cart/list', params));
    return groups.map(group => {
      const { goods, ...shop } = recordOf<OtoCartGroup>(group, { shop_name: '', goods: [] });
      return { ...shop, goods: goods.map(readLine) };
    });
  },

  /** What can't be bought any more. */
  fetchInvalidList: async (params: CartQuery) => listIn(await apiClient.get('/o2o/cart/invalid-list', params)).map(readLine),

  /** One id, or several joined by ",". */
  deleteShop: (params: { cart_ids: string }) => apiClient.get('/o2o/cart/delete', params),

  changeNum: (params: { cart_id: Id; num: number }) => apiClient.get('/o2o/cart/change-num', params),

  /** Deletes what can't be bought any more; with `is_valid` 2 all that the shop has in the cart. */
  clearShop: (params: { goods_type: number; shop_id?: Id; is_valid?: 2 }) => apiClient.get('/o2o/cart/clear', params),

  /** Whether the lines can be ordered. */
  checkShops: (params: { data: readonly OtoCartItem[] }) => apiClient.post('/o2o/cart/settlement', params),

  getSpecList: (params: { goods_id: Id }) => apiClient.get('/o2o/good/get-spec-list', params).then(listOf<GoodsSpecItem>),

  selectSku: (params: { cart_id: Id; sku_id: Id }) => apiClient.get('/o2o/cart/select-sku', params),
};
