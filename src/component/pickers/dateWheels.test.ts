/*
 * Checks the wheels without rendering them: each step builds them from a date, turns one by the
 * text of an item, and feeds the resulting date into the next step. The expectations thus cover
 * the texts on show as well as the dates.
 */
import { type DateWheel, dayWheels, timeWheels, withinBounds } from './dateWheels';

/**
 * Months count from 0 here, so the bounds run from 20 May 2024 to 10 February 2027.
 */
const bounds = { min: new Date(2024, 4, 20, 9), max: new Date(2027, 1, 10, 9) };
const onShow = (wheels: DateWheel[]) => wheels.map(({ items, index }) => items[index]).join('');
const edges = (wheels: DateWheel[]) => wheels.map(({ items }) => `${items[0]}-${items.at(-1)}`);
const turn = (wheels: DateWheel[], key: string, item: string, date: Date) => {
  const wheel = wheels.find(candidate => candidate.key === key);
  return (wheel as DateWheel).turn(date, (wheel as DateWheel).items.indexOf(item));
};

test('the day wheels offer what the bounds leave and keep the date a real one', () => {
  let date = new Date(2026, 2, 31, 14, 30);
  expect(edges(dayWheels(date, bounds))).toEqual(['2024年-2027年', '1月-12月', '1日-31日']);

  // February 2026 has 28 days, so the 31st becomes the 28th instead of running over into March.
  date = turn(dayWheels(date, bounds), 'month', '2月', date);
  expect([onShow(dayWheels(date, bounds)), date.getHours()]).toEqual(['2026年2月28日', 14]);
  date = turn(dayWheels(date, bounds), 'year', '2027年', date);
  expect(onShow(dayWheels(date, bounds))).toBe('2027年2月10日');
  expect(edges(dayWheels(date, bounds))).toEqual(['2024年-2027年', '1月-2月', '1日-10日']);
  // 10 February 2024 lies before the first bound and moves forward to 20 May.
  date = turn(dayWheels(date, bounds), 'year', '2024年', date);
  expect(onShow(dayWheels(date, bounds))).toBe('2024年5月20日');
});

test('a date is moved only when its day lies outside the bounds', () => {
  const earlierThatDay = new Date(2024, 4, 20, 1);
  expect(withinBounds(earlierThatDay, bounds)).toBe(earlierThatDay);
  expect(withinBounds(new Date(2020, 0, 1, 8), bounds)).toEqual(new Date(2024, 4, 20, 8));
});

test.each([
  [0, '上午1205', '0005'],
  [9, '上午905', '0905'],
  [12, '下午1205', '1205'],
  [23, '下午1105', '2305'],
])('%s o’clock on both clocks', (hour, half, full) => {
  const date = new Date(2024, 0, 1, hour, 5);
  expect(onShow(timeWheels(date, true))).toBe(half);
  expect(onShow(timeWheels(date, false))).toBe(full);
  const other = turn(timeWheels(date, true), 'half', hour < 12 ? '下午' : '上午', date);
  expect(other.getHours()).toBe((hour + 12) % 24);
  // The text 12 is the first item and stands for hour 0 before noon, 12 after it.
  expect(turn(timeWheels(date, true), 'hour', '12', date).getHours()).toBe(hour < 12 ? 0 : 12);
});
