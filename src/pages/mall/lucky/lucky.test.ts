/*
 * Checks the rules that depend on the clock and on the draw: a period's status, the newest
 * period's text, the draw's outcome with its refund type, and the deletion of a finished order.
 */
import { luckySaleRules, readSale } from '~/component/goodsList/saleClock';
import { type LuckyCycle, luckyApi } from '~/services/luckyApi';
import { LuckyPeriod } from './LuckyPeriod';
import { newestPeriodText, statusAt } from './luckyClock';
import { drawState, luckyActions, refundType } from './luckyOrderRows';

const day = 86400;

// The columns are status, start, stop and expected status, with the clock at 100. In 'begun and
// ended', 50 <= 100 turns 1 into 2, then 90 <= 100 turns 2 into 3.
it.each([
  ['begun', 1, 90, 200, 2],
  ['begun and ended', 1, 50, 90, 3],
  ['ended', 2, 50, 90, 3],
  ['still to come', 1, 110, 200, 1],
  ['revealed: never moved back or on', 4, 110, 200, 4],
])('a period by the clock: %s', (_, status, start_time, stop_time, expected) => {
  expect(statusAt({ status, start_time, stop_time }, 100)).toBe(expected);
});

// The start lies 5 s ahead, then the clock is set 6 s on. The second request is rejected, so the
// step from 1 to 2 can't come from the server.
it('a period on show begins by the clock when its reload fails', async () => {
  const now = Date.now() / 1000;
  const period = new LuckyPeriod(7);
  const ask = jest.spyOn(luckyApi, 'FetchGoodsDetail');
  ask.mockResolvedValueOnce({ id: 7, status: 1, start_time: now + 5, stop_time: now + 99 } as LuckyCycle);
  await period.load();
  expect(period.goodsData?.status).toBe(1);
  jest.spyOn(Date, 'now').mockReturnValue((now + 6) * 1000);
  ask.mockRejectedValueOnce({ message: '网络不佳' });
  await period.load();
  expect(period.goodsData?.status).toBe(2);
});

it.each([
  [3 * day + 5, 9 * day, '第5期 03 天后即将开始'],
  [2 * 3600 + 5 * 60 + 9, 9 * day, '第5期 2小时5分9秒 后即将开始'],
  [9, 9 * day, '第5期 9秒 后即将开始'],
  [-9, 9 * day, '第5期  正在进行中'],
  [-99, -9, undefined],
])('the newest period, which begins in %s s', (begin, end, text) => {
  expect(newestPeriodText(5, readSale({ begin, end }, 0, luckySaleRules))).toBe(text);
});

/**
 * The fields LuckyOrderState requires but drawState doesn't read.
 */
const group = { need_num: 10, real_num: 5, user_images: [] };

// The last two columns are the draw's state and the refund type. 'Running' expects 2 because
// status 1 is neither lost nor won.
it.each([
  ['full, whatever the draw says', { fail_fully: 1, active_status: 5, status: 2 }, 'full', 4],
  ['running', { active_status: 2, status: 1 }, 'running', 2],
  ['invalid after a lost draw', { active_status: 5, status: 2 }, 'invalid', 2],
  ['lost', { active_status: 4, status: 2 }, 'lost', 3],
  ['won', { active_status: 4, status: 3 }, 'won', 1],
])('the draw of an order: %s', (_, state, shown, refund) => {
  expect(drawState({ ...group, ...state })).toBe(shown);
  expect(refundType(state)).toBe(refund);
});

it('a finished order can be deleted once it is settled', () => {
  expect(luckyActions({ status: 8, is_settlement: 1 })).toEqual([]);
  expect(luckyActions({ status: 8, is_settlement: 2 })).toEqual(['删除订单']);
});
