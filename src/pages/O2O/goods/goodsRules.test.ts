/*
 * Pins down the rules behind the goods pages: the state of a lucky group-buy, the texts for
 * amounts, distances and specs, the order requests and the tab that is lit while scrolling. Most
 * cases are plain input and output, built from the small helpers `info`, `goods` and `purchase`.
 * The scrolling test alone needs fake timers.
 */
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { LuckyState, luckyState } from './activityState';
import { commissionAmount } from './BuyButtons';
import { DetailScroll } from './DetailScroll';
import { specText } from './GoodsSummary';
import { chooserSpecs } from './goodsSpecs';
import { hotOrder, luckyOrder, regularOrder } from './orderRequest';
import { distanceText } from './ShopInfoCard';

// The columns are the server's code, begin and end relative to a now of 100, the payments out of
// 10, and the expected state. In the second row code 1 moves only one step, to `running`, although
// the end has passed too.
test.each([
  ['the server lags behind the start', 1, -10, 10, 0, LuckyState.running],
  ['both times have passed', 1, -20, -10, 10, LuckyState.running],
  ['over and full', 2, -20, -10, 10, LuckyState.drawing],
  ['over with a payment missing', 2, -20, -10, 9, LuckyState.unpaid],
  ['running', 2, -20, 10, 10, LuckyState.running],
  ['drawn', 4, -20, -10, 10, LuckyState.drawn],
])('a lucky group-buy: %s', (_, process_status, begin, end, pay_num, state) => {
  const sale = { publish_start_at: 100 + begin, publish_end_at: 100 + end, lucky_info: { process_status, group_num_total: 10, pay_num } };
  expect(luckyState(sale, 100)).toBe(state);
});

// The values sit at the borders: 10000 stays whole while 10000.50 is shortened, and 1000 stays in
// metres while 1049 rounds down to 1km.
test('amounts on the buttons and distances', () => {
  expect([10000, '10000.50', 25000, '12.50'].map(commissionAmount)).toEqual(['10000', '1.0w', '2.5w', '12.5']);
  expect([999, 1000, 1049, 1500, 12345].map(distanceText)).toEqual(['999m', '1000m', '1km', '1.5km', '12.3km']);
});

// The first value of each `attr` is taken and joined; text that cannot be parsed gives an empty
// result instead of an error.
test.each([
  ['[{"attr":["红","大"]},{"attr":["蓝"]}]', '红；蓝'],
  ['[]', ''],
  ['no JSON', ''],
])('the specs of %s', (sku_list, text) => expect(specText(sku_list)).toBe(text));

/**
 * One entry per dimension: `info('红', 'M')` puts 红 at index 0 and M at index 1.
 */
const info = (...values: string[]) => values.map((spec_value, index) => ({ spec_text: `D${index}`, spec_value }));

// An empty `children` counts as one level, and the key is dropped from the entry.
test('one level of specs never passes for two, whatever stands in its children', () => {
  const [entry] = chooserSpecs([{ id: 1, spec_info: info('大杯'), stock: 3, children: [] }]);
  expect(entry).toEqual({ id: 1, name: '大杯', spec_info: info('大杯'), stock: 3 });
});

test('combinations are named by their second value', () => {
  // The first child has no name and gets its second value, M. The second keeps its own, since the
  // entry's fields are spread over the derived name.
  const children = [
    { id: 2, spec_info: info('红', 'M') },
    { id: 3, name: '加大', spec_info: info('红', 'L') },
  ];
  const [group] = chooserSpecs([{ id: 1, name: '红', children }]);
  expect(group).toMatchObject({ name: '红', children: [{ name: 'M' }, { name: '加大' }] });
});

const goods = (type: number, fields: Partial<OtoGoodsDetail> = {}) =>
  ({ id: 7, type, shop_id: 5, sku_list: '[]', sku: [], ...fields }) as unknown as OtoGoodsDetail;
const purchase = { choice: { id: 0 }, num: 2, address_id: 9, points: 520 };

// Each row gets address 9 and worker 31. Type 1 still sends address 0, and only type 3 puts the
// worker on its line.
test.each([
  [1, { category: 1, address_id: 0 }, undefined],
  [2, { category: 2, address_id: 9 }, undefined],
  [3, { category: 6, address_id: 9 }, 31],
])('an order of goods of type %d', (type, order, worker_id) => {
  const request = regularOrder({ ...purchase, goods: goods(type), worker_id: 31 });
  expect(request).toMatchObject(order);
  expect(request.goods_list?.[0]?.worker_id).toBe(worker_id);
});

test('points are used unless the user is known to have none; hot goods keep their category', () => {
  // Zero counts as none, as a number or as text, while undefined means not yet known and still
  // uses the points.
  const usage = (points?: number | string) => hotOrder({ ...purchase, goods: goods(3), points }).goods_list[0]?.use_credit;
  expect([usage(0), usage('0'), usage(undefined), usage(3)]).toEqual([0, 0, 1, 1]);
  expect(hotOrder({ ...purchase, goods: goods(3) }).category).toBe(3);
});

test('joining a lucky group-buy takes one piece, and tells the size of the group without an address', () => {
  const lucky_info = { group_num_total: 10 } as OtoGoodsDetail['lucky_info'];
  // The line's `sku_id` comes from the first SKU, 71, while `sku_info` keeps the id 0 of a
  // purchase without specs.
  const lucky = goods(2, { sku: [{ id: 71 }], lucky_info });
  const order = luckyOrder({ goods: lucky, address_id: 0 });
  expect(order).toMatchObject({ source_type: 2, group_num_total: 10, goods_list: [{ num: 1, sku_id: 71, sku_info: { id: 0 } }] });
  expect(luckyOrder({ goods: lucky, address_id: 4 })).not.toHaveProperty('group_num_total');
});

test('the lit tab follows the page, but stays where a jump led', () => {
  jest.useFakeTimers();
  const offsets: number[] = [];
  const scroll = new DetailScroll(offset => offsets.push(offset));
  scroll.setTabs(['商品', '详情', '评价', '推荐']);
  scroll.place('详情', () => 400);
  scroll.place('评价', () => 900);
  scroll.place('推荐', () => 1500);
  const litAt = (offset: number) => {
    scroll.scrolled(offset);
    return scroll.tab;
  };
  // 399.4 already lights the tab placed at 400, so a fraction of a pixel is forgiven, but 898 does
  // not yet light the one at 900.
  expect([0, 399.4, 898, 900, 1600].map(litAt)).toEqual([0, 1, 1, 2, 3]);
  expect(litAt(100)).toBe(0);
  expect(scroll.fade).toBe(0.5);

  scroll.press(3);
  expect(offsets).toEqual([1500]);
  expect(litAt(1200)).toBe(3); // the page is too short to reach it
  // The hold after a press ends with a timer; from then on 1200 lights the tab placed at 900
  // again.
  jest.runAllTimers();
  expect(litAt(1200)).toBe(2);
  scroll.press(0);
  expect(offsets).toEqual([1500, 0]);
  jest.useRealTimers();
});
