/*
 * Checks `convert`, which renames fields and turns amounts into numbers, and `convertFn`, which
 * keeps the names and turns flags into booleans.
 */
import { convert, convertFn } from './convertGoods';

test('goods get display names and numbers, also inside lists', () => {
  const server = {
    min_id: 7,
    item_list: [{ item_id: 'a', item_price: '12.5', zk_final_price: '10', coupon_money: '', share_commission: '1.20', tags: ['x'] }],
  };
  // Both `item_price` and `zk_final_price` become `origPrice`; the later entry wins, hence 10 and
  // not 12.5. The empty `coupon_money` becomes 0.
  expect(convert(server)).toEqual({
    nextPage: 7,
    list: [{ uid: 'a', origPrice: 10, couponMoney: 0, share_commission: 1.2, tags: ['x'] }],
  });
  expect(server.item_list[0]).toHaveProperty('item_price', '12.5');
});

test('what is no plain record stays as it is', () => {
  const date = new Date();
  expect(convert({ start_time: date, item_pic: null })).toEqual({ startTime: date, img: null });
});

// Only false and 'false' switch a flag off, so '0' counts as on.
test.each([
  ['false', false],
  [false, false],
  ['0', true],
  ['true', true],
])('the flag %p is %p', (sent, flag) => {
  expect(convertFn([{ has_coupon: sent, self_buy_commission: '2' }])).toEqual([{ has_coupon: flag, self_buy_commission: 2 }]);
});
