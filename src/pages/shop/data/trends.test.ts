/*
 * Checks the pure functions behind the data page: what a role may see, how a table row reads and
 * where the chart's points lie. No store or component is involved.
 */
import type { ShopDataPeriod, ShopDataReport } from '~/services/shopDataService';
import { chartPoints, smoothPath } from './chartPath';
import { figuresFor, rowTexts, segmentsFor } from './trends';

const report = { pay_amount: '12.00', pay_order: 3, browse_count: 9 } as ShopDataReport;
const money = ['付款金额(元)', '付款订单数(个)'];
const trends = ['付款金额趋势', '付款订单趋势'];

// 'surveyList' takes away the payment figures and their trends, 'SellList' just the trends, and
// 'FlowList' the views in both.
test.each<[string[], string[], string[]]>([
  [[], [...money, '浏览量(人)'], [...trends, '浏览量趋势']],
  [['surveyList'], ['浏览量(人)'], ['浏览量趋势']],
  [['FlowList'], money, trends],
  [['SellList'], [...money, '浏览量(人)'], ['浏览量趋势']],
  [['FlowList', 'SellList'], money, []],
  [['surveyList', 'FlowList'], [], []],
])('a role without %j', (hidden, figures, segments) => {
  const isHidden = (name: string) => hidden.includes(name);
  expect(figuresFor(report, isHidden).map(([title]) => title)).toEqual(figures);
  expect(segmentsFor(isHidden).map(({ title }) => title)).toEqual(segments);
});

// Period 2 compares days and shows the bare difference; from period 3 on a percent sign and an
// arrow follow. Zero gets no arrow, even when it comes as the text '0.00'.
test.each<[ShopDataPeriod, string | number, string, boolean]>([
  [2, -5, '-5.00', false],
  [3, -5, '-5.00%↓', true],
  [3, '0.00', '0.00%', false],
  [6, '12.5', '12.50%↑', false],
])('in period %j a comparison of %j reads %s', (period, rate, comparison, isFall) => {
  expect(rowTexts({ label: '', value: '3', rate }, period)).toEqual({ value: '3.00', comparison, isFall });
});

test('the chart takes numbers as texts, equal values and a single one', () => {
  // y grows downwards, so the highest value is at 0 and zero at 50: of 0, 10 and 5, the last lies
  // halfway at 25. A single value is doubled into a level line, hence two heights for [4].
  const heights = (values: unknown[]) => chartPoints(values, 100, 50).map(({ y }) => y);
  expect(heights(['0', '10.00', 5])).toEqual([50, 0, 25]);
  expect(heights([0, 0])).toEqual([50, 50]);
  expect(heights([4])).toEqual([0, 0]);
  expect(smoothPath(chartPoints([], 100, 50))).toBe('');
  expect(smoothPath(chartPoints([1, 3, 2], 100, 50))).not.toContain('NaN');
});
