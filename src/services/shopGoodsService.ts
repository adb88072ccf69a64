import { shopApiClient } from '~/http/shopApiClient';
import { listOf, recordOf, typed } from '~/utils/replies';
import type { Amount } from './userCenterTypes';

/** The least and the most of a price, in percent, that points may pay. */
interface CreditRange {
  credit_deduct_rate_min: Amount;
  credit_deduct_rate_max: Amount;
}

/** What the operator has set for the shop. */
export interface ShopBasicInfo {
  /** The points: their name and unit; `exchange_need_credit` of them are worth `exchange_to_yuan`. */
  credit: { credit_name: string; credit_unit: string; exchange_need_credit: Amount; exchange_to_yuan: Amount };
  /** For goods. */
  credit_range: CreditRange;
  /** For bills paid in the shop. */
  bill_credit_range: CreditRange;
  audit_goods: number | string;
  /** The usual commission of bills paid in the shop, in percent. */
  check_bill_rate: Amount;
  /** 2: the shop's tasks run through the platform. */
  task_mode: number | string;
  /** Percent. */
  task_pay_rate: Amount;
  /** The account owns the shop, and may publish tasks. */
  is_master: boolean;
}

const noRange: CreditRange = { credit_deduct_rate_min: '', credit_deduct_rate_max: '' };

export const noBasicInfo: ShopBasicInfo = {
  credit: { credit_name: '', credit_unit: '', exchange_need_credit: '', exchange_to_yuan: '' },
  credit_range: noRange,
  bill_credit_range: noRange,
  audit_goods: '',
  check_bill_rate: '',
  task_mode: '1',
  task_pay_rate: '',
  is_master: false,
};

/** Goods as their merchant sees them. */
export interface MerchantGoods {
  id: number;
  title: string;
  /** The first is the cover. */
  image_list: string[];
  sales_price: Amount;
  /** The list price. */
  price: Amount;
  stock: Amount;
  /** When goods of a timed sale are sold, in seconds. */
  publish_start_at: number;
  publish_end_at: number;
}

export interface MerchantGoodsPage {
  list: MerchantGoods[];
  page: { page_count: number; total_count: number };
}

export interface ShopGoodsCategory {
  id: number | string;
  title: string;
}

/** In every field 0 stands for any. */
export interface MerchantGoodsQuery {
  /** 1 under review, 2 approved, 3 rejected. */
  audit_status?: number;
  /** Of a timed sale: 1 to come, 2 running, 3 over. */
  publish_status?: number;
  /** 1 on sale, 2 not. */
  is_sales?: number;
  category_id?: number | string;
  title?: string;
  is_promote?: number;
  /** 0 regular goods, 1 those of a timed sale, 2 those of a lucky group-buy. */
  source_type?: number;
  page?: number;
  page_size?: number;
}

const goodsOf = (answer: unknown) =>
  typed(recordOf<MerchantGoods>(answer, { title: '', image_list: [], sales_price: '', price: '', stock: 0 }), {
    publish_start_at: 'number',
    publish_end_at: 'number',
  });

/** The goods of the signed-in merchant's shop. */
export const shopGoodsService = {
  getCommonConfig: () => shopApiClient.get('/api/common/config').then(answer => recordOf<ShopBasicInfo>(answer, noBasicInfo)),

  getGoodsIndex: (params: MerchantGoodsQuery = {}) =>
    shopApiClient.get('/api/goods/index', params).then((answer): MerchantGoodsPage => {
      const { list, page } = recordOf<MerchantGoodsPage>(answer, { list: [], page: { page_count: 0, total_count: 0 } });
      return { list: list.map(goodsOf), page: typed(page, { page_count: 'number', total_count: 'number' }) };
    }),

  goodsCategoryList: (params: { is_enable?: number; no_limit?: number; page?: number; page_size?: number } = {}) =>
    shopApiClient.get('/api/goods-category/list', params).then(answer => ({
      list: listOf(recordOf<{ list: unknown[] }>(answer).list).map(entry => recordOf<ShopGoodsCategory>(entry, { title: '' })),
    })),
};
