/*
 * Checks how goods are grouped into rows, first on the plain output of goodsRows and then on a
 * mounted GoodList that is scrolled, given other goods or shortened. The mounted tests go through
 * settled, so they look at the tree only after the list has finished its delayed work. Texts and
 * labels are looked up by the Chinese wording that the components draw, so changing that wording
 * there means changing it here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { goodsRows } from './cellLayouts';
import { GoodList } from './GoodList';
import type { GoodsItem } from './goodsItem';

// The test renderer lays nothing out, so the list's measuring is replaced by fake sizes. The
// factory loads them with requireActual because jest lifts this call above the imports, where no
// imported name can be used yet.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => jest.requireActual('~/component/lists/fakeMeasures'));

/**
 * The count is odd on purpose: a paired layout must leave the fifth goods alone, which gives rows
 * of 2, 2 and 1.
 */
const goods = [1, 2, 3, 4, 5].map(item_id => ({ item_id, title: `商品${item_id}` }));

test.each([
  ['search_v', false, [2, 2, 1]],
  ['search_v', true, [1, 1, 1, 1, 1]],
  ['search_h', false, [1, 1, 1, 1, 1]],
  ['search_v_baopin', false, [2, 2, 1]],
  ['HorPinSelfDesc', false, [1, 1, 1, 1, 1]],
  ['LuckyCritic2', false, [1, 1, 1, 1, 1]],
  ['ZyLuckyCriticHor', false, [2, 2, 1]],
])('rows of %s, sideways: %p', (type, horizontal, lengths) => {
  // Wrapping a row and flattening it gives one element for a lone record and two for a pair, so
  // both kinds can be counted alike. The second check proves that no goods is lost, doubled or
  // moved.
  const rows = goodsRows(goods, type, horizontal);
  expect(rows.map(row => [row].flat().length)).toEqual(lengths);
  expect(rows.flat()).toEqual(goods);
});

/** The list does some of its work a little later. */
async function settled(action: unknown) {
  // The wait runs inside act, so state that the list sets from its timers is drawn before the next
  // check.
  await action;
  await act(() => new Promise<void>(resolve => setTimeout(resolve, 200)));
}
const show = (list: ReactElement) => settled(render(list));

/**
 * GoodList itself reads only the vertical offset of this event.
 */
const scrollTo = (y: number) =>
  settled(
    fireEvent.scroll(screen.getByTestId('list'), {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 400, height: 5000 },
        layoutMeasurement: { width: 400, height: 900 },
      },
    }),
  );

// The numbers are the expected back-to-top and share buttons after scrolling. With both options
// on, the share button must win.
test.each([
  [{ needFixedBtn: true }, 1, 0],
  [{ needFixedBtn: true, showShareBtn: true }, 0, 1],
])('%p: a button floats over a list that was scrolled', async (props, topButtons, shareButtons) => {
  const onScroll = jest.fn();
  await show(<GoodList data={goods} {...props} onScroll={onScroll} testID="list" />);
  expect(screen.queryByLabelText('回到顶部')).toBeNull();
  await scrollTo(2000);
  expect(screen.queryAllByLabelText('回到顶部')).toHaveLength(topButtons);
  expect(screen.queryAllByLabelText('分享')).toHaveLength(shareButtons);
  await scrollTo(0);
  expect(screen.queryByLabelText('回到顶部')).toBeNull();
  // The list uses the scroll for its own button, yet both scrolls must still reach the caller.
  expect(onScroll).toHaveBeenCalledTimes(2);
});

/**
 * Times of goods are in seconds. Nine days ahead keeps a sale running for the whole test.
 */
const now = Math.floor(Date.now() / 1000);
const soon = now + 9 * 86400;

// Each case draws a record that shows the text, then one in the same place that must not. In the
// last, a missing end time counts as 0 and so as over, while the next goods still runs.
test.each<[string, GoodsItem, GoodsItem, string]>([
  ['search_v', { stock: 0 }, { stock: 3 }, '商品已抢完'],
  ['VerPinShareShop', { buyers_amount: 7 }, { group_buy_end_time: soon }, '已拼7件'],
  ['LuckyCritic1', { stop_time: soon }, {}, '距离结束'],
  ['OtoLuckyCritic1', {}, { publish_end_at: soon }, '活动已结束'],
])('other goods in the same places bring their own countdowns: %s', async (goodType, first, next, text) => {
  const list = (record: GoodsItem) => (
    <GoodList data={[{ source_type: 1, publish_start_at: 1, ...record }]} goodType={goodType} businessType={2} />
  );
  await show(list({ item_id: 1, ...first }));
  expect(screen.getByText(text)).toBeTruthy();
  await settled(screen.rerender(list({ item_id: 2, ...next })));
  expect(screen.queryByText(text)).toBeNull();
});

test('a row that held the same goods twice leaves neither of them behind', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  // The title serves as the id too, so equal titles make two records with equal ids in one row.
  const list = (...titles: string[]) => <GoodList data={titles.map(title => ({ item_id: title, title }))} goodType="search_v" />;
  await show(list('春茶', '春茶'));
  expect(screen.getAllByText('春茶')).toHaveLength(2);
  await settled(screen.rerender(list('蜂蜜', '耳机')));
  expect(screen.queryAllByText('春茶')).toHaveLength(0);
  // React reports clashing keys through console.error, so silence here shows that the two cells
  // had different keys.
  expect(error).not.toHaveBeenCalled();
  error.mockRestore();
});

test('a size that a row reports after it has gone is no error', async () => {
  const list = (count: number) => (
    <GoodList data={goods.slice(0, count)} renderItem={({ item }) => <Text>{(item as GoodsItem).title}</Text>} />
  );
  await show(list(3));
  let row = screen.getByText('商品3').parent;
  // Climbs from the text to the nearest ancestor that listens for its size, and keeps that handler
  // for use after the row is gone.
  while (row && !row.props.onLayout) row = row.parent;
  const report = row?.props.onLayout;
  await settled(screen.rerender(list(1)));
  // By now the list holds one row, so this report comes for an index past its end; a throw would
  // fail the test.
  report({ nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 100 } } });
  expect(screen.queryByText('商品3')).toBeNull();
});
