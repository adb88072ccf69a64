/*
 * Checks the rules that the order screens share: which buttons a state offers, how states,
 * durations and totals read, and how a deadline runs out. The first two tests call plain functions
 * with small made-up orders. The last one renders a countdown under fake timers and listens for
 * the event that reloads the lists.
 */
import { act, render, screen } from '@testing-library/react-native';
import { appEvents } from '~/utils/appEvents';
import { DeadlineText } from './DeadlineText';
import { durationText } from './durationText';
import { deadlineEnds } from './ordersChanged';
import { shopStatusText, totalTexts } from './orderTexts';
import { ShopOrderAction, shopOrderButtons } from './ShopOrderAction';
import type { ShopOrder } from './shopOrderTypes';

/**
 * The casts let these samples carry only the fields that the rules under test need.
 */
const line = (is_service = '0', refund_status = '0') => ({ is_service, refund_status }) as ShopOrder['orderGoods'][number];
const receiver_address = { phone: '13800000000' } as ShopOrder['receiver_address'];
/**
 * `fields` is spread last, so a case can replace any default, even with undefined.
 */
const order = (status: string, category: string, fields: Partial<ShopOrder> = {}) =>
  ({
    status,
    category,
    delivery_type: '1',
    delivery_status: '1',
    is_service: '0',
    orderGoods: [line()],
    receiver_address,
    ...fields,
  }) as ShopOrder;

/**
 * The failed refund is on the second line, so a rule that looked at the first line alone would not
 * pass.
 */
const refunded = { is_service: '1', orderGoods: [line('0', '0'), line('1', '2')] };

// Each row holds an order and its button labels, joined by spaces, for the list and for the
// detail. Without the third entry the detail has to match the list.
it.each<[ShopOrder, inList: string, inDetail?: string]>([
  [order('10', '4'), '取消订单'],
  [order('11', '2'), ''],
  [order('20', '1', refunded), '退款失败', ''],
  [order('0', '1', refunded), '退款失败', ''],
  [order('0', '1'), ''],
  [order('20', '2'), '商家配送 物流配送'],
  [order('20', '6'), '开始服务'],
  [order('20', '8'), '拒绝接单 开始服务'],
  [order('20', '4'), ''],
  [order('30', '2'), '修改物流 查看物流'],
  [order('30', '2', { delivery_type: '2' }), '商家配送信息'],
  [order('30', '8'), ''],
  [order('40', '1'), ''],
  [order('50', '1'), '查看评价'],
  [order('50', '2'), '查看物流 查看评价'],
  [order('50', '2', { receiver_address: undefined }), '查看评价'],
  [order('50', '8'), ''],
])('order %# offers what its state allows', (item, inList, inDetail = inList) => {
  const texts = (place: 'list' | 'detail') =>
    ShopOrderAction(item, place)
      .buttons.map(button => shopOrderButtons[button])
      .join(' ');
  // Both places are compared at once, so a failure shows the two together.
  expect([texts('list'), texts('detail')]).toEqual([inList, inDetail]);
});

it('names states by category, durations without zeros, and the total', () => {
  // One status has several names: '20' reads by category, and without a category it falls back to
  // '待发货'.
  expect(['1', '2', '6', undefined].map(category => shopStatusText('20', category))).toEqual(['待使用', '待发货', '待服务', '待发货']);
  // 90061 is 86400 + 3600 + 60 + 1, one of each unit. 3600 drops its 0 minutes but keeps its 0
  // seconds.
  expect([90061, 3600, 59].map(seconds => durationText(seconds, 'card'))).toEqual(['1天1小时1分钟1秒', '1小时0秒', '59秒']);
  expect(durationText(90061, 'head')).toBe('1天1时1钟1秒');
  expect(totalTexts({ amount: '30.00', count: 2, express_amount: '5.00' })).toEqual({
    label: '共2件  合计：',
    price: '¥ 30.00(含运费¥5.00)',
  });
  // A fee of '0.00' adds no note on shipping, and a missing count no number of goods.
  expect(totalTexts({ amount: '30.00', express_amount: '0.00' })).toEqual({ label: '合计：', price: '¥ 30.00' });
});

describe('a deadline', () => {
  // The phone's clock starts at 1000 seconds, the very time of the deadline. As it runs 61 seconds
  // ahead, the server is at 939 and 61 seconds are left.
  beforeEach(() => jest.useFakeTimers({ now: 1_000_000 }));
  afterEach(() => jest.useRealTimers());

  it('goes by the clock, with the server behind the phone, and ends once however often its card is drawn', async () => {
    const reload = jest.fn();
    const stop = appEvents.on('RefreshOrderList', reload);
    // Made once, outside the card, so that its memory of reported ends outlives the card.
    const onEnd = deadlineEnds();
    const card = () => <DeadlineText time={1000} clockLead={61} onEnd={() => onEnd(7, 1000)} />;
    const view = await render(card());
    expect(screen.getByText('还剩:1分钟1秒')).toBeTruthy();

    // The phone slept: one timer runs where sixty should have.
    jest.setSystemTime(1_059_000);
    // The tick brings the phone to 1060 and the server to 999, so 1 second is left. A countdown
    // that took one off per tick would still show a minute.
    await act(() => jest.advanceTimersByTime(1000));
    expect(screen.getByText('还剩:1秒')).toBeTruthy();
    // The server still has the old state at the very end.
    await act(() => jest.advanceTimersByTime(1999));
    // The deadline passed 999 ms ago, yet the reload waits a little longer.
    expect(reload).not.toHaveBeenCalled();
    await act(() => jest.advanceTimersByTime(5000));
    expect(reload).toHaveBeenCalledTimes(1);

    // A new card for the same order and time finds the deadline over at once, but that end has
    // been reported already.
    await view.unmount();
    await render(card());
    expect(reload).toHaveBeenCalledTimes(1);
    stop();
  });
});
