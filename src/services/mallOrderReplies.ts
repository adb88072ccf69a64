import { isRecord } from '~/utils/checks';
import { fromJson, listOf, recordOf, withCodes } from '~/utils/replies';
import type { GroupBuyState, MallOrder, MallOrderDetail, MallOrderGoodsLine } from './mallOrderTypes';

const lineOf = (line: unknown) =>
  withCodes(recordOf<MallOrderGoodsLine>(line, { title: '', logo: '', spec: '' }), [
    'num',
    'status',
    'is_upgrade',
    'refund_status',
    'refund_status_sub',
    'refund_express',
  ]);

export function orderOf(answer: unknown): MallOrder {
  const order = recordOf<MallOrder>(answer, { goods_list: [] });
  const codes = withCodes(order, ['type', 'status', 'is_settlement', 'evaluate_status', 'is_huabeifenqi']);
  return { ...codes, goods_list: order.goods_list.map(lineOf) };
}

export function orderDetailOf(answer: unknown): MallOrderDetail {
  const order = recordOf<MallOrderDetail>(answer, { good_list: [] });
  const codes = withCodes(order, [
    'type',
    'status',
    'shipping_type',
    'shop_id',
    'rebate_mode',
    'is_upgrade',
    'is_settlement',
    'evaluate_status',
    'is_entry',
    'entry_status',
    'remain_time',
    'pay_status',
    'pay_time',
    'cancel_time',
    'express_time',
    'receipt_time',
  ]);
  const group = withCodes(recordOf<GroupBuyState>(order.group_buy, { user_images: [] }), ['status', 'need_num', 'real_num', 'auto_refund']);
  return {
    ...codes,
    rebate_mode: codes.rebate_mode ?? 1,
    good_list: order.good_list.map(lineOf),
    remark_images: listOf<string>(fromJson(order.remark_images)).filter(Boolean),
    group_buy: isRecord(order.group_buy) ? group : undefined,
  };
}
