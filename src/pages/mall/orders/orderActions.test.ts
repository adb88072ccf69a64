/*
 * Feeds tables of small orders to the button functions and compares the texts joined by spaces,
 * which pins the order of the buttons as well as their choice.
 */
import { detailActions, listActions, ownStatusText } from './orderActions';

describe('buttons', () => {
  // Deleting hangs on is_settlement 2 and reading the review on evaluate_status, so each is tried
  // without the other. A finished merchant entry never offers the review, even with
  // evaluate_status 1.
  it.each([
    ['in a list, unpaid', { type: 0, status: 1 }, '取消订单 去付款'],
    ['settled, not reviewed', { type: 0, status: 8, is_settlement: 2, evaluate_status: 0 }, '删除订单'],
    ['reviewed, not settled', { type: 0, status: 8, is_settlement: 1, evaluate_status: 1 }, '查看评价'],
    ['neither', { type: 0, status: 8, is_settlement: 1, evaluate_status: 0 }, ''],
    ['of merchant entry, finished', { type: 2, status: 8, is_settlement: 2, evaluate_status: 1 }, '删除订单'],
    ['lucky, received', { type: 5, status: 7, is_settlement: 2 }, ''],
    ['lucky, finished', { type: 5, status: 8 }, '删除订单'],
    ['paid', { type: 0, status: 2 }, ''],
  ])('in the list: %s', (_, order, buttons) => expect(listActions(order).join(' ')).toBe(buttons));

  // The booking with shipping_type 1 loses only the change of address. For entries is_entry is
  // looked at before entry_status.
  it.each([
    ['unpaid', { type: 0, status: 1 }, '修改地址 取消订单 付款'],
    ['a booking without delivery', { type: 6, status: 1, shipping_type: 1 }, '取消订单 付款'],
    ['merchant entry, unpaid', { type: 1, status: 1 }, '取消订单 付款'],
    ['merchant entry, form empty', { type: 1, status: 2, is_entry: 0 }, '11'],
    ['merchant entry, shop open', { type: 1, status: 2, is_entry: 1, entry_status: 1 }, '22'],
    ['merchant entry, under audit', { type: 2, status: 8, is_entry: 1, entry_status: 0 }, '33'],
    ['received and settled', { type: 0, status: 7, is_settlement: 2 }, '删除订单 去评价'],
  ])('on its own screen: %s', (_, order, buttons) => expect(detailActions(order).join(' ')).toBe(buttons));

  // Status 2 of other own orders reads "待发货".
  it('names a paid entry order finished', () => expect(ownStatusText({ type: 1, status: 2 })).toBe('已完成'));
});
