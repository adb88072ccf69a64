/*
 * Checks two steps in turn: `readPage` turns lists of components into a page model, and
 * `localRows` and `shownViews` turn such a model or plain lists into what is shown. The helpers
 * `component` and `page` build the smallest input `readPage` accepts, so a test names just the ids
 * and settings it is about. Ids are passed both as strings and as numbers, since the model has to
 * treat them alike.
 */
import type { DecorationComponent } from '~/core/appTypes';
import type { OtoShopListItem } from '~/services/otoSearchApi';
import { localRows, shownViews } from './localRows';
import { readPage } from './pageModel';

/**
 * The settings go into the first entry of `componentProps`, the one `readPage` takes them from.
 */
const component = (componentId: string | number, config: Record<string, unknown> = {}, businessType = 1): DecorationComponent => ({
  componentId,
  componentProps: [{ type: 'setting', businessType, config }],
});
const page = (body: DecorationComponent[], head: DecorationComponent[] = [], bannerColor = true) =>
  readPage({ headComponent: head, bodyComponent: body, headColor: { bannerColor } });

test('reads switches from the first component of each kind and numbers what is drawn', () => {
  const model = page([
    component('27', { data: { id: 17 } }, 3),
    component('27', { data: { id: 18 } }),
    component('10'),
    component(48, { share_icon: 's.png' }, 2),
    component('10'),
    component('82', { call_icon: 'c.png' }),
  ]);
  // Both '27' components configure a list and draw nothing, so they are dropped before numbering:
  // the first '10' gets place 0, not 2.
  expect(model.body.map(({ id, place }) => [id, place])).toEqual([
    ['10', 0],
    ['48', 1],
    ['10', 2],
    ['82', 3],
  ]);
  // `toBe` asks for the very same object, so the banner can be recognised by identity among the
  // body's components.
  expect(model.leadingBanner).toBe(model.body[0]);
  // The first '27' wins, which gives block 17 with business type 3 rather than block 18 with type
  // 1.
  expect(model).toMatchObject({
    goods: { blockId: 17, businessType: 3 },
    share: { businessType: 2, shareInfo: { share_icon: 's.png' } },
    callButton: { callImg: 'c.png' },
    shopGoods: undefined,
    hasMainShops: false,
  });
  expect(page([component('10')], [], false).leadingBanner).toBeUndefined();
  // Without a `shop_tab` the first title falls back to its default, while the given `goods_tab` is
  // kept.
  expect(page([component(72, { goods_tab: '好物' })]).shopGoods?.tabs).toEqual(['商家', '好物']);
});

test('finds the slide tabs and the location bar in the head', () => {
  const model = page([], [component('46'), component('7'), component('8')]);
  expect(model.slideTabs).toBe(model.head[1]);
  expect(model.hasLocationBar).toBe(true);
});

// The columns are the body's component ids, the selected tab and the expected views. The first two
// rows differ in the tab alone: with '72' it decides between shops and goods.
test.each([
  [['84', '72'], 0, ['categories', 'shops']],
  [['84', '72'], 1, ['categories', 'goods']],
  [['27', '44'], 0, ['shops', 'goods']],
  [['27', '72'], 0, ['shops']],
  [['84', '27'], 0, ['categories', 'goods']],
  [['10'], 0, []],
])('a local-life page with %j on tab %i shows %j', (ids, tab, views) => {
  const model = page(ids.map(id => component(id)));
  expect(shownViews(model, tab)).toEqual(views);
});

test('shops and goods stand below each other where no bar has their tabs', () => {
  expect(shownViews(page([component(72)]), 0, false)).toEqual(['shops', 'goods']);
});

const lists = { categories: [], shops: [], goodType: 'search_v' };
const goodsOf = (...ids: number[]) => ids.map(item_id => ({ item_id }));

test('pairs the goods of half-width layouts and ends each view with its footer', () => {
  // Reduces a goods row to the number of goods in it, so pairing shows up as numbers among the row
  // types.
  const types = (goodType: string) =>
    localRows(['categories', 'goods'], true, { ...lists, goods: goodsOf(1, 2, 3), goodType }).map(row =>
      row.type === 'goods' ? row.goods.length : row.type,
    );
  // Three goods make a pair and a single in the half-width layout, but three singles in the other.
  expect(types('search_v')).toEqual(['sort', 'footer', 2, 1, 'footer']);
  expect(types('OtoLuckyCritic1')).toEqual(['sort', 'footer', 1, 1, 1, 'footer']);
});

test('rows keep their keys when others come in above them, and no two are alike where pages overlap', () => {
  const keys = (...ids: number[]) => localRows(['shops', 'goods'], true, { ...lists, goods: goodsOf(...ids) }).map(({ key }) => key);
  // Id 1 comes twice, as when an item moves to the next page between two requests, so the id alone
  // can't serve as a key.
  const before = keys(1, 2, 3, 4, 1, 5);
  expect(new Set(before).size).toBe(before.length);
  const shop = { id: 7 } as OtoShopListItem;
  // Now two shops with the same id stand above the goods. The earlier keys must all be found
  // again, and the twin shops must get different ones.
  const after = localRows(['shops', 'goods'], true, { ...lists, shops: [shop, shop], goods: goodsOf(1, 2, 3, 4, 1, 5) });
  expect(after.map(({ key }) => key)).toEqual(expect.arrayContaining(before));
  expect(new Set(after.map(({ key }) => key)).size).toBe(after.length);
});
