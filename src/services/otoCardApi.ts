import { apiClient } from '~/http/apiClient';
import type { RequestOptions } from '~/http/types';
import { isRecord } from '~/utils/checks';
import { recordOf, typed } from '~/utils/replies';
import type { Amount } from './userCenterTypes';

/** What a voucher code stands for. */
export interface VoucherGoods {
  goods_title: string;
  goods_image: string;
  goods_sku_spec: string;
  price: Amount;
  /** Uses that are left. */
  remain_goods_num: number;
}

/** Nothing when the reply names no goods. */
export const voucherGoodsOf = (answer: unknown) =>
  isRecord(answer) && Object.keys(answer).length > 0
    ? typed(recordOf<VoucherGoods>(answer, { goods_title: '', goods_sku_spec: '', price: '' }), { remain_goods_num: 'number' })
    : undefined;

export interface VoucherCode {
  no?: string;
  /** 1 scanned, 2 typed. */
  type?: number | string;
}

/** Vouchers written off by a shop's manager who isn't signed in to the merchant back-office. */
export const otoCardApi = {
  getGoodsByVerification: (params: VoucherCode = {}) => apiClient.get('/o2o/manager/card/get-goods', params).then(voucherGoodsOf),

  startVerification: (params: VoucherCode & { source?: number; goods_num?: number } = {}, options: RequestOptions = {}) =>
    apiClient.post('/o2o/manager/card/destroy', params, options),

  verificationRecord: (params: object = {}) => apiClient.get('/o2o/manager/card/list', params),
};
