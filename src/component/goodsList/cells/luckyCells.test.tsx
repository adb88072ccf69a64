/*
 * Checks the lucky group-buy cards at chosen moments of a sale: days before it, hours before it,
 * while it runs and after it. Fake timers hold the clock still, so a countdown can be compared to
 * the second. Two helpers build goods from offsets to the present, and the last tests move the
 * clock forward and measure the progress bar.
 */
import { act, render, screen } from '@testing-library/react-native';
import { GoodItem } from '../GoodItem';
import type { GoodsItem } from '../goodsItem';
import { shownText } from './shownText';

const day = 86400;
/**
 * A function, because the time has to be read after the fake clock starts, not when the module
 * loads.
 */
const now = () => Date.now() / 1000;

beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate', 'setTimeout', 'performance'] }));
afterEach(() => jest.useRealTimers());

/**
 * `begin` and `end` are seconds from now, negative for the past: -1 and 3600 describe a sale that
 * opened a second ago and has an hour to go. The mall and local helpers fill different time
 * fields.
 */
const mall = (begin: number, end: number, more: GoodsItem = {}) => ({
  businessType: 3,
  data: { start_time: now() + begin, stop_time: now() + end, group_num: 3, group_num_total: 10, reward_amount: 0, ...more },
});
const local = (begin: number, end: number) => ({
  businessType: 2,
  data: { publish_start_at: now() + begin, publish_end_at: now() + end, pay_num: 3, group_num_total: 10, reward_amount: 8 },
});

// Goods come as functions, called inside the test, so their times match its clock. Exactly one day
// ahead still reads 24:00:00, while two days and a second read 02天.
test.each<[string, string, () => { businessType: number; data: GoodsItem }, string[], string[]]>([
  [
    'mall, days before',
    'LuckyCritic1',
    () => mall(2 * day + 1, 9 * day),
    ['距开抢02天', '了解活动详情', '立即参团', '已参团：3人'],
    ['红包'],
  ],
  ['mall, a day before', 'LuckyCritic3', () => mall(day, 9 * day), ['距开抢24:00:00'], ['了解活动详情']],
  ['mall, running', 'LuckyCritic4', () => mall(-1, 3 * day + 9, { reward_amount: 2.5 }), ['距离结束03天', '奖励红包￥2.5'], []],
  ['mall, over', 'LuckyCritic2', () => mall(-9, -1), ['10人成团', '立即参团'], ['结束']],
  ['local, days before', 'OtoLuckyCritic2', () => local(2 * day + 60, 9 * day), ['距离开抢02天', '等待开始', '10人成团'], ['红包']],
  ['local, running', 'OtoLuckyCritic3', () => local(-1, 3600), ['预计揭晓仅剩01:00:00', '立即参团'], []],
  ['local, over', 'OtoLuckyCritic1', () => local(-9, -1), ['活动已结束', '团购价'], ['参团', '成团']],
  ['mall strip', 'ZyLuckyCriticHor', () => mall(-9, 9), ['幸运评团', '助力红包￥0', '已参团3人'], []],
  ['local strip in days', 'OtoLuckyCriticHor', () => local(5 * day + 60, 9 * day), ['倒计时5天', '3/10'], []],
  ['local strip in hours', 'OtoLuckyCriticHor', () => local(3 * 3600 + 5 * 60 + 9, 9 * day), ['03:05:09', '立即参团'], ['倒计时']],
])('%s', async (_, type, props, shown, hidden) => {
  await render(<GoodItem type={type} {...props()} />);
  for (const text of shown) expect(shownText()).toContain(text);
  for (const text of hidden) expect(shownText()).not.toContain(text);
});

test('a local group-buy opens and ends in front of the user, and leaves no timer behind', async () => {
  await render(<GoodItem type="OtoLuckyCritic1" {...local(2, 5)} />);
  expect(shownText()).toContain('等待开始');
  // The sale runs from second 2 to second 5. At second 3 it is open with 2 seconds left, and the
  // next step, to second 6, is past its end.
  await act(async () => jest.advanceTimersByTime(3000));
  expect(shownText()).toContain('预计揭晓仅剩00:00:02');
  expect(shownText()).toContain('立即参团');
  await act(async () => jest.advanceTimersByTime(3000));
  expect(shownText()).toContain('活动已结束');
  expect(shownText()).not.toContain('参团');
  // The card is still mounted here, so the timer must have stopped at the end of the sale and not
  // through unmounting.
  expect(jest.getTimerCount()).toBe(0);
});

// 3 of 10 fills 61.5 of the 205 units, 12 of 10 stops at the full width, and a total of 0 gives an
// empty bar instead of a division by zero.
test.each([
  [3, 10, 0.3],
  [12, 10, 1],
  [3, 0, 0],
])('%p of %p joined', async (pay_num, group_num_total, filled) => {
  await render(<GoodItem type="OtoLuckyCriticHor" businessType={2} data={{ pay_num, group_num_total }} />);
  expect(screen.getByTestId('progress-fill').props.style.width).toBeCloseTo(205 * filled);
});
