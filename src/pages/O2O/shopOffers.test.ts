/*
 * Checks the texts of a shop in a list: distances, shortened names, the rows of offers and the
 * line about the bill.
 */
import type { OtoShopListItem } from '~/services/otoSearchApi';
import { billText, distanceText, shopOffers, subName } from './shopOffers';

/**
 * A shop without offers, to which a case adds its own.
 */
const shop = {
  coupon_list: [],
  goods_list: [],
  popular_list: [],
  popular_list_count: 0,
  promotion_list: [],
  promotion_list_count: 0,
} as unknown as OtoShopListItem;

const goods = [
  { name: '招牌牛肉粉', sales_price: 9.9 },
  { name: '卤蛋', sales_price: 2 },
];
const hot = [{ title: '双人套餐', sales_price: '99.00', has_deduct: 20 }];
const tasks = [{ title: '分享好店得红包大奖' }, { title: '打卡' }];

// Kilometres begin above 1000 and are rounded to one decimal: 1050 / 100 is 10.5, rounded to 11,
// which reads 1.1.
test.each([
  [999, '999 m'],
  [1000, '1000 m'],
  [1001, '1 km'],
  [1050, '1.1 km'],
  [2000, '2 km'],
])('%d metres read %s', (distance, text) => expect(distanceText(distance)).toBe(text));

// "9.9" has three characters and uses up two of the seven places, so five remain. Six characters
// are cut to four and dots, while five fit as they are.
test('names beside prices are cut to the space left', () => {
  expect(subName(9.9, '一二三四五六')).toBe('9.9元一二三四...');
  expect(subName(9.9, '一二三四五')).toBe('9.9元一二三四五');
});

test.each<[string, Partial<OtoShopListItem>, object[]]>([
  ['two goods share a row', { goods_list: goods }, [{ tag: '荐', text: '9.9元招牌牛肉粉; 2元卤蛋' }]],
  [
    'hot goods replace goods; tasks beside them make single rows with counts',
    { goods_list: goods, popular_list: hot, popular_list_count: 3, promotion_list: tasks, promotion_list_count: 2, coupon_list: ['减5'] },
    [
      { tag: '爆', text: '99元双人套餐', count: '共3个爆品', saving: 20 },
      { tag: '限', text: '分享好店得红包大奖', count: '共2个任务' },
    ],
  ],
  ['a saving needs a row above', { popular_list: hot, popular_list_count: 1 }, [{ tag: '爆', saving: undefined }]],
  [
    'tasks alone share a row',
    { promotion_list: tasks, promotion_list_count: 2 },
    [{ tag: '限', text: '分享好店得红包...; 打卡', count: undefined }],
  ],
])('%s', (_, offers, rows) => {
  // toMatchObject looks only at the properties a case names, but `undefined` written out demands
  // that there is no value.
  const shown = shopOffers({ ...shop, ...offers });
  expect(shown).toHaveLength(rows.length);
  expect(shown).toMatchObject(rows);
});

// "5.00" must lose its zeros and read 5%.
test.each([
  [1, false, '买单禾珠9.5折'],
  [2, true, '买单可获随机红包'],
  [2, false, '买单商家返现5%'],
])('the bill in mode %d, red envelopes %s', (mode, has_red_bag, text) => {
  expect(billText({ ...shop, has_red_bag, bill: { deduct: 9.5, credit_deduct: '5.00' } }, mode, '禾珠')).toBe(text);
});
