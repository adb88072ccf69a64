/*
 * Checks which screen is chosen for numeric and string codes alike, for a missing source, and for
 * categories without a screen.
 */
import { orderDetailRoute } from './orderDetailRoute';

test.each([
  [1, undefined, { name: 'Writedetails' }],
  ['1', '1', { name: 'HotOrder', params: { jumpType: 2 } }],
  [2, 1, { name: 'HotOrder', params: { jumpType: 1 } }],
  ['2', '2', { name: 'LuckyLogdetails' }],
  ['8', '2', { name: 'ServiceOrder' }],
  [5, 0, undefined],
  ['', 0, undefined],
])('an order of category %s and source %s', (category, source, route) => {
  expect(orderDetailRoute(category, source)).toEqual(route);
});
