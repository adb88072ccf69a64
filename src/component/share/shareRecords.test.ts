/*
 * Feeds sample server answers to the `shareRecords` builders and checks the fields that posters
 * and cards read. `common` holds what the goods and shop samples share, and the tests spread in
 * extra fields to change one detail at a time.
 */
import { appJson } from '~/config/appJson';
import { shareRecords } from './shareRecords';

/**
 * `channel` is there to show the difference between the two addresses: the printed code's link
 * lists every field, while `mnRouter` uses just `page` and `scene`.
 */
const mini_share = { scene: 'id=7', page: 'pages/goods', channel: 3 };
const common = {
  mini_share,
  qr_code: { url: 'https://share.example/7' },
  poster_share_image: 'band',
  mini_app_share_image: 'ground',
  mini_app_bottom_content: '长按识别',
};
const goods = {
  ...common,
  title: '茶',
  image_list: '["a","b"]',
  shop_logo: 'logo',
  shop_name: '茶社',
  sales_price: '8.00',
  price: '10.00',
};
const lucky = { group_num_total: 10, pay_num: 6 };

test('the code carries every field of the mini-program record, in its order and unencoded', () => {
  expect(shareRecords.otoGoods({ ...goods, lucky })).toMatchObject({
    mnqr: `${appJson.baseUrl}/poster/mini-code?scene=id=7&page=pages/goods&channel=3&`,
    mnRouter: 'pages/goods?scene=id=7',
    h5qr: 'https://share.example/7',
    goodsPic: 'a',
    price: '8.00',
    originalPrice: '10.00',
  });
});

// The list may come as JSON text or as an array; an empty one gives an empty string rather than
// `undefined`.
test.each([
  ['', ''],
  ['[]', ''],
  [[], ''],
  [['a', 'b'], 'a'],
])('the first of the pictures %j is %j', (image_list, picture) => {
  expect(shareRecords.otoGoods({ ...goods, lucky, image_list }).goodsPic).toBe(picture);
});

// `average_spend` supplies the price of 58 until the answer has a `price` of its own; then 66
// wins.
test('a shop answer replaces what was built under the same name', () => {
  const shop = { ...common, name: '小馆', city_name: '长沙市', logo: 'logo', show_address: '文艺路', average_spend: 58 };
  expect(shareRecords.otoShop(shop)).toMatchObject({ shopName: '【长沙市】小馆', price: 58 });
  expect(shareRecords.otoShop({ ...shop, price: 66, checkBill: 1 })).toMatchObject({ price: 66, checkBill: 1 });
});

// Without a user the title simply starts after the missing name.
test.each([
  [{ avatar: 'face', nickname: '小禾' }, '小禾给你推荐了茶', 'face'],
  [undefined, '给你推荐了茶', ''],
])('who shares a lucky group-buy: %j', (user, mnShareTitle, avatar) => {
  expect(shareRecords.otoLucky({ ...goods, lucky, user })).toMatchObject({ mnShareTitle, avatar, totalNum: 10, joinNum: 6, isOTO: true });
});
