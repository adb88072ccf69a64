import { apiClient } from '~/http/apiClient';

export interface CartLine {
  /** Of the line, not of the goods. */
  id: number | string;
  goods_id: number | string;
  sku_id: number | string;
  /** Empty text while the user clears the field. */
  num: number | string;
  price: number | string;
  title: string;
  img: string;
  spec_value?: string;
  invite_code?: string;
  /** Ticked by the user. */
  select: boolean;
  /** No longer for sale. */
  timeout: boolean;
}

export interface CartShop {
  shop_id?: number | string;
  shop_name: string;
  product: CartLine[];
  /** The block of goods that are no longer for sale. */
  timeout?: boolean;
}

export const cartApi = {
  /** `valid` by shop, `invalid` lines; an empty list for an empty cart. */
  cartList: () => apiClient.post<{ valid?: CartShop[]; invalid?: CartLine[] }>('/maker/cart/list', {}, { loading: true }),
  /** `sku_id` "0": goods without specs. */
  cartAdd: (params: { goods_id: number | string; sku_id: number | string; num: number | string }) =>
    apiClient.post('/maker/cart/add', params),
  cartUpdate: (params: { cart_id: number | string; num: number }) => apiClient.post('/maker/cart/update', params),
  /** One id, or several joined by ",". */
  cartDelete: (params: { cart_id: string }) => apiClient.post('/maker/cart/delete', params),
};
