/*
 * Takes one real store through a fixed row of answers and checks what the list draws after each.
 * The test asks for the first page itself; the later requests come from the buttons and from the
 * list reaching its end.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PagedStore } from '~/stores/PagedStore';
import { Text } from '~/theme/Text';
import { PagedList } from './PagedList';

jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => jest.requireActual('~/component/lists/fakeMeasures'));

/** The list does some of its work a little later. */
const settled = () => act(() => new Promise<void>(resolve => setTimeout(resolve, 200)));

test('shows each state of its store, and asks again for what failed', async () => {
  // In order: the first load fails, its retry brings row 1, the second page fails, its retry
  // brings row 2, and the empty page ends the list because it has no `next`.
  const answers = [undefined, [{ id: 1 }], undefined, [{ id: 2 }], []];
  const store = new PagedStore(
    1,
    async page => {
      const rows = answers.shift();
      if (!rows) throw { message: '忙' };
      return { rows, next: rows.length > 0 ? page + 1 : undefined };
    },
    () => {},
  );
  render(
    <PagedList
      store={store}
      empty="暂无订单"
      end="没有更多订单"
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <Text>订单{item.id}</Text>}
    />,
  );
  expect(screen.getByLabelText('加载中')).toBeTruthy();

  await act(store.refresh);
  fireEvent.press(screen.getByText('刷新'));
  await settled();
  expect(screen.getByText('订单1')).toBeTruthy();

  // The short list has asked for its second page by itself.
  fireEvent.press(screen.getByText('加载失败，点击重试'));
  await settled();
  expect(screen.getByText('订单2')).toBeTruthy();
  expect(screen.getByText('没有更多订单')).toBeTruthy();
  expect(answers).toHaveLength(0);

  // Removing the rows leaves the store ready, so the empty text appears and not the loading view.
  act(() => store.edit(() => []));
  expect(screen.getByText('暂无订单')).toBeTruthy();
});
