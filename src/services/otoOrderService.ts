/*
 * Fetches local-life orders and turns the server's loosely typed replies into the records of
 * otoOrderTypes. The readers let `recordOf` supply defaults, then `typed` bring the named fields
 * to numbers, text codes or flags. Details and order lists share `otoOrderOf`, while `pageOf`
 * applies a reader to every entry of a list. Calls that change an order hand the server's reply on
 * unread.
 */
import { apiClient } from '~/http/apiClient';
import type { ApiError } from '~/http/types';
import { isNil, isRecord } from '~/utils/checks';
import { listOf, recordOf, typed } from '~/utils/replies';
import type {
  OtoExpressTrack,
  OtoFansOrder,
  OtoOrder,
  OtoOrderGoodsItem,
  OtoOrderGroup,
  OtoOrderQuery,
  OtoOrderWorker,
  OtoVoucher,
  ProjectOrder,
} from './otoOrderTypes';

/**
 * Undefined stands for no voucher: the card is no record, or its `no` is empty.
 */
const voucherOf = (card: unknown): OtoVoucher | undefined => {
  if (!isRecord(card) || !card.no) return undefined;
  const voucher = typed(recordOf<OtoVoucher>(card, { qr_code_url: '' }), { no: 'code', is_use: 'code' });
  // Null is tested before the conversion because `Number(null)` is 0: "3" gives 3 and 0 stays 0,
  // but null becomes undefined instead of looking like a used-up voucher.
  return { ...voucher, remain_goods_num: isNil(card.remain_goods_num) ? undefined : Number(card.remain_goods_num) };
};

function lineOf(answer: unknown): OtoOrderGoodsItem {
  const line = recordOf<OtoOrderGoodsItem>(answer, {
    goods_title: '',
    goods_image: '',
    goods_sku_spec: '',
    goods_amount: 0,
    pay_amount: 0,
    return_info: '',
  });
  // The fields after the spread must stay there, or the unconverted values of `line` would win.
  return {
    ...typed(line, {
      goods_num: 'number',
      credit_num: 'number',
      destroyed_num: 'number',
      delivery_expire_day: 'number',
      use_start_time: 'number',
      use_end_time: 'number',
      goods_type: 'code',
      source_type: 'code',
      is_service: 'code',
      refund_status: 'code',
      is_promotion: 'flag',
    }),
    remain_goods_num: isNil(line.remain_goods_num) ? undefined : Number(line.remain_goods_num),
    currentCard: voucherOf(line.currentCard),
  };
}

/**
 * Serves the list as well as the details. An empty reply would come out as status "0", an invalid
 * order without goods, so a caller that needs a real order has to check the `id` first.
 */
export function otoOrderOf(answer: unknown): OtoOrder {
  const order = recordOf<OtoOrder>(answer, {
    status: '0',
    commission_status: '0',
    is_service: '0',
    shop: { name: '', contact_mobile: '', show_address: '', latitude: 0, longitude: 0, distance: 0 },
    receiver_address: { name: '', phone: '', show_address: '', gender: '' },
    amount: 0,
    user_remark: '',
    refuse_reason: '',
    orderGoods: [],
  });
  // The address has defaults, but the other three may be absent: anything except a record becomes
  // undefined below, so callers can test for presence alone.
  const { lucky, luckyUser, worker, receiver_address } = order;
  return {
    ...typed(order, {
      sn: 'code',
      category: 'code',
      status: 'code',
      source_type: 'code',
      credit_mode: 'code',
      commission_status: 'code',
      delivery_type: 'code',
      express_no: 'code',
      is_address_change: 'code',
      is_service: 'code',
      is_after_sale: 'code',
      invalid_type: 'code',
      created_at: 'number',
      payment_at: 'number',
      express_time: 'number',
      confirm_time: 'number',
      cancel_time: 'number',
      invalid_at: 'number',
      payable_time: 'number',
      now: 'number',
      has_red_bag: 'flag',
      pay_status: 'flag',
      has_evaluate: 'flag',
    }),
    receiver_address: typed(receiver_address, { phone: 'code', gender: 'code' }),
    orderGoods: order.orderGoods.map(lineOf),
    lucky: isRecord(lucky)
      ? typed<OtoOrderGroup>(lucky, {
          process_status: 'number',
          group_num_total: 'number',
          pay_num: 'number',
          announced_time: 'number',
          cancel_time: 'number',
        })
      : undefined,
    luckyUser: isRecord(luckyUser) ? typed(luckyUser, { is_win: 'code', return_amount_type: 'code' }) : undefined,
    worker: isRecord(worker)
      ? typed(recordOf<OtoOrderWorker>(worker, { name: '', avatar: '' }), { gender: 'code', experience: 'number' })
      : undefined,
  };
}

/**
 * `status` becomes a number here, 1 to 3, so the text codes of `OtoOrderStatus` don't apply to
 * projects. Without a `pay_type` the project counts as paid in one sum.
 */
const projectOf = (answer: unknown): ProjectOrder =>
  typed(recordOf<ProjectOrder>(answer, { shop: { name: '' }, order_no: '', pay_type: 1 }), {
    category: 'code',
    status: 'number',
    pay_type: 'number',
    is_pay: 'flag',
    final_pay: 'flag',
  });

/**
 * `status` is a number on a scale of its own, while `refund_status` is a text: 1 is read as "1".
 */
const fansOrderOf = (answer: unknown): OtoFansOrder =>
  typed(
    recordOf<OtoFansOrder>(answer, {
      order: { sn: '', created_at: 0 },
      goods_title: '',
      goods_image: '',
      goods_sku_spec: '',
      goods_num: 0,
      pay_amount: 0,
      user_commission_pre_fee: 0,
    }),
    { status: 'number', refund_status: 'code' },
  );

/**
 * The steps are converted one by one and must replace the raw `list` after the spread. A
 * `deliverystatus` sent as 3 becomes "3", signed for.
 */
export function expressTrackOf(answer: unknown): OtoExpressTrack {
  const track = recordOf<OtoExpressTrack>(answer, { list: [], logo: '', expName: '' });
  const steps = track.list.map(step => typed(recordOf<OtoExpressTrack['list'][number]>(step, { status: '' }), { timestamp: 'number' }));
  return { ...typed(track, { deliverystatus: 'code', number: 'code' }), list: steps };
}

type OrderId = { order_id: number | string };

/**
 * Rejects when the reply is no record or its `id` is empty or 0. The thrown value is a plain
 * object with a `message`, so `instanceof Error` doesn't recognise it.
 */
async function fetchOrderDetails(params: OrderId & { lat?: Position; lon?: Position }) {
  const answer = await apiClient.get('/o2o/order/detail', params);
  // An order of defaults would offer what the real one doesn't allow.
  if (!isRecord(answer) || !answer.id) throw { message: '订单不存在' } satisfies ApiError;
  return otoOrderOf(answer);
}

type Position = number | string;

/** What buyers do with a local-life order that exists. */
export const otoOrderService = {
  /** `lat` and `lon`, 0 when unknown, are for the shop's distance. */
  fetchOrderDetails,
  // Resolves with the bare reply, not with an updated order; the new status has to be fetched.
  comfirmOrder: (params: OrderId) => apiClient.get('/o2o/order/confirm-receipt', params),
  cancelOrder: (params: OrderId & { category?: number | string }) => apiClient.get('/o2o/order/cancel', params),
  deleteOrder: (params: OrderId & { category?: number | string }) => apiClient.get('/o2o/order/delete', params),
  changeAddress: (params: OrderId & { address_id: number | string }) => apiClient.post('/o2o/order/change-address', params),
  /** `express_no` as `waybillQuery` of the order's parcel writes it. */
  lookExpress: async (params: { express_id: number | string; express_no: string }) =>
    expressTrackOf(await apiClient.get('/o2o/order/express', params)),
};

/** The courier tells a parcel's way to whoever knows the receiver's phone. */
export const waybillQuery = ({ express_no, receiver_address }: { express_no: string; receiver_address: { phone: string } }) =>
  `${express_no}:${receiver_address.phone.slice(-4)}`;

/**
 * The request is already under way when it is passed in, and its failure rejects here before
 * anything is read. A `total_count` of "23" becomes 23. `map` also passes the index, so a reader
 * must not have an optional second parameter.
 */
const pageOf = async <T>(request: Promise<unknown>, read: (entry: unknown) => T) => {
  const { list, total_count } = recordOf<{ list: unknown[]; total_count: number }>(await request, { list: [], total_count: 0 });
  return { list: listOf(list).map(read), total_count: Number(total_count) };
};

/**
 * Orders and projects differ only in their reader, so the `category` in the query has to fit the
 * method called.
 */
export const otoOrderListService = {
  fetchOrders: (params: OtoOrderQuery) => pageOf(apiClient.get('/o2o/order/list', params), otoOrderOf),
  /** The same path, with the category of projects. */
  fetchProjects: (params: OtoOrderQuery) => pageOf(apiClient.get('/o2o/order/list', params), projectOf),
  /** What the user's fans have ordered. */
  fetchOTOOrders: (params: Omit<OtoOrderQuery, 'category'>) =>
    pageOf(apiClient.get('/o2o/order/order-commission-list', params), fansOrderOf),
};
