/*
 * Checks, on small hand-made orders, what the group's card says, when it and the period are shown,
 * and how the purchase terms read. The functions are pure, so the cases share no state and may run
 * in any order.
 */
import type { OtoOrder } from '~/services/otoOrderTypes';
import { groupState, showsGroup, showsPeriod } from './luckyGroup';
import { purchaseTerms } from './purchaseTerms';

/**
 * `fields` replaces whole members and doesn't merge them: a case that passes `luckyUser` must
 * repeat `is_win`.
 */
const order = (process_status: number, is_win = '', fields: Partial<OtoOrder> = {}) => ({
  status: '11',
  invalid_type: '',
  lucky: { process_status, group_num_total: 10, pay_num: 4, announced_time: 0, cancel_time: 0 },
  luckyUser: { is_win, return_amount_type: '1' },
  ...fields,
});

describe('the group of a lucky order', () => {
  // `toMatchObject` compares only the fields listed. The first case is at stage 2, which alone
  // would give 'joining', so it proves that `invalid_type` is looked at first.
  it.each([
    ['a full group before all else', order(2, '', { invalid_type: '7' }), { picture: 'lucky_qiangwan' }],
    ['the draw', order(3, '1'), { picture: 'lucky_loading' }],
    ['a group that failed', order(5), { picture: 'lucky_invalid' }],
    ['that the buyer lost', order(4, '0'), { picture: 'lucky_fail', text: '很遗憾抢购失败，\n钱款已返还至您的支付账户。' }],
    [
      'where the money went',
      order(4, '0', { luckyUser: { is_win: '0', return_amount_type: '2' } }),
      { text: '很遗憾抢购失败，\n钱款已返还至您的余额。' },
    ],
    ['that the buyer won', order(4, '1'), { picture: 'lucky_success' }],
  ])('shows %s', (_, shown, expected) => expect(groupState(shown)).toMatchObject(expected));

  // At stage 4 the default `is_win` is neither '0' nor '1', so no result is given.
  it('is still filling, or says nothing before the result is known', () => {
    expect(groupState(order(2))).toBe('joining');
    expect(groupState(order(4))).toBeUndefined();
  });

  // Each row holds an order, then whether the group and the period are shown. An unpaid order at
  // stage 2 shows the period only; at stage 3 both appear.
  it.each([
    [order(2), true, false],
    [order(2, '', { status: '10' }), false, true],
    [order(3), true, true],
    [order(2, '', { invalid_type: '1' }), false, true],
    [order(4, '1', { status: '30' }), false, true],
    [order(4, '1', { lucky: undefined }), false, false],
  ])('has its cards at the right time (%#)', (shown, group, period) =>
    expect([showsGroup(shown), showsPeriod(shown)]).toEqual([group, period]),
  );
});

// `day` takes months from 1 and gives seconds, in local time.
it('tells the terms of a purchase', () => {
  const day = (month: number, date: number) => new Date(2026, month - 1, date, 9).getTime() / 1000;
  const terms = { delivery_expire_day: 3, return_info: '', use_start_time: day(3, 1), use_end_time: day(3, 31) };
  expect(purchaseTerms(terms, true, '')[0]).toEqual(['使用时间', '2026-03-01 至 2026-03-31']);
  expect(purchaseTerms({ ...terms, return_info: '随时退' }, false, '下单付款')).toEqual([
    ['发货时间', '下单付款后3天内发货'],
    ['退款说明', '随时退'],
  ]);
});
