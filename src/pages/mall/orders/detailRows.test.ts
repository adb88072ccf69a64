/*
 * Pins the labels, signs and number formats that the row builders give for small hand-made orders.
 * Each case overrides a few fields of one paid base order and compares what is left after hidden
 * rows are dropped.
 */
import type { MallOrderDetail } from '~/services/mallOrderTypes';
import { discountRows, paymentLabel, timeRows } from './detailRows';

describe("the rows of an order's screen", () => {
  // Only the fields that the builders read are filled in, hence the cast. Status 2 counts as paid.
  const order = (fields: object) =>
    ({ type: 0, status: 2, good_list: [], created_at: 1, rebate_mode: 1, ...fields }) as unknown as MallOrderDetail;

  it('draws points as sent and coupons as numbers', () => {
    const deducted = order({ platform_deduction: '3.00', platform_coupon: '10.00' });
    expect(discountRows(deducted, '禾珠')).toEqual([
      ['禾珠抵扣', '-￥3.00'],
      ['活动优惠', '-￥10'],
    ]);
    // Any mode but 1 is money back, so the minus goes.
    expect(discountRows(order({ platform_deduction: '3.00', rebate_mode: 2 }), '禾珠')[0]?.[1]).toBe('￥3.00');
    expect(discountRows(order({ platform_deduction: '3.00', is_upgrade: 1 }), '禾珠')).toEqual([]);
  });

  it('names the amount by the state that the opener told', () => {
    expect(paymentLabel(order({ type: 1 }), '待付款')).toBe('待支付');
    expect(paymentLabel(order({ type: 1 }), '待发货')).toBe('已支付');
    expect(paymentLabel(order({}), '已取消')).toBe('应支付');
  });

  it('shows the times that there are', () => {
    const labels = (fields: object, des?: string) => timeRows(order(fields), des).map(([label]) => label);
    // 22 is not among the paid states, so the second order has no payment time.
    expect(labels({ status: 7, express_time: 5, receipt_time: 6 })).toEqual(['创建时间', '付款时间', '发货时间', '成交时间']);
    expect(labels({ status: 22 })).toEqual(['创建时间']);
    expect(labels({ status: 3, cancel_time: 5 }, '已取消')).toEqual(['创建时间', '取消时间']);
    expect(labels({ status: 5, type: 4, group_buy: { status: 2, time: 9 } })).toContain('拼团失败');
  });
});
