/*
 * Checks the plain functions behind the detail screens without rendering anything: the head, the
 * information rows, the lookup of refund requests and the grouping of vouchers. A small builder
 * supplies orders with just the fields these functions read.
 */
import type { ShopOrder, ShopOrderCard, ShopOrderGoodsLine } from '../shopOrderTypes';
import { headState } from './headState';
import { infoRows } from './infoRows';
import { refundRecordOf } from './refundRecord';
import { verificationGroups } from './verificationGroups';

/**
 * The three deadlines differ, 10, 20 and 30, so a result also tells which field it was taken from.
 * The cast is needed because most fields of an order are left out.
 */
const order = (status: string, category: string, line: Partial<ShopOrderGoodsLine> = {}, fields: Partial<ShopOrder> = {}) =>
  ({
    status,
    category,
    payable_time: 10,
    finishable_time: 30,
    orderGoods: [{ source_type: '0', delivery_expire_time: 20, use_start_time: 0, use_end_time: 0, return_info: '', ...line }],
    user_remark: '',
    created_at: 1,
    payment_at: 2,
    express_time: 0,
    confirm_time: 0,
    cancel_time: 0,
    ...fields,
  }) as ShopOrder;

it.each([
  ['10', '4', '0', '剩余 | 后，\n订单自动关闭', 10],
  ['20', '8', '0', '剩余 | 后，\n订单自动取消', 20],
  ['30', '6', '0', '剩余 | 后，\n订单自动确认', 30],
  ['30', '2', '0', undefined, undefined],
  ['20', '1', '1', '等待买家使用', undefined],
  ['20', '2', '1', '爆品商品发货时限\n还剩 |', 20],
  ['20', '2', '2', '等待商家发货', undefined],
  ['20', '6', '0', undefined, undefined],
  ['11', '2', '1', undefined, undefined],
])('an order in state %s of category %s and source %s waits for: %s', (status, category, source_type, text, deadline) => {
  const state = headState(order(status, category, { source_type }));
  // The bar marks where the deadline goes in the sentence. Joining turns missing parts into
  // nothing, so 等待买家使用 comes out without a bar.
  expect(state && [state.before, state.deadline && '|', state.after].join('')).toBe(text);
  expect(state?.deadline).toBe(deadline);
});

const labels = (...about: Parameters<typeof order>) => {
  const { rows, atFirst } = infoRows(order(...about));
  // The first text holds the labels shown at once, the second those shown on request.
  return [rows.slice(0, atFirst), rows.slice(atFirst)].map(part => part.map(([label]) => label).join(' '));
};

it('tells the terms of timed sales at once, and most of the rest on request', () => {
  expect(labels('20', '2', { source_type: '1' })).toEqual(['发货时间 退款说明 下单时间', '付款时间']);
  // The remark takes one of the three places, which moves the order time to the second part.
  expect(labels('20', '2', { source_type: '2' }, { user_remark: '少辣' })).toEqual(['买家备注 发货时间 售后说明', '下单时间 付款时间']);
  expect(labels('50', '1', { source_type: '1', use_start_time: 1 }, { confirm_time: 9 })).toEqual([
    '使用时间 退款说明 下单时间',
    '付款时间 核销时间',
  ]);
  // A bill has nothing at first, so the first text is empty.
  expect(labels('40', '4')).toEqual(['', '下单时间 付款时间']);
  expect(labels('40', '8', {}, { express_time: 5, confirm_time: 9 })).toEqual(['下单时间', '付款时间 开始服务时间 结束服务时间']);
});

it('finds the request of a line among those of other specs of its goods', () => {
  const requests = [
    { id: 1, goods_id: 7, status: '2' },
    { id: 2, goods_id: 7, status: '0' },
    { id: 3, goods_id: 8, status: '0' },
  ];
  expect(refundRecordOf({ goods_id: 7, refund_status: '0' }, requests)?.id).toBe(2);
  // No request of goods 7 has state 3, so the first one of these goods is taken. Goods 9 have no
  // request at all and give undefined.
  expect(refundRecordOf({ goods_id: 7, refund_status: '3' }, requests)?.id).toBe(1);
  expect(refundRecordOf({ goods_id: 9, refund_status: '0' }, requests)).toBeUndefined();
});

it('groups the uses of vouchers by their goods line, the latest first', () => {
  // The id may be a number or a string: 1 and '1' have to end up in one group.
  const use = (order_goods_id: number | string, no: string) => ({ order_goods_id, no, orderGoods: {} }) as ShopOrderCard;
  const groups = verificationGroups([use(1, 'A'), use(2, 'B'), use('1', 'C')]);
  // Read from the end the uses are C, B, A. C opens the first group, B the second, and A joins C
  // behind it.
  expect(groups.map(({ listInfo }) => listInfo.map(({ no }) => no).join(''))).toEqual(['CA', 'B']);
});
