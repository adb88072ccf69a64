import { shopApiClient } from '~/http/shopApiClient';
import type { RequestOptions } from '~/http/types';
import { recordOf, typed } from '~/utils/replies';
import { type VoucherCode, voucherGoodsOf } from './otoCardApi';
import type { Amount } from './userCenterTypes';

/** 1 yesterday, 2 today, 3 the last 7 days, 4 the last 30 days, 5 this week, 6 this month. */
export type ShopDataPeriod = 1 | 2 | 3 | 4 | 5 | 6;

/** Both lists run beside the time line. */
interface ShopDataSeries {
  data: Amount[];
  /** Against the period before. */
  rate: Amount[];
}

export interface ShopDataReport {
  pay_amount: Amount;
  pay_order: Amount;
  browse_count: Amount;
  list: {
    /** Labels of the rows and of the chart's axis. */
    time_line: { list: string[]; title: string[] };
    date: { pay: ShopDataSeries; order: ShopDataSeries; view: ShopDataSeries };
  };
}

const noSeries: ShopDataSeries = { data: [], rate: [] };

const noReport: ShopDataReport = {
  pay_amount: 0,
  pay_order: 0,
  browse_count: 0,
  list: { time_line: { list: [], title: [] }, date: { pay: noSeries, order: noSeries, view: noSeries } },
};

/** What the back-office holds about the shop. Pictures are addresses. */
export interface ShopProfile {
  id: number | string;
  name: string;
  parent_category_text: string;
  category_text: string;
  image: string[];
  /** Joined by ",". */
  video: string;
  logo: string;
  shop_address: string;
  street_name: string;
  address: string;
  latitude: number | string;
  longitude: number | string;
  /** JSON text: a list of `{ phone }`, or a single value. */
  contact_mobile: string;
  average_spend: Amount;
  /** Percent, of the shop's goods and of bills paid in the shop. */
  commission_rate: Amount;
  bill_rate: Amount;
  refound_address: { name: string; phone: string; show_address: string };
  description: string;
  /** HTML. */
  notice: string;
  business_license: string;
  related_license: string[];
  /** Whose papers follow: 1 the legal representative's, else those of somebody with the letter of authority. */
  certificate_type: number;
  legal_person: string;
  id_card_num: string;
  id_card_positive: string;
  id_card_reverse: string;
  auth_photo: string;
  mini_app: { mini_app_qrcode: string; mini_app_logo: string; mini_app_name: string; shop_logo: string };
}

const noProfile: ShopProfile = {
  id: '',
  name: '',
  parent_category_text: '',
  category_text: '',
  image: [],
  video: '',
  logo: '',
  shop_address: '',
  street_name: '',
  address: '',
  latitude: '',
  longitude: '',
  contact_mobile: '',
  average_spend: '',
  commission_rate: '',
  bill_rate: '',
  refound_address: { name: '', phone: '', show_address: '' },
  description: '',
  notice: '',
  business_license: '',
  related_license: [],
  certificate_type: 0,
  legal_person: '',
  id_card_num: '',
  id_card_positive: '',
  id_card_reverse: '',
  auth_photo: '',
  mini_app: { mini_app_qrcode: '', mini_app_logo: '', mini_app_name: '', shop_logo: '' },
};

/** Uses of a voucher that were written off at once. Times are seconds. */
export interface VoucherUseRecord {
  /** Of the order. */
  sn: string;
  use_time: number;
  destroy_goods_num: number;
  /** Uses left afterwards. */
  remain_goods_num: number;
  shop: { name: string };
  /** Who did it. */
  operate: { nickname: string };
  /** The buyer. */
  user: { avatar: string; nickname: string };
  /** `credit_mode` 2: points count by their number, else by the money they saved. */
  order: { sn: string; created_at: number; payment_at: number; user_remark: string; credit_mode: number; use_time?: number };
  orderGoods: {
    goods_image: string;
    goods_title: string;
    goods_sku_spec: string;
    goods_num: number;
    goods_amount: Amount;
    is_promotion: boolean;
    credit_num: number;
    credit_amount: Amount;
  };
}

const noUse: VoucherUseRecord = {
  sn: '',
  use_time: 0,
  destroy_goods_num: 0,
  remain_goods_num: 0,
  shop: { name: '' },
  operate: { nickname: '' },
  user: { avatar: '', nickname: '' },
  order: { sn: '', created_at: 0, payment_at: 0, user_remark: '', credit_mode: 0 },
  orderGoods: {
    goods_image: '',
    goods_title: '',
    goods_sku_spec: '',
    goods_num: 0,
    goods_amount: 0,
    is_promotion: false,
    credit_num: 0,
    credit_amount: 0,
  },
};

function useOf(answer: unknown): VoucherUseRecord {
  const use = recordOf<VoucherUseRecord>(answer, noUse);
  return {
    ...typed(use, { sn: 'code', use_time: 'number', destroy_goods_num: 'number', remain_goods_num: 'number' }),
    order: typed(use.order, { sn: 'code', created_at: 'number', payment_at: 'number', credit_mode: 'number' }),
    orderGoods: typed(use.orderGoods, { goods_num: 'number', credit_num: 'number', is_promotion: 'flag' }),
  };
}

/** What the platform needs for invoices to the shop. The server's record may hold more. */
export interface ShopInvoiceInfo {
  tax_company_name: string;
  tax_no: string;
  tax_company_address: string;
  tax_mobile: string;
  tax_bank_name: string;
  tax_bank_num: string;
  tax_ele_mobile: string;
  tax_ele_email: string;
  tax_receive_name: string;
  tax_receive_mobile: string;
  tax_receive_address: string;
}

const noInvoice: ShopInvoiceInfo = {
  tax_company_name: '',
  tax_no: '',
  tax_company_address: '',
  tax_mobile: '',
  tax_bank_name: '',
  tax_bank_num: '',
  tax_ele_mobile: '',
  tax_ele_email: '',
  tax_receive_name: '',
  tax_receive_mobile: '',
  tax_receive_address: '',
};

/** The shop's own data on the merchant server. */
export const shopDataService = {
  getShopData: (params: { type: ShopDataPeriod }) =>
    shopApiClient
      .post('/api/record/app-data-general', params, { loading: true })
      .then(answer => recordOf<ShopDataReport>(answer, noReport)),

  getShopInfo: (params: { category: 'basic' } = { category: 'basic' }) =>
    shopApiClient
      .get('/api/setting/item', params)
      .then(answer => typed(recordOf<ShopProfile>(answer, noProfile), { certificate_type: 'number' })),

  /** What a voucher code stands for. */
  getGoodsByVerificationShop: (params: VoucherCode = {}) => shopApiClient.get('/api/order/get-card-goods', params).then(voucherGoodsOf),

  /** Writes uses of a voucher off. */
  cardDestroy: (params: { no?: string; goods_num?: number } = {}) => shopApiClient.post('/api/order/card-destroy', params),

  /** What was written off, of a time in seconds. */
  recordList: (
    params: { page?: number; page_size?: number; use_time_start?: number; use_time_end?: number } = {},
    options: RequestOptions = {},
  ) =>
    shopApiClient.get('/api/order/destroy-record-list', params, options).then(answer => {
      const { list, total_count } = recordOf<{ list: unknown[]; total_count: Amount }>(answer, { list: [], total_count: 0 });
      return { list: list.map(useOf), total_count: Number(total_count) || 0 };
    }),

  getInvoice: (params: object = {}) =>
    shopApiClient.get('/api/setting/get-invoice', params).then(answer => recordOf<ShopInvoiceInfo>(answer, noInvoice)),
  setInvoice: (params: ShopInvoiceInfo) => shopApiClient.post('/api/setting/set-invoice', params),
};
