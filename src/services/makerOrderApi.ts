import { alipayText } from '~/http/alipayText';
import { apiClient } from '~/http/apiClient';
import type { CallHeaders } from '~/http/types';
import { fromJson, listOf, recordOf, withCodes } from '~/utils/replies';
import { orderDetailOf } from './mallOrderReplies';
import type {
  CreatedOrder,
  MallCoupon,
  OrderConfirmRequest,
  OrderCreateRequest,
  OrderEvaluateRequest,
  OrderPreview,
  OrderPreviewLine,
  OrderPreviewShop,
  PayInfo,
  PayRequest,
} from './mallOrderTypes';

const lineOf = (line: OrderPreviewLine) => ({
  ...withCodes(line, ['num', 'limit_num', 'stock', 'booking_type', 'is_upgrade']),
  spec: String(line.spec ?? ''),
  stage_number: listOf<number>(fromJson(line.stage_number)),
});

function previewOf(answer: unknown): OrderPreview {
  const preview = recordOf<OrderPreview>(answer, { list: [], stage_list: [], good_ids: [] });
  const list = preview.list.map(shop => {
    const block = recordOf<OrderPreviewShop>(shop, { goods_list: [] });
    return { ...block, goods_list: block.goods_list.map(lineOf) };
  });
  const codes = withCodes(preview, ['can_credit', 'rebate_mode', 'is_stage', 'is_upgrade', 'booking_type', 'shipping_type', 'is_inspect']);
  return { ...codes, rebate_mode: codes.rebate_mode ?? 1, list };
}

/** The checkout of the mall. */
export const makerOrderApi = {
  fetchOrderConfirm: (params: OrderConfirmRequest) => apiClient.post('/maker/order/confirm', params).then(previewOf),
  /** The user's coupons, each with how it fits this order. `inspect_term` is JSON text. */
  fetchOrderCoupon: (params: { status: '0'; type: '0'; inspect_term: string }) =>
    apiClient.post('/maker/coupon/user-list', params).then(listOf<MallCoupon>),
  orderCreate: (params: OrderCreateRequest) => apiClient.post<CreatedOrder>('/maker/order/create', params),
  /** The cashier's data, or a payment. With `needDecrypt` false the answer is the order text for Alipay. */
  async getPayInfo<T = PayInfo>(params: PayRequest, headers: CallHeaders = { needDecrypt: true }): Promise<T> {
    const reply = await apiClient.post<T>('/maker/order/to-pay', params, {}, headers);
    return headers.needDecrypt ? reply : alipayText(reply);
  },
  fetchOrderDetail: (params: { order_id: number | string; is_unique?: number }) =>
    apiClient.post('/maker/order/detail', params).then(orderDetailOf),
  orderEvaluate: (params: OrderEvaluateRequest) => apiClient.post('/maker/order/evaluate', params),
};
