/*
 * Runs both countdown bars on a fake clock and checks the texts they show and the callbacks they
 * fire. Sale times are offsets in seconds from a fixed `now`, and `pass` moves the clock on inside
 * `act`, so that the bars have rendered again before the next check.
 */
import { act, render, screen } from '@testing-library/react-native';
import { CountDownBar, PinCountDown } from './CountDownBars';

/**
 * Noon in local time, 5 January. Three days later is the 8th in whatever time zone the test runs,
 * hence '01', '-', '08' below.
 */
const now = new Date(2027, 0, 5, 12).getTime() / 1000;
const hour = 3600;
const day = 24 * hour;

beforeEach(() => {
  // `Date` and the intervals are faked, so the clock moves only by `pass`; the timers listed here
  // go on running in real time.
  jest.useFakeTimers({ now: now * 1000, doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate', 'setTimeout', 'performance'] });
});
afterEach(() => {
  jest.useRealTimers();
});

const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
const times = (begin: number, end: number) => ({ beginTime: now + begin, endTime: now + end });
/**
 * The texts in tree order, label first, then the numbers and what stands between them.
 */
const shown = () => screen.getAllByText(/./).map(({ children }) => children.join(''));

test.each([
  ['far start', times(3 * day, 9 * day), ['开抢日期', '01', '-', '08'], ['距开抢', '3', '天']],
  ['start in two days', times(2 * day, 9 * day), ['距开抢', '48', ':', '00', ':', '00'], ['距开抢', '2', '天']],
  ['far end', times(-1, 5.5 * day), ['距离结束', '5', '天'], ['距结束', '5', '天']],
  ['near end', times(-1, 600), ['距结束', '00', ':', '10', ':', '00'], ['仅剩', '00', ':', '10', ':', '00']],
  ['no times', undefined, ['活动已结束'], ['活动已结束']],
])('%s', async (_, data, hot, group) => {
  const view = await render(<CountDownBar data={data} />);
  expect(shown()).toEqual(hot);
  await view.unmount();
  await render(<PinCountDown data={data} />);
  expect(shown()).toEqual(group);
});

test('a best seller reports each step of its sale once', async () => {
  const reports: string[] = [];
  const report = (name: string) => () => reports.push(name);
  await render(
    <CountDownBar
      data={times(302, 310)}
      beginInterval={report('near')}
      fiveInterval={report('five minutes')}
      beginAct={report('start')}
      endInterval={report('end')}
    />,
  );
  // The start is 302 seconds away: near enough for a clock, but still above the limit of 300 for
  // the five-minute report.
  expect(reports).toEqual(['near']);
  await pass(320);
  // 320 seconds run past that limit, the start at 302 and the end at 310.
  expect(reports).toEqual(['near', 'five minutes', 'start', 'end']);
});

test('a group-buy follows the stock that it is given; a best seller keeps its own', async () => {
  const codes: number[] = [];
  const bars = (stock: number) => (
    <>
      <PinCountDown data={times(-1, hour)} stock={stock} groupBuyStatusCallBack={code => codes.push(code)} />
      <CountDownBar data={times(-1, hour)} stock={stock} />
    </>
  );
  const view = await render(bars(3));
  await view.rerender(bars(0));
  await pass(1);
  // The group-buy reports 1 when mounted and 3 once its stock is 0, without repeating either.
  expect(codes).toEqual([1, 3]);
  // Just the group-buy shows as sold out; the best seller still counts with its first stock of 3.
  expect(screen.getAllByText('商品已抢完')).toHaveLength(1);
});
