/*
 * Taps the sort tabs by their visible names and compares the keys they send, then counts the tabs
 * that different option lists leave.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { blockSortKeys, mallSortKeys, type SortKeys, SortTabs } from './SortTabs';

jest.mock('~/theme/icons/ControlIcon', () => ({ ControlIcon: () => null }));

/**
 * Price is first tapped between two sales taps, so its last tap must still turn from up to down:
 * 'price_asc', then 'price_des'.
 */
const taps = ['销量', '销量', '价格', '销量', '综合', '价格'];

test.each<[string, SortKeys<unknown>, unknown[]]>([
  ['a goods block', blockSortKeys, ['total_sales_des', 'total_sales_asc', 'price_asc', 'total_sales_des', '', 'price_des']],
  ['the mall', mallSortKeys, [10, 11, 20, 10, 0, 21]],
])('each tab turns its own direction and keeps it while another one is active: %s', (_, keys, sent) => {
  const changeSort = jest.fn();
  render(<SortTabs keys={keys} changeSort={changeSort} />);
  for (const name of taps) fireEvent.press(screen.getByText(name));
  // Each call has one argument, so `flat` gives the plain list of keys.
  expect(changeSort.mock.calls.flat()).toEqual(sent);
});

test.each([
  [undefined, 3],
  [[{ name: '价格' }], 2],
  [[{ name: '距离' }], 1],
])('sort options %j give %d tabs', (sortList, count) => {
  render(<SortTabs sortList={sortList} keys={blockSortKeys} changeSort={jest.fn()} />);
  expect(screen.getAllByRole('button')).toHaveLength(count);
});
