/*
 * Sends a buyer's mall order requests: one service fetches the order list, the other acts on an
 * existing order, from cancelling to refunds, return parcels and reviews. Answers that carry
 * details are reshaped on arrival, while those to plain actions are handed on as they come. The
 * list is fetched with GET; the rest goes out as POST, reads included. Failures are not caught
 * here, so they reach the caller.
 */
import { apiClient } from '~/http/apiClient';
import { listOf, recordOf, withCodes } from '~/utils/replies';
import { orderOf } from './mallOrderReplies';
import type {
  AfterSaleRecord,
  ExpressCompany,
  ExpressTrack,
  MallOrder,
  MallOrderQuery,
  MallOrderReview,
  OrderLineKey,
  RefundQuote,
  RefundRequest,
  ReturnExpressRequest,
} from './mallOrderTypes';

type OrderId = { order_id: number | string };

export const zyOrderListService = {
  async fetchOrders(params: MallOrderQuery) {
    const page = recordOf<{ list: MallOrder[]; total_count: number }>(await apiClient.get('/maker/order/list', params), {
      list: [],
      total_count: 0,
    });
    // A total that arrives as text becomes a number, "12" giving 12; text that is no number would
    // give NaN.
    return { list: page.list.map(orderOf), total_count: Number(page.total_count) };
  },
};

/**
 * Stands in zyOrderService under two names, so a change here reaches the callers of both.
 */
const refundConfirm = (params: OrderLineKey) =>
  apiClient.post('/maker/order/refund-confirm', params).then(answer => recordOf<RefundQuote>(answer, { good_title: '', good_logo: '' }));
const orderRefund = (params: RefundRequest) => apiClient.post('/maker/order/refund', params);

const afterSaleOf = (answer: unknown) =>
  withCodes(recordOf<AfterSaleRecord>(answer, {}), [
    'type',
    'status',
    'sub_status',
    'is_express',
    'is_part',
    'is_group_fail',
    'refund_apply_num',
    'create_at',
    'agree_at',
    'cancel_at',
  ]);

function trackOf(answer: unknown): ExpressTrack {
  const track = withCodes(recordOf<ExpressTrack>(answer, { list: [] }), ['deliverystatus', 'issign']);
  // There is no check before .map, so the line above has to leave an array in list.
  const list = track.list.map(step => recordOf<ExpressTrack['list'][number]>(step, { time: '', status: '' }));
  // The track keeps its other fields, but each step is cut down to time and status. A numeric time
  // becomes text, 5 giving "5".
  return { ...track, list: list.map(({ time, status }) => ({ time: String(time), status })) };
}

/** What buyers do with a mall order that exists. */
export const zyOrderService = {
  cancelOrder: (params: OrderId) => apiClient.post('/maker/order/cancel', params),
  deleteOrder: (params: OrderId) => apiClient.post('/maker/order/delete', params),
  sureOrderReceipt: (params: OrderId) => apiClient.post('/maker/order/receipt', params),
  getOrderExpress: (params: OrderId) => apiClient.post('/maker/order/express', params).then(trackOf),
  changeExpress: (params: OrderId & { address_id: number | string }) => apiClient.post('/maker/order/change-express', params),

  refundDetail: (params: OrderLineKey) => apiClient.post('/maker/order/refund-detail', params).then(afterSaleOf),
  getOrder_refund_confirm: refundConfirm,
  refundConfirm,
  orderRefund,
  toRefund: orderRefund,
  refundCancel: (params: { refund_id: number | string }) => apiClient.post('/maker/order/refund-cancel', params),
  submitRefundExpress: (params: ReturnExpressRequest) => apiClient.post('/maker/order/refund-express', params),
  getwuliuexpress: (params: { keyword: string }) => apiClient.post('/wuliu/express', params).then(listOf<ExpressCompany>),

  evaluateDetail: (params: OrderId) =>
    apiClient.post('/maker/evaluate/detail', params).then(answer => recordOf<MallOrderReview>(answer, { goods_list: [] })),
  evaluateDel: (params: OrderId) => apiClient.post('/maker/evaluate/del', params),
};
