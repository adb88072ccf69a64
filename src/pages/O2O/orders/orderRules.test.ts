/*
 * Runs the rules for local-life orders over tables of small cases: buttons, after-sale entries,
 * vouchers, times, cell notes and list segments. A case names just the server fields that matter,
 * often mixing numbers and numeric strings, and `order` sends them through `otoOrderOf` before a
 * rule reads them. Labels are mostly joined by spaces before comparing, so their sequence is
 * checked as well as their presence.
 */
import { otoOrderOf } from '~/services/otoOrderService';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { afterSaleEntry, type SpecialSale } from './afterSaleEntry';
import { voucherState } from './detail/voucherState';
import { infoRows } from './infoRows';
import { cellLook, hasOpenRefund, incomeOf, listButtons, refundNotes } from './list/cellRules';
import { keptTab, segmentsOf } from './list/listTabs';
import { detailButtons } from './orderButtons';

/**
 * `fields` can replace `id` and `amount`, but `orderGoods` is set last and comes only from
 * `lines`. Without lines the order still gets one default line.
 */
const order = (fields: object, ...lines: object[]): OtoOrder =>
  otoOrderOf({ id: 7, amount: '9.90', ...fields, orderGoods: lines.length ? lines : [{ id: 1, goods_id: 2, order_id: 7 }] });

// An empty text expects no button. Near pairs of rows isolate one field: a received order with
// `commission_status` 0 offers no 删除订单, the same order with 1 does.
test.each([
  ['delivered, unpaid', { category: 2, status: 10, is_address_change: 0 }, '修改地址 取消订单 付款'],
  ['its address was changed', { category: '2', status: '10', is_address_change: '1' }, '取消订单 付款'],
  ['shipped', { category: '2', status: '30' }, '查看物流 确认收货'],
  ['brought by the merchant', { category: '2', status: '30', delivery_type: 2 }, '商家配送信息 确认收货'],
  ['received, income open', { category: '2', status: '40', commission_status: '0' }, '查看物流 去评价'],
  ['received, income settled', { category: '2', status: '40', commission_status: '1' }, '删除订单 查看物流 去评价'],
  ['a service under way', { category: '6', status: '30' }, '确认服务'],
  ['a service at home, over', { category: '8', status: '50', commission_status: '1', has_evaluate: 1 }, '再来一单 删除订单 查看评价'],
  ['vouchers at 30', { category: '1', status: '30' }, ''],
  ['vouchers, received', { category: '1', status: '40', commission_status: '1' }, '去评价'],
  ['an entry fee never goes', { category: '3', status: '50', commission_status: '1', has_evaluate: true }, ''],
  ['waiting for a draw', { category: '2', status: '11' }, ''],
])('buttons of the order itself: %s', (_name, fields, buttons) => {
  expect(detailButtons(order(fields)).join(' ')).toBe(buttons);
});

// The list has rules of its own: vouchers at status 30 get 确认收货 here but nothing from
// `detailButtons`. An asterisk marks the main button, and 'income open' expects a button without
// one.
test.each([
  ['home service, over', { category: '8', status: '50', commission_status: 1, has_evaluate: true }, '删除订单 再来一单 *查看评价'],
  ['home service, invalid', { category: 8, status: '0' }, '删除订单 *再来一单'],
  ['merchant delivery', { category: '2', status: '30', delivery_type: '2' }, '商家配送信息 *确认收货'],
  ['vouchers at 30', { category: '1', status: '30' }, '*确认收货'],
  ['vouchers to use', { category: '1', status: '20' }, '*去核销'],
  ['income open', { category: '2', status: '50', commission_status: '0' }, '查看物流'],
  ['waiting for a draw', { category: '1', status: '11' }, ''],
])('buttons in the list: %s', (_name, fields, expected) => {
  const { buttons, main } = listButtons(order(fields));
  expect(buttons.map(button => (button === main ? `*${button}` : button)).join(' ')).toBe(expected);
});

/**
 * `refund_status` is 1 but `is_service` is '0', so the line counts as having no request. Its 12.50
 * differs from the order's 9.90, which shows whose amount a rule took.
 */
const line = { id: 1, order_id: 7, goods_id: 2, goods_sku_id: 3, pay_amount: '12.50', is_service: '0', refund_status: '1' };
/**
 * Differs from `line` in `is_service` alone; that turns "no entry" into 退款成功 for a received order.
 */
const refunded = { ...line, is_service: 1 };
/**
 * These are fields of the order, not of a line. The row 'lucky, lost' spreads them and then
 * replaces `luckyUser`, so `is_after_sale` stays 1 there.
 */
const won = { is_after_sale: 1, luckyUser: { is_win: 1 } };

// The last three columns are the kind of sale, the expected label and the expected screen. A label
// without a screen, such as 已退款, is shown but leads nowhere; two undefined values mean that
// nothing is offered.
test.each<[string, object, object, SpecialSale | undefined, string | undefined, string | undefined]>([
  ['not shipped', { category: '2', status: '20' }, line, undefined, '申请售后', 'AfterSale'],
  ['shipped', { category: '2', status: '30' }, line, undefined, '申请售后', 'ApplicationSelect'],
  [
    'vouchers',
    { category: '1', status: '20' },
    { ...line, currentCard: { no: '1', remain_goods_num: 2 } },
    undefined,
    '申请售后',
    'AfterSale',
  ],
  [
    'used up',
    { category: '1', status: '20' },
    { ...line, currentCard: { no: '1', remain_goods_num: '0' } },
    undefined,
    undefined,
    undefined,
  ],
  ['home service', { category: '8', status: '20' }, line, undefined, '申请售后', 'customerService'],
  ['home service, refunded', { category: '8', status: '0', invalid_type: 8 }, line, undefined, '已退款', undefined],
  ['received without a request', { category: '2', status: '40' }, line, undefined, undefined, undefined],
  ['received with one', { category: '2', status: '40' }, refunded, undefined, '退款成功', 'RefundsReimburse'],
  ['hot goods', { category: '2', status: '20' }, line, 'hot', undefined, undefined],
  ['lucky, not allowed', { category: '2', status: '30' }, line, 'lucky', undefined, undefined],
  ['lucky, won', { category: '2', status: '30', ...won }, refunded, 'lucky', '退款成功', 'RefundsReimburse'],
  ['lucky, lost', { category: '2', status: '0', ...won, luckyUser: { is_win: '0' } }, refunded, 'lucky', '退款成功', undefined],
])('after-sale of a line: %s', (_name, fields, goods, sale, label, screen) => {
  const shown = order(fields, goods);
  const entry = afterSaleEntry(shown, shown.orderGoods[0], sale);
  expect([entry?.label, entry?.screen]).toEqual([label, screen]);
});

test('amounts that the server leaves out count nothing', () => {
  // Calls `otoOrderOf` directly, because `order` would fill in an amount of 9.90.
  expect(otoOrderOf({ id: 7, orderGoods: [{ id: 1 }] })).toMatchObject({ amount: 0, orderGoods: [{ goods_amount: 0, pay_amount: 0 }] });
});

test('the request for a bill covers all of it', () => {
  // The amount is the order's 9.9, not the line's 12.50, and `goods_id` is 0 instead of 2, while
  // the SKU is still the line's 3.
  const entry = afterSaleEntry(order({ category: '4', status: '20' }, line));
  expect(entry).toMatchObject({ screen: 'AfterSale', params: { goods_id: 0, goods_sku_id: 3, pay_amount: 9.9, isToUsed: true } });
});

// `fields` belong to the line here, and the order's status is a column of its own. A refunded line
// is invalid with `destroyed_num` 0 at status 0, but used with 1 at status 20.
test.each([
  ['can be used', { destroyed_num: 1 }, '20', false, 'usable'],
  ['refunded before any use', { is_service: 1, refund_status: 1, destroyed_num: '0' }, '0', false, 'invalid'],
  ['the rest was refunded', { is_service: 1, refund_status: 1, destroyed_num: 1 }, '20', false, 'used'],
  ['refund asked for', { is_service: '1', refund_status: 0 }, '20', false, 'refunding'],
  ['hot goods, received', { currentCard: { no: '1', is_use: 0 } }, '40', true, 'used'],
  ['hot goods, invalid', {}, '0', true, 'invalid'],
])('voucher: %s', (_name, fields, status, isHot, state) => {
  const { orderGoods } = order({}, fields);
  expect(voucherState(orderGoods[0] as OtoOrder['orderGoods'][number], status, isHot)).toBe(state);
});

// A time of 0, as number or string, gets no row. Category decides too: `express_time` and
// `confirm_time` give two service rows in category 6 and none in category 1.
test.each([
  ['waits for its draw, not shipped', { category: '2', status: '11', payment_at: 9, express_time: '0' }, '下单时间 付款时间'],
  ['ran out unpaid', { category: '2', status: '0', payment_at: '0', cancel_time: 0 }, '下单时间'],
  ['cancelled', { category: '2', status: '0', payment_at: '0', cancel_time: 9 }, '下单时间 取消时间'],
  [
    'service over',
    { category: '6', status: '40', payment_at: 8, express_time: 9, confirm_time: '10' },
    '下单时间 付款时间 开始服务时间 确认服务时间',
  ],
  [
    'vouchers say nothing of shipping',
    { category: '1', status: '40', payment_at: 8, express_time: 9, confirm_time: 9 },
    '下单时间 付款时间',
  ],
  ['service refused', { category: '8', status: '0', invalid_at: 9, refuse_reason: '排满了' }, '下单时间 取消时间 取消原因'],
])('times: %s', (_name, fields, labels) => {
  const rows = infoRows(order({ created_at: 5, ...fields }));
  expect(rows.map(([label]) => label).join(' ')).toBe(labels);
});

test('cells: income, refunds and what keeps an order from being confirmed', () => {
  expect(incomeOf(order({ category: '2', status: '10', commission_fee: '1.20' }))).toEqual({ label: '预估收益', amount: '¥1.20' });
  // Each entry breaks one condition: a zero fee, status 0, or category 3. `fields` is spread last
  // so that it wins.
  for (const fields of [{ commission_fee: '0.00' }, { commission_fee: '1', status: '0' }, { commission_fee: '1', category: 3 }])
    expect(incomeOf(order({ category: '2', status: '20', ...fields }))).toBeUndefined();

  // The order's `invalid_type` 8 puts 已退款 on both lines; the first adds 退货中 for its own
  // `refund_status` 3.
  const returning = order({ category: '2', status: '30', is_service: 1, invalid_type: 8 }, { is_service: '1', refund_status: 3 }, line);
  expect(returning.orderGoods.map(goods => refundNotes(goods, returning, cellLook(returning)))).toEqual([['退货中', '已退款'], ['已退款']]);
  // Line and order both say refunded here, yet the note must appear once.
  const lapsed = order({ category: '1', status: '0', invalid_type: 8 }, refunded);
  expect(refundNotes(lapsed.orderGoods[0] as OtoOrder['orderGoods'][number], lapsed, cellLook(lapsed))).toEqual(['已退款']);
  // Both orders have `is_service` 1; a line with `refund_status` 3 is still open, one with 1 is
  // not.
  expect(hasOpenRefund(returning)).toBe(true);
  expect(hasOpenRefund(order({ is_service: 1 }, refunded))).toBe(false);
  // A service of a lucky group-buy is drawn as a service.
  expect(cellLook({ category: '6', source_type: '2' }).card).toBe('own');
});

test('segments follow the configuration, and keep the tab where they can', () => {
  // The switch adds `projects`, and type 1 adds `fans` where type 2 does not, whether given as
  // number or string.
  const segments = (project_order_switch: boolean, register_invitation_type: number | string) =>
    segmentsOf({ project_order_switch, register_invitation_type }).join();
  expect([segments(true, 1), segments(true, '2'), segments(false, 1), segments(false, 2)]).toEqual([
    'own,projects,fans',
    'own,projects',
    'own,fans',
    'own',
  ]);
  // Tab 5 falls back to 0 under `projects`, while 3 under `fans` and 4 under `own` are kept.
  expect([keptTab(5, 'projects'), keptTab(3, 'fans'), keptTab(4, 'own')]).toEqual([0, 3, 4]);
});
