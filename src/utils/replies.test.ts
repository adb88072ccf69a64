/*
 * Checks that `listOf` and `recordOf` bring whatever a server sends into the expected shape and
 * keep the sound data in it.
 */
import { listOf, recordOf } from './replies';

test.each([null, undefined, '', 'none', 0, {}])('%p in place of a list is an empty one', value => {
  expect(listOf(value)).toEqual([]);
});

test('a list stays the same one', () => {
  const list = [1, 2];
  expect(listOf(list)).toBe(list);
});

interface Shop {
  name: string;
  score: number;
  coupons: string[];
  owner: { name: string; phone?: string };
  notice?: string;
}
/**
 * Has a default of each kind that `recordOf` treats differently: plain values, a list, a record
 * with a default of its own, and undefined, which lets the sent value through.
 */
const noShop: Shop = { name: '', score: 0, coupons: [], owner: { name: '店主' }, notice: undefined };

test.each<[string, unknown, object]>([
  ['nothing', null, noShop],
  ['an empty record sent as a list', [], noShop],
  ['null in every field', { name: null, score: null, coupons: null, owner: null, notice: null }, noShop],
  ['records and lists in each other’s place', { name: {}, score: [], coupons: {}, owner: [] }, noShop],
  ['a record within that lacks fields', { owner: { name: null, phone: '1' } }, { ...noShop, owner: { name: '店主', phone: '1' } }],
  [
    'sound fields, further ones and numbers as text',
    { score: '4.5', coupons: ['a'], id: 7 },
    { ...noShop, score: '4.5', coupons: ['a'], id: 7 },
  ],
])('a record from %s', (_, value, shop) => {
  // `toEqual` treats a field that is undefined like one that is missing, so `notice` may be
  // either.
  expect(recordOf(value, noShop)).toEqual(shop);
});
