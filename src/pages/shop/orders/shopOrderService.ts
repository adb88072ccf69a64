/*
 * Talks to the server about a shop's orders, after-sale requests, parcels and reviews. Lists run
 * through `pageOf`, which reads each row with `orderOf` or `refundOf`; details first pass
 * `checked`, then the same readers, so screens get one shape from both. The readers give defaults
 * for absent fields and name the fields to be read as numbers or as codes. Requests that change
 * something hand back the server's answer unread and tell nobody of the change, so callers have to
 * announce it, as `useOrderActions` does with `changeOrder`.
 */
import { shopApiClient } from '~/http/shopApiClient';
import type { ApiError } from '~/http/types';
import { expressTrackOf } from '~/services/otoOrderService';
import type { OtoOrderWorker } from '~/services/otoOrderTypes';
import { isRecord } from '~/utils/checks';
import { fromJson, listOf, recordOf, typed } from '~/utils/replies';
import type {
  ShopExpressTrack,
  ShopLuckyGroup,
  ShopOrder,
  ShopOrderCard,
  ShopOrderGoodsLine,
  ShopOrderReceiver,
  ShopOrderReviews,
  ShopRefund,
  ShopRefundGoods,
  ShopReview,
} from './shopOrderTypes';

type Id = number | string;

/**
 * Defaults shared by whatever shows goods: order lines, voucher uses, after-sale goods and goods
 * reviews.
 */
const goodsTexts = { goods_image: '', goods_title: '', goods_sku_spec: '' };

/**
 * Seconds from the server's time to the phone's, with fractions. With the phone at 1700000030 and
 * the server at 1700000000 the lead is 30; a phone that is behind gives a negative one. A time
 * that is absent, zero or no number gives 0, so countdowns then go by the phone's clock alone.
 */
const leadOver = (cur_timestamp: unknown) => (Number(cur_timestamp) > 0 ? Date.now() / 1000 - Number(cur_timestamp) : 0);

/**
 * Reads one line of an order's goods. Fields marked 'code' are compared as texts elsewhere, while
 * those marked 'number' are counted or reckoned with, so moving a field from one kind to the other
 * breaks its comparisons.
 */
const lineOf = (answer: unknown) =>
  typed(recordOf<ShopOrderGoodsLine>(answer, { ...goodsTexts, goods_amount: 0, pay_amount: 0, credit_amount: 0, return_info: '' }), {
    goods_num: 'number',
    goods_type: 'code',
    source_type: 'code',
    is_service: 'code',
    refund_status: 'code',
    delivery_expire_time: 'number',
    delivery_expire_day: 'number',
    use_start_time: 'number',
    use_end_time: 'number',
    credit_num: 'number',
  });

/**
 * Unlike the other small readers this one may give undefined, so whoever uses an order's address
 * has to check for it first.
 */
function receiverOf(answer: unknown) {
  // The address goes through `fromJson` before it is looked at, since it need not arrive as a
  // record.
  const address = fromJson(answer);
  if (!isRecord(address)) return undefined;
  return typed(recordOf<ShopOrderReceiver>(address, { name: '', show_address: '', detail_address: '' }), { phone: 'code', gender: 'code' });
}

const cardOf = (answer: unknown) =>
  typed(
    recordOf<ShopOrderCard>(answer, {
      orderGoods: { id: '', ...goodsTexts },
      shop: { name: '' },
      operate: { nickname: '' },
    }),
    { destroy_goods_num: 'number', remain_goods_num: 'number', use_time: 'number', no: 'code' },
  );

/**
 * `as const` keeps the values as the literal 'number'; without it they would widen to `string` and
 * no longer name a kind of field for `typed`.
 */
const orderTimes = {
  created_at: 'number',
  payment_at: 'number',
  express_time: 'number',
  confirm_time: 'number',
  cancel_time: 'number',
  evaluate_time: 'number',
  invalid_at: 'number',
  payable_time: 'number',
  finishable_time: 'number',
} as const;

/** An order as a list (with the list's time) or as its detail has it. */
function orderOf(answer: unknown, cur_timestamp?: unknown): ShopOrder {
  // `goods_list` is added to the type just for reading; callers find the goods under `orderGoods`.
  const order = recordOf<ShopOrder & { goods_list?: unknown }>(answer, {
    amount: 0,
    express_amount: 0,
    coupon_amount: 0,
    credit_amount: 0,
    user_remark: '',
    express_name: '',
  });
  // These parts are optional in `ShopOrder`. They stay undefined unless the server sent a record,
  // so a screen can tell "no worker" from a worker with an empty name.
  const { user, worker, activityLucky, goods_list } = order;
  // `orderGoods` wins whenever it is there, even if it is empty; `goods_list` is read only when
  // the other is null or undefined.
  const goods = listOf<unknown>(fromJson(order.orderGoods ?? goods_list));
  // Taken from the raw goods, because the detail's server time is read from the first line below.
  const [first] = goods;
  // The spread has to come first: the nested parts after it replace the raw ones of the same name.
  // For `clockLead` the list's time is preferred; a detail comes without one and falls back on the
  // `cur_timestamp` of its first goods line, or on 0 when it has no goods.
  return {
    ...typed<ShopOrder>(order, {
      ...orderTimes,
      sn: 'code',
      status: 'code',
      category: 'code',
      source_type: 'code',
      credit_mode: 'code',
      goods_num: 'number',
      delivery_type: 'code',
      delivery_status: 'code',
      express_id: 'number',
      express_no: 'code',
      is_service: 'code',
      invalid_type: 'code',
    }),
    user: isRecord(user)
      ? typed(recordOf<NonNullable<ShopOrder['user']>>(user, { avatar: '', nickname: '' }), { mobile: 'code' })
      : undefined,
    receiver_address: receiverOf(order.receiver_address),
    orderGoods: goods.map(lineOf),
    orderRefund: listOf(order.orderRefund).map(refund => typed(recordOf<ShopOrder['orderRefund'][number]>(refund), { status: 'code' })),
    worker: isRecord(worker)
      ? typed(recordOf<OtoOrderWorker>(worker, { name: '', avatar: '' }), { gender: 'code', experience: 'number' })
      : undefined,
    orderCard: listOf(order.orderCard).map(cardOf),
    activityLucky: isRecord(activityLucky)
      ? typed(recordOf<ShopLuckyGroup>(activityLucky), {
          group_num_total: 'number',
          pay_num: 'number',
          process_status: 'code',
          status: 'code',
          fail_fully: 'code',
        })
      : undefined,
    clockLead: leadOver(cur_timestamp ?? (isRecord(first) ? first.cur_timestamp : 0)),
  };
}

/**
 * Serves both `refundGoods` and `orderGoods`, so the two can be drawn alike.
 */
const refundGoodsOf = (answer: unknown) => typed(recordOf<ShopRefundGoods>(answer, goodsTexts), { goods_num: 'number' });

function refundOf(answer: unknown, cur_timestamp?: unknown): ShopRefund {
  // The default status is -1 and not 0, since 0 would show a request of unknown state as one that
  // waits for the merchant.
  const refund = recordOf<ShopRefund>(answer, {
    type: 1,
    status: -1,
    audit_type: 1,
    refuse_type: 1,
    refuse_reason: '',
    amount: 0,
    goods_type: 1,
    goods_status: 1,
    reason: 1,
    description: '',
    express_name: '暂无',
    refund_address: { phone: '' },
    order: { status: '' },
    user: { avatar: '', nickname: '' },
  });
  // Here `type`, `status` and `reason` become numbers, while an order's `status` is a text; the
  // two must not be compared with the same constants. The nested parts follow the spread so that
  // they replace the raw ones.
  return {
    ...typed(refund, {
      no: 'code',
      type: 'number',
      status: 'number',
      audit_type: 'number',
      refuse_type: 'number',
      goods_num: 'number',
      goods_type: 'number',
      goods_status: 'number',
      reason: 'number',
      created_at: 'number',
      audit_time: 'number',
      refund_time: 'number',
      audit_expire_time: 'number',
      express_expire_time: 'number',
      confirm_expire_time: 'number',
      express_id: 'number',
      express_no: 'code',
    }),
    refund_address: typed(refund.refund_address, { phone: 'code' }),
    order: typed(refund.order, { status: 'code' }),
    image_list: listOf<string>(refund.image_list),
    refundGoods: listOf(refund.refundGoods).map(refundGoodsOf),
    orderGoods: listOf(refund.orderGoods).map(refundGoodsOf),
    clockLead: leadOver(cur_timestamp),
  };
}

/** A shop's review has its pictures in `image`, that of goods in `images`. */
function reviewOf<T extends ShopReview>(answer: unknown): T {
  const review = recordOf<ShopReview & { image?: unknown }>(answer, { content: '', reply_content: '' });
  // `images` is preferred, and `image` is read only when the first is null or undefined. The cast
  // merely satisfies the types, as `image` is unknown.
  const images = listOf<string>(review.images ?? (review.image as string[]));
  // `T` comes from where the result is put. Its further fields, such as `goods_id` or `shop_id`,
  // are promised by the cast and not checked here.
  return { ...typed(review, { score: 'number', reply_time: 'number' }), images } as T;
}

/**
 * What `pageOf` reads from the answer to a list; the counts may come as texts.
 */
interface Listed {
  list: unknown[];
  total_count: number | string;
  cur_timestamp: number | string;
}

/**
 * Awaits the request and reads its rows, so a failed request rejects before any row is read.
 */
async function pageOf<Row>(request: Promise<unknown>, read: (row: unknown, cur_timestamp: unknown) => Row) {
  const { list, total_count, cur_timestamp } = recordOf<Listed>(await request, { list: [], total_count: 0, cur_timestamp: 0 });
  // `read` is called through an arrow function because `map` would otherwise pass the row's index
  // as the second argument, where the server's time belongs. A total of "37" becomes 37, and one
  // that is no number becomes 0.
  return { list: list.map(row => read(row, cur_timestamp)), total_count: Number(total_count) || 0 };
}

/** A record of defaults would offer what the real one doesn't allow. */
function checked(answer: unknown, name: string) {
  // An id of 0 or an empty one counts as no record. What is thrown is a plain object in the form
  // of an `ApiError`, with a message such as "订单不存在"; the callers are async, so it reaches them as
  // a rejection.
  if (!isRecord(answer) || !answer.id) throw { message: `${name}不存在` } satisfies ApiError;
  return answer;
}

export interface ShopOrderQuery {
  page: number;
  page_size: number;
  /** Empty for all; so with the others. */
  status?: number | string;
  category?: number | string;
  source_type?: string;
  search_keyword?: string;
  is_home_service: 0 | 1;
  created_at_start?: number;
  created_at_end?: number;
}

type OrderId = { order_id: Id };
type Parcel = OrderId & { express_id: Id; express_no: string };
/**
 * Used by both steps of an after-sale request; what 1 and 2 bring about depends on the step.
 */
type Decision = { id: Id; status: 1 | 2 };

/** What merchants do with the orders of their shop. */
export const shopOrderService = {
  getOrderList: (params: ShopOrderQuery) => pageOf(shopApiClient.get('/api/order/list', { ...params }), orderOf),
  // `checked` has to stand inside `orderOf`, as its check is lost once the defaults are filled in.
  getOrderDetail: async (params: OrderId) => orderOf(checked(await shopApiClient.get('/api/order/detail', params), '订单')),
  cancelOrder: (params: OrderId) => shopApiClient.post('/api/order/cancel', params),
  /** By express, or with `express_id` "0" and `type` "2" by the merchant, which also begins a service. */
  deliveryOrder: (params: Parcel | (OrderId & { express_id: '0'; type: '2' })) => shopApiClient.post('/api/order/delivery', params),
  changeExpressOrder: (params: Parcel) => shopApiClient.post('/api/order/change-express', params),
  refuseOrder: (params: OrderId & { reason: string }) => shopApiClient.post('/api/order/refuse-order', params),
  changeAddress: (
    params: OrderId & { name: string; phone: string; province_id: Id; city_id: Id; district_id: Id; detail_address: string },
  ) => shopApiClient.post('/api/order/change-address', params),
  /** A parcel's way is told for `express_no` as `waybillQuery` writes it; for the number alone only the company. */
  async getExpress(params: { express_no: string; express_id?: Id }): Promise<ShopExpressTrack> {
    const answer = await shopApiClient.get('/api/express/get-express', params);
    // The same answer is read twice: here for the company's id, below for the track itself.
    const { express_id } = recordOf<{ express_id: Id }>(answer, { express_id: 0 });
    // The id follows the spread, so this number is the one that counts: "12" becomes 12, and an
    // answer without an id gives 0.
    return { ...expressTrackOf(answer), express_id: Number(express_id) };
  },
  getSaleOrderList: (params: { page: number; page_size: number; status?: string }) =>
    pageOf(shopApiClient.get('/api/refund/list', params), refundOf),
  getSaleOrderDetails: async (params: { id: Id }) => refundOf(checked(await shopApiClient.get('/api/refund/detail', params), '售后记录')),
  /** 1 agrees, 2 refuses. */
  refund_audit_confirm: (params: Decision & { refuse_reason: string }) => shopApiClient.post('/api/refund/audit', params),
  /** The goods are back: 1 refunds, 2 refuses. */
  refound_good_confirm: (params: Decision & { refuse_reason?: string }) => shopApiClient.post('/api/refund/audit-confirm', params),
  async getOrderRate(params: OrderId): Promise<ShopOrderReviews> {
    // Both parts are taken as unknown, since `reviewOf` has yet to read them. Goods reviews get
    // the goods' texts first and then the reading that they share with the shop's.
    const { shop_evaluate, goods_rate } = recordOf<Record<keyof ShopOrderReviews, unknown>>(
      await shopApiClient.get('/api/order/get-evaluate', params),
    );
    return {
      shop_evaluate: reviewOf(shop_evaluate),
      goods_rate: listOf(goods_rate).map(review => reviewOf(recordOf(review, goodsTexts))),
    };
  },
  replyOrder: (params: OrderId & { goods_id: Id; reply_content: string }) => shopApiClient.post('/api/order/reply', params),
  replyShop: (params: OrderId & { shop_id: Id; reply_content: string }) => shopApiClient.post('/api/order/shop-reply', params),
};
