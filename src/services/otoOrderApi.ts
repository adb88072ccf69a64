import type { CreditConfig } from '~/core/appTypes';
import { alipayText } from '~/http/alipayText';
import { apiClient } from '~/http/apiClient';
import type { CallHeaders } from '~/http/types';
import { isRecord } from '~/utils/checks';
import { listOf, recordOf, withCodes } from '~/utils/replies';
import { otoOrderService } from './otoOrderService';
import type { Amount } from './userCenterTypes';

export interface OtoOrderGoodsLine {
  goods_id: number;
  num: number | string;
  /** 0: the goods has none. */
  sku_id: number;
  shop_id: number;
  coupon_id: number | string;
  /** 1: spend points on the line's shop. */
  use_credit: number;
  remark: string;
  [field: string]: unknown;
}

export interface OtoOrderRequest {
  goods_list: OtoOrderGoodsLine[];
  /** 1 in the shop, 2 delivered, 4 pay-the-bill, 6 service goods, 8 home service. */
  category: number;
  /** 0: none. */
  address_id: number;
  [field: string]: unknown;
}

export interface OtoOrderConfirmLine {
  id: number;
  sku_id: number;
  title: string;
  image: string;
  /** An empty list when the goods has no SKU. */
  sku_info: { spec_text: string; spec_value: string } | never[];
  sales_price: Amount;
  num: number;
  is_promotion: number;
  /** Points for the line; `use` 1: they are spent, 0: the user has too few. */
  credit: { credit: Amount; use: number };
  worker_info: OrderedWorker;
}

export interface OrderedWorker {
  /** Empty: none. */
  name: string;
  avatar: string;
  /** 1 male. */
  gender: number | string;
  /** Months. */
  experience: Amount;
}

/** One shop's part of an order. */
export interface OtoOrderConfirmShop {
  shop_id: number;
  shop_name: string;
  goods_list: OtoOrderConfirmLine[];
  express_amount: Amount;
  /** Yuan that the points take off, or bring back. */
  credit_amount: Amount;
  /** What the buyer is expected to earn. */
  commission_amount: Amount;
  total_amount: Amount;
}

export interface OtoOrderConfirmResult {
  list: OtoOrderConfirmShop[];
  total_amount: Amount;
  use_credit: number;
  credit_amount: Amount;
  credit_number: Amount;
  /** Of a bill: 1 while the shop's points offer runs. */
  checkBill?: Amount;
}

export interface OtoPayConfirmResult {
  pay_amount: Amount;
  remain_time: number;
  balance_amount: Amount;
  order_id: number;
  set_pay_password: boolean | number;
}

export interface OtoPayRequest {
  order_type: number | string;
  order_no: string;
  /** 1 Alipay, 2 WeChat Pay, 3 balance. */
  pay_method: number;
  mix_type: number;
  password: string;
}

/** What the server signs for WeChat Pay. */
export interface WxPayAnswer {
  partnerid: string;
  prepayid: string;
  package: string;
  noncestr: string;
  timestamp: string;
  sign: string;
}

export interface OtoOrderEvaluateRequest {
  order_id: number | string;
  /** JSON text of one record for each goods. */
  goods_list: string;
  shop_score: number;
  /** Addresses joined by ",". */
  shop_image: string;
  shop_content: string;
  shop_is_anonymised: 0 | 1;
}

/** What the buyer wrote about the shop, or about one of the goods. */
export interface OtoReview {
  /** Stars, at most 5. */
  score: number;
  content: string;
  /** Addresses. */
  pictures: string[];
  is_anonymised: boolean;
}

export interface OtoGoodsReview extends OtoReview {
  goods_id: string;
  goods_image: string;
  goods_title: string;
  goods_sku_spec: string;
}

export interface OtoOrderReviews {
  shop_rate?: OtoReview;
  /** Missing when the server sends none, not even an empty list. */
  goods_rate?: OtoGoodsReview[];
}

export interface OtoPopularOrderStatus {
  /** 0 queued, 1 created, 2 failed. */
  status: number;
  /** Created: JSON text with the `order_sn`; failed: the reason. */
  handle_message: string;
}

type OrderId = { order_id?: number | string };
type QueueId = { id?: number | string };

const readLine = (line: unknown) =>
  withCodes(
    recordOf<OtoOrderConfirmLine>(line, {
      sku_id: 0,
      title: '',
      sales_price: 0,
      num: 1,
      is_promotion: 0,
      credit: { credit: 0, use: 0 },
      worker_info: { name: '', avatar: '', gender: 0, experience: 0 },
    }),
    ['num', 'is_promotion'],
  );

function readShop(shop: unknown) {
  const sums = { express_amount: 0, credit_amount: 0, commission_amount: 0, total_amount: 0 };
  const record = recordOf<OtoOrderConfirmShop>(shop, { shop_name: '', goods_list: [], ...sums });
  return { ...record, goods_list: record.goods_list.map(readLine) };
}

/** What an order would cost. */
export async function orderConfirm(params: Partial<OtoOrderRequest> = {}) {
  const answer = recordOf<OtoOrderConfirmResult>(await apiClient.post('/o2o/order/confirm', params), { list: [], total_amount: 0 });
  return { ...answer, list: answer.list.map(readShop) };
}

/** The order with its `order_sn`; for hot goods the id of the queued request, see `otoPopularOrder`. */
export const orderCreate = (params: Partial<OtoOrderRequest> & { source_type?: string; is_cart?: number } = {}) =>
  apiClient.post<{ order_sn: string } | number | string>('/o2o/order/create', params);

export const orderPayConfirm = (params: { order_type?: number | string; order_no?: string } = {}) =>
  apiClient.post<OtoPayConfirmResult>('/o2o/pay/confirm', params);

/** Alipay, called with `needDecrypt` false: the order text; WeChat Pay: a `WxPayAnswer`; balance: a confirmation. */
export async function orderPaySubmit<T = unknown>(
  params: Partial<OtoPayRequest> = {},
  headers: CallHeaders = { needDecrypt: true },
): Promise<T> {
  const reply = await apiClient.post<T>('/o2o/pay/submit', params, {}, headers);
  return headers.needDecrypt ? reply : alipayText(reply);
}

export const orderDetail = otoOrderService.fetchOrderDetails;

export const orderEvaluate = (params: Partial<OtoOrderEvaluateRequest> = {}) => apiClient.post('/o2o/order/evaluate', params);

/** The pictures stand under another name in the shop's review than in those of goods. */
const reviewOf = (review: Record<string, unknown>, pictures: unknown): OtoReview => ({
  score: Number(review.score) || 0,
  content: String(review.content ?? ''),
  pictures: listOf<string>(pictures).filter(Boolean),
  is_anonymised: Number(review.is_anonymised) === 1,
});

const goodsReviewOf = (answer: unknown): OtoGoodsReview => {
  const review = recordOf<Record<string, unknown>>(answer, {});
  return {
    ...reviewOf(review, review.images),
    goods_id: String(review.goods_id ?? ''),
    goods_image: String(review.goods_image ?? ''),
    goods_title: String(review.goods_title ?? ''),
    goods_sku_spec: String(review.goods_sku_spec ?? ''),
  };
};

/** The user's reviews of an order. */
export async function otoGetRate(params: OrderId = {}): Promise<OtoOrderReviews> {
  const { shop_rate, goods_rate } = recordOf<Record<string, unknown>>(await apiClient.get('/o2o/order/get-rate', params), {});
  return {
    shop_rate: isRecord(shop_rate) ? reviewOf(shop_rate, shop_rate.image) : undefined,
    goods_rate: Array.isArray(goods_rate) ? goods_rate.map(goodsReviewOf) : undefined,
  };
}

export const otoDeleteRate = (params: OrderId & { type?: string; goods_id?: number | string } = {}) =>
  apiClient.get('/o2o/order/delete-rate', params);

export const otoPopularOrder = (params: QueueId = {}) => apiClient.get<OtoPopularOrderStatus>('/o2o/order/popular-order', params);

export const otoCancelPopularOrder = (params: QueueId = {}) => apiClient.get('/o2o/order/cancel-popular-order', params);

export const otoCreditConfig = (params: object = {}) => apiClient.get<CreditConfig>('/config/o2o-config/integral', params);

/** A shared project's order. */
export const getProjectDetail = (params: OrderId = {}) => apiClient.get<Record<string, unknown>>('/o2o/project/detail', params);
