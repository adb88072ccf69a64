/*
 * Checks which pictures and which price `posterOptions` picks for each share type and item mode,
 * including an empty goods list and an unreadable picture list.
 */
import type { MaterialShareGoods } from '~/services/shareApi';
import { posterOptions } from './posterOptions';

/**
 * The three prices differ so that the result reveals its source: 8.00 is `sales_price`, expected
 * for type 1, and 9.00 is `goods_price`, expected for type 2.
 */
const common = { mini_share: { page: 'p', scene: 's' }, qr_code: { url: '' }, price: '10.00', sales_price: '8.00', goods_price: '9.00' };
const shareOf = (item_mode: number, ...goods: object[]) => ({
  item_mode,
  goods_list: goods.map(item => ({ ...common, ...item }) as unknown as MaterialShareGoods),
});

test.each([
  ['each picture of the only local goods', 1, shareOf(1, { image_list: '["a","b"]' }), ['a', 'b'], '8.00'],
  ['each picture of the only mall goods', 2, shareOf(1, { image_list: ['a', 'b', 'c'], image: 'x' }), ['a', 'b', 'c'], '9.00'],
  ['several local goods', 1, shareOf(2, { image_list: '["a","b"]' }, { image_list: '{}' }, { image_list: '' }), ['a', '', ''], '8.00'],
  ['several mall goods', 2, shareOf(0, { image: 'x' }, { image: 'y' }), ['x', 'y'], '9.00'],
  ['no goods', 2, shareOf(1), [], undefined],
] as const)('posters for %s', (_, shareType, share, pictures, price) => {
  const options = posterOptions(shareType, share);
  expect(options.map(({ goodsPic }) => goodsPic)).toEqual(pictures);
  expect(options[0]?.price).toBe(price);
});

// 'a.jpg' isn't JSON, so `JSON.parse` throws and the error has to reach the caller.
test('pictures that can’t be read fail the share', () => {
  expect(() => posterOptions(1, shareOf(2, { image_list: 'a.jpg' }))).toThrow();
});
