/*
 * Covers the sort tabs: the strings they report when pressed, and which tabs the given options
 * produce.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { blockSortKeys, SortTabs } from './SortTabs';

jest.mock('~/theme/icons/ControlIcon', () => ({ ControlIcon: () => null }));

test('each tab turns its own direction and keeps it while another one is active', () => {
  const changeSort = jest.fn();
  render(<SortTabs keys={blockSortKeys} changeSort={changeSort} />);
  for (const name of ['销量', '销量', '价格', '销量', '综合', '价格']) fireEvent.press(screen.getByText(name));
  // Sales goes "des", "asc" and, after a visit to price, "des" again: returning to a tab also
  // turns it. Price starts with "asc", and the general tab reports an empty string.
  expect(changeSort.mock.calls.flat()).toEqual(['total_sales_des', 'total_sales_asc', 'price_asc', 'total_sales_des', '', 'price_des']);
});

// Without options all three tabs appear, while an unknown name adds none and leaves one.
test.each([
  [undefined, 3],
  [[{ name: '价格' }], 2],
  [[{ name: '距离' }], 1],
])('sort options %j give %d tabs', (sortList, count) => {
  render(<SortTabs sortList={sortList} keys={blockSortKeys} changeSort={jest.fn()} />);
  expect(screen.getAllByRole('button')).toHaveLength(count);
});
