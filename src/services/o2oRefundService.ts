/** Refunds of local-life orders. */
import { apiClient } from '~/http/apiClient';
import type { ApiError } from '~/http/types';
import { isRecord } from '~/utils/checks';
import { listOf, recordOf, withCodes } from '~/utils/replies';
import type { OtoOrderGoodsItem } from './otoOrderTypes';
import type { Amount } from './userCenterTypes';

/** Each reason's text; where records of a refund word it in another way, theirs follows. */
export const OtoRefundReason: Record<number, [offered: string, recorded?: string]> = {
  1: ['其他'],
  2: ['我不想要了'],
  3: ['卖家不发货'],
  4: ['选错规格/尺寸，重拍', '选错商品，重拍'],
  5: ['买多了'],
  6: ['不喜欢，不想要', '不喜欢/不想要'],
  7: ['空包裹'],
  8: ['未按约定时间发货'],
  9: ['快递/物流一直未送到', '快递/物流一直未送达'],
  10: ['快递/物流无跟踪记录'],
  11: ['货物破损已拒收', '货物破损已拒签'],
  12: ['七天无理由', '七天无理由退货'],
  13: ['颜色/尺寸/参数不符'],
  14: ['退运费'],
  15: ['商品瑕疵'],
  16: ['质量问题'],
  17: ['少件/漏发'],
  18: ['收到商品时有划痕或破损'],
  19: ['假冒品牌'],
  20: ['未按约定时间发货'],
};

/** How a record of a refund words its reason. */
export function refundReasonText(reason: number) {
  const [offered = '', recorded = offered] = OtoRefundReason[reason] ?? [];
  return recorded;
}

const ofReceivedGoods = [13, 14, 15, 16, 17, 18, 19, 20, 1];

/** The reasons that each situation offers. */
export const refundReasons = {
  beforeUse: [2, 4, 5, 1],
  beforeShipping: [2, 3, 4, 5, 1],
  notReceived: [6, 7, 8, 9, 10, 11, 1],
  received: ofReceivedGoods,
  returned: [12, ...ofReceivedGoods],
} satisfies Record<string, number[]>;

export interface OtoRefundRequest {
  order_id: number | string;
  /** 0: the whole order, with the SKU of its first line. */
  goods_id: number | string;
  sku_id: number | string;
  /** 1 refund only, 2 the goods go back. */
  type: 1 | 2;
  /** 1 not received, 2 received. */
  goods_status: 1 | 2;
  /** Code of `OtoRefundReason`. */
  reason: number;
  description: string;
  image_list: readonly string[];
  /** Missing for goods that were neither used nor shipped: the server settles it. */
  request_amount?: string;
}

/** Who carries a return. */
export interface ExpressCompany {
  id: number;
  title: string;
}

export const OtoRefundStatus = { requested: 0, refunded: 1, rejected: 2, returning: 3 } as const;

export interface OtoRefundRecord {
  id: number;
  no: string;
  status: number;
  /** 1 refund only, 2 the goods go back. */
  type: number;
  goods_type: number;
  goods_num: number;
  amount: Amount;
  reason: number;
  description: string;
  image_list: string[];
  /** Seconds, 0 for what has not happened. */
  created_at: number;
  audit_time: number;
  refuse_reason: string;
  refund_address: { name: string; phone: string; show_address: string };
  /** Of the return's parcel; 0 while the buyer has entered none. */
  express_id: number;
  express_no: string;
  orderGoods: Pick<OtoOrderGoodsItem, 'goods_image' | 'goods_title' | 'goods_num' | 'goods_sku_spec'>[];
}

function refundRecordOf(answer: unknown): OtoRefundRecord {
  const record = recordOf<OtoRefundRecord>(answer, {
    no: '',
    goods_num: 0,
    description: '',
    image_list: [],
    created_at: 0,
    audit_time: 0,
    refuse_reason: '',
    refund_address: { name: '', phone: '', show_address: '' },
    express_id: 0,
    express_no: '',
    orderGoods: [],
  });
  const codes = withCodes(record, ['status', 'type', 'goods_type', 'goods_num', 'reason', 'created_at', 'audit_time', 'express_id']);
  return {
    ...codes,
    image_list: codes.image_list.filter(picture => typeof picture === 'string'),
    orderGoods: codes.orderGoods.map(line => recordOf(line, { goods_image: '', goods_title: '', goods_num: 0, goods_sku_spec: '' })),
  };
}

export const o2oRefundService = {
  o2oApply: (params: OtoRefundRequest) => apiClient.post('/o2o/refund/apply', params),

  async o2oGetRefund(params: { order_id: number | string; goods_id: number | string; sku_id?: number | string }) {
    const answer = await apiClient.get('/o2o/refund/get-refund', params);
    // Defaults would read as a request that still waits for the merchant.
    if (!isRecord(answer) || !answer.id) throw { message: '售后记录不存在' } satisfies ApiError;
    return refundRecordOf(answer);
  },

  o2oSaveExpress: (params: { refund_id: number | string; express_id: number; express_no: string }) =>
    apiClient.post('/o2o/refund/save-express', params),

  async o2oSystemExpress(): Promise<ExpressCompany[]> {
    const companies = listOf(await apiClient.get('/o2o/express/system-express'));
    return companies.filter(isRecord).map(company => withCodes(recordOf<ExpressCompany>(company, { id: 0, title: '' }), ['id']));
  },
};
