/*
 * Calls the list's own `onEndReached` directly, so that the counts depend on the content size
 * events alone and not on simulated scrolling.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { GatedFlatList } from './GatedFlatList';

test('asks for one page per change of the content size, and for none before the first layout', () => {
  const loadMore = jest.fn();
  render(<GatedFlatList testID="list" data={[]} renderItem={() => null} onEndReached={loadMore} />);
  const list = screen.getByTestId('list');
  const asked = () => {
    list.props.onEndReached({ distanceFromEnd: 0 });
    return loadMore.mock.calls.length;
  };
  expect(asked()).toBe(0);
  fireEvent(list, 'contentSizeChange', 375, 900);
  const afterFirst = asked();
  expect(afterFirst).toBe(1);
  // The first call has used up the permission, which only another size event gives back.
  expect(asked()).toBe(1);
  fireEvent(list, 'contentSizeChange', 375, 1800);
  expect(asked()).toBe(2);
});
