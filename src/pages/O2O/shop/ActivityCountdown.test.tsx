/*
 * Checks the one-line form of the countdown under a fake clock fixed at now, with begin and end
 * given in seconds relative to it. The table covers one reading each; the last test follows a
 * single countdown across its start.
 */
import { act, render } from '@testing-library/react-native';
import { ActivityCountdown } from './ActivityCountdown';

const day = 86400;
const now = 1_700_000_000;

beforeEach(() => {
  jest.useFakeTimers();
  jest.setSystemTime(now * 1000);
});
afterEach(() => jest.useRealTimers());

const lineOf = async (begin: number, end: number, stock: number | string = 5) => {
  const view = await render(<ActivityCountdown showType="text" stock={stock} data={{ beginTime: now + begin, endTime: now + end }} />);
  return { view, text: () => [view.root?.props.children].flat(2).join('') };
};

test.each([
  ['exactly a day ahead, a clock runs', day, 2 * day, 5, '距开抢：24:00:00'],
  ['within a day of its end', -1, 3661, 5, '剩余时间：01:01:01'],
  ['long before its end', -1, 3 * day + 5, 5, '剩余时间：3天'],
  ['after its end', -day, -1, 5, '活动已结束'],
  ['sold out, whatever its times', day, 2 * day, 0, '商品已抢完'],
  ['of an unknown stock', -1, day, '', '商品已抢完'],
])('a group-buy %s', async (_, begin, end, stock, text) => {
  expect((await lineOf(begin, end, stock)).text()).toBe(text);
});

test('goes by the clock, also when its timer was held up, and on to the sale', async () => {
  const { text } = await lineOf(100, 200);
  // The clock jumps 59 s while the timer has run for only one more, so 60 of the 100 s are gone
  // and 40 remain.
  await act(async () => {
    jest.setSystemTime((now + 59) * 1000);
    jest.advanceTimersByTime(1000);
  });
  expect(text()).toBe('距开抢：00:00:40');
  // Now 101 s in: the sale has begun and ends in 200 - 101 = 99 s, or 1:39.
  await act(async () => void jest.advanceTimersByTime(41_000));
  expect(text()).toBe('剩余时间：00:01:39');
});
