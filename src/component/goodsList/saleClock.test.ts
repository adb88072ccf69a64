/*
 * Checks the sale clock in two layers. The first tests call readSale and clockDigits with a fixed
 * time and need no timers. The later ones run useSaleClock under a faked clock, where advancing
 * time moves both Date and the hook's interval, and look at the phases reported and the timers
 * left over.
 */
import { act, renderHook } from '@testing-library/react-native';
import { clockDigits, groupSaleRules, hotSaleRules, luckySaleRules, readSale, type SaleReading } from './saleClock';
import { useSaleClock } from './useSaleClock';

const now = 1_800_000_000;
const day = 86400;

// Begin and end are offsets from now in seconds. A distance equal to the limit already gives a
// clock: two days ahead is not more than the hot limit of two days. At offset 0 the rules part,
// since bars still count the bound and lucky goods have passed it.
test.each([
  ['hot goods three days ahead', hotSaleRules, 3 * day, 9 * day, 'before-days'],
  ['hot goods exactly two days ahead', hotSaleRules, 2 * day, 9 * day, 'before-clock'],
  ['a group-buy exactly a day ahead', groupSaleRules, day, 9 * day, 'before-clock'],
  ['a bar in the second of the start', groupSaleRules, 0, day, 'before-clock'],
  ['lucky goods in the second of the start', luckySaleRules, 0, day, 'running-clock'],
  ['a far end', hotSaleRules, -1, 5.5 * day, 'running-days'],
  ['lucky goods in the second of the end', luckySaleRules, -9, 0, 'over'],
  ['a bar in the second of the end', hotSaleRules, -9, 0, 'running-clock'],
  ['a passed end', hotSaleRules, -9, -1, 'over'],
])('%s', (_, rules, begin, end, phase) => {
  expect(readSale({ begin: now + begin, end: now + end }, now, rules).phase).toBe(phase);
});

test('without times a sale is over; without stock it is sold out, whatever the times', () => {
  // Missing times count as 0, which lies far in the past.
  expect(readSale({}, now, hotSaleRules).phase).toBe('over');
  expect(readSale({ begin: now + 9, stock: '0' }, now, hotSaleRules).phase).toBe('sold-out');
  // A null stock means no stock is kept, unlike '0'.
  expect(readSale({ begin: now + 9, stock: null }, now, hotSaleRules).phase).toBe('before-clock');
});

test('the hours of a clock go past 24', () => {
  expect(clockDigits(2 * day)).toEqual(['48', '00', '00']);
  // 11109.9 seconds leave 309.9 after the hours and 9.9 after the minutes; fractions are cut, not
  // rounded.
  expect(clockDigits(3 * 3600 + 5 * 60 + 9.9)).toEqual(['03', '05', '09']);
});

describe('in front of the user', () => {
  beforeEach(() => {
    // Date and setInterval, which the hook relies on, are faked. The functions listed stay real,
    // so they do not add to getTimerCount.
    jest.useFakeTimers({
      now: now * 1000,
      doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate', 'setTimeout', 'requestAnimationFrame', 'performance'],
    });
  });
  afterEach(() => {
    jest.useRealTimers();
  });

  async function follow(begin: number, end: number, rules = luckySaleRules) {
    const phases: string[] = [];
    // The hook reports at every evaluation; keeping the new phases alone gives the order in which
    // they were entered.
    const report = ({ phase }: SaleReading, isNew: boolean) => isNew && phases.push(phase);
    const view = await renderHook(() => useSaleClock({ begin: now + begin, end: now + end }, rules, report));
    return { ...view, phases };
  }
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

  test('a sale starts, ends and then leaves no timer', async () => {
    const { result, phases } = await follow(2, 5);
    expect(result.current).toEqual({ phase: 'before-clock', seconds: 2 });
    // Three seconds on, the start is one second past and the end, at 5, is 2 away.
    await pass(3);
    expect(result.current).toEqual({ phase: 'running-clock', seconds: 2 });
    await pass(3);
    expect(phases).toEqual(['before-clock', 'running-clock', 'over']);
    expect(jest.getTimerCount()).toBe(0);
  });

  test('only bars wait for the day count to become a clock', async () => {
    // Lucky rules do not tick in before-days, so no interval is created.
    const lucky = await follow(day + 2, 9 * day);
    expect(jest.getTimerCount()).toBe(0);
    const bar = await follow(day + 2, 9 * day, groupSaleRules);
    // The bar is then day - 1 seconds from its start, within its limit of one day.
    await pass(3);
    expect(lucky.result.current.phase).toBe('before-days');
    expect(bar.result.current.phase).toBe('before-clock');
    // The bar is still ticking here, so the count of 0 shows that unmounting clears its interval.
    await bar.unmount();
    expect(jest.getTimerCount()).toBe(0);
  });
});
