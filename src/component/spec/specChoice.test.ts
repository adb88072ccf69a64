/*
 * Checks the choice rules as plain functions, without rendering. A small flat list and a two-level
 * list serve all cases, and each step is compared with either the new choice or the refusal text.
 */
import {
  confirmChoice,
  decrease,
  type GoodsSpecItem,
  increase,
  preselect,
  pressFirst,
  pressSecond,
  type SpecChoice,
  typeCount,
} from './specChoice';

/**
 * `spec_info` can stay empty, as these rules do not read it.
 */
const sku = (id: string | number, stock: string | number) => ({ id, stock, sales_price: '9.9', spec_info: [] });
/**
 * Stocks mix numbers and texts on purpose: '0' must count as sold out although the text is truthy.
 */
const sizes: GoodsSpecItem[] = [sku('s', '0'), sku('m', 20), sku('l', '3')];
/**
 * The first group is sold out throughout, the second has only its last combination, so a search
 * must pass three entries to reach 'bm'.
 */
const colours: GoodsSpecItem[] = [
  { name: '红', children: [sku('rs', 0), sku('rm', '0')] },
  { name: '蓝', children: [sku('bs', 0), sku('bm', '5')] },
];
const none: SpecChoice = { first: -1, second: -1, count: 1 };

// Ids are compared strictly, so 5 does not find '5'. When nothing is found, the places passed in
// remain, here -1.
test.each([
  ['the first in stock', sizes, '', { first: 1, second: -1 }],
  ['the first in stock of two levels', colours, '', { first: 1, second: 1 }],
  ['the wanted one, even without stock', colours, 'rm', { first: 0, second: 1 }],
  ['nothing when the wanted one is missing', sizes, 'xl', { first: -1, second: -1 }],
  ['nothing for a number in place of a text', [sku('5', 1)], 5, { first: -1, second: -1 }],
])('preselects %s', (_, list, id, expected) => {
  expect(preselect(list, id, { ...none, count: 4 })).toEqual({ ...expected, count: 4 });
});

test('a press chooses, a second press clears, and both start again at one piece', () => {
  const chosen = { first: 1, second: -1, count: 7 };
  expect(pressFirst(sizes, chosen, 2)).toEqual({ first: 2, second: -1, count: 1 });
  expect(pressFirst(sizes, chosen, 1)).toEqual(none);
  // Clearing the first row clears the second as well, since its index belongs to that group.
  expect(pressFirst(colours, { first: 1, second: 1, count: 2 }, 1)).toEqual(none);
  expect(pressSecond(colours, chosen, 1)).toEqual({ first: 1, second: 1, count: 1 });
  expect(pressSecond(colours, { first: 1, second: 1, count: 2 }, 1)).toEqual({ first: 1, second: -1, count: 1 });
});

/**
 * The count equals the stock of 'm', so one more piece is already too many.
 */
const chosenM = { first: 1, second: -1, count: 20 };
// The reversed list puts the group with stock first. Stock is checked before the missing first
// choice, so with the normal order the sold-out 'rm' would give the other text.
test.each([
  ['sold out', pressFirst(sizes, none, 0), '当前规格没有库存了'],
  ['sold out in all sizes', pressFirst(colours, none, 0), '当前规格没有库存了'],
  ['second row first', pressSecond(colours.toReversed(), none, 1), '请选择上级规格'],
  ['below one', decrease(none), '商品数量不能小于1'],
  ['typed zero', typeCount(sizes, chosenM, '0'), '商品数量不能小于1'],
  ['more than there are', increase(sizes, chosenM), '库存不足了'],
  ['typed more than there are', typeCount(sizes, chosenM, '30'), '库存不足了'],
  ['quantity before the spec', increase(colours, { first: 1, second: -1, count: 1 }), '请选择规格'],
  ['confirmed without a choice', confirmChoice([], none), '请选择规格'],
  ['confirmed with half a choice', confirmChoice(colours, { first: 1, second: -1, count: 1 }), '请选择规格'],
])('refuses: %s', (_, step, text) => {
  expect(step).toBe(text);
});

// '1a2' gives 12, and plus gives 13; a text would have become '121'. Without a digit the choice
// stays as it is.
test('a typed quantity is a number, so that plus adds to it', () => {
  const typed = typeCount(sizes, chosenM, '1a2') as SpecChoice;
  expect(increase(sizes, typed)).toEqual({ ...chosenM, count: 13 });
  expect(typeCount(sizes, chosenM, 'a')).toEqual(chosenM);
});

// 'bs' belongs to the same group and must be absent from the result.
test('the result holds the group with the chosen combination alone', () => {
  const chosen = sku('bm', '5');
  expect(confirmChoice(colours, { first: 1, second: 1, count: 2 })).toEqual({
    id: 'bm',
    specGoodData: chosen,
    specObj: { name: '蓝', children: [chosen] },
  });
});
