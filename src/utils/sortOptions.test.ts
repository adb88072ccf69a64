/*
 * Checks which sort bar `getCategoryList` picks, judged by the labels it gives to one fixed set of
 * options.
 */
import { GoodItemType } from '~/config/goodsLayouts';
import { getCategoryList } from './sortOptions';

const options = [{ field: 'price' }, { field: 'recommend' }, { field: 'hot' }];
const labels = (style: string, kind: number) => getCategoryList(options, style, kind)?.map(option => option.name);

// An undefined within a list marks an option that the chosen bar has no label for; a leading 综合
// shows that the bar starts with the combined order.
test.each([
  [GoodItemType.Default, 1, ['综合', '价格', undefined, undefined]],
  [GoodItemType.OtoLuckyCritic1, 2, [undefined, '推荐', undefined]],
  [GoodItemType.SearchHZgBp, 2, [undefined, undefined, '热门']],
  [GoodItemType.VerPinSelfShop, 3, ['价格', undefined, undefined]],
  [GoodItemType.ZyLuckyCritic4, 3, [undefined, '推荐', undefined]],
  [GoodItemType.ZyDefaultV, 3, ['综合', '价格', undefined, undefined]],
  [GoodItemType.Default, 4, undefined],
])('the sort bar of %s in business %s', (style, kind, expected) => {
  expect(labels(style, kind)).toEqual(expected);
});
