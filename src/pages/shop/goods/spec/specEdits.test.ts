/*
 * Tests the pure list functions of specEdits on small lists of one and two levels. Most results
 * are compared as strings such as 红色;XL, one for each spec in order, which shows names, places and
 * removals at once. The table at the end fixes which fault is named first when several apply.
 */
import type { GoodsSpecGroup, GoodsSpecItem } from '~/services/shopGoodsService';
import {
  addGroup,
  addItem,
  addToGroup,
  firstSpecs,
  nameGroup,
  nameItem,
  noAmounts,
  removeItem,
  type SpecList,
  setAmounts,
  specFault,
  specItems,
  trimNames,
} from './specEdits';

/**
 * The id 7 marks a spec that was there before, as new ones get 0. The amounts pass the check, with
 * a stock of the number 0.
 */
const item = (...pairs: [string, string][]): GoodsSpecItem => ({
  id: 7,
  price: '20',
  sales_price: '18',
  stock: 0,
  warn_stock: '5',
  scale: '1',
  spec_info: pairs.map(([spec_text, spec_value]) => ({ spec_text, spec_value })),
});
/**
 * The change goes to 小 only, so a fault must name the second spec.
 */
const one = (change: Partial<GoodsSpecItem> = {}) => [item(['规格', '大']), { ...item(['规格', '小']), ...change }];
const red = item(['颜色', '红色'], ['尺寸', 'XL']);
/**
 * One group with two specs that differ only by the change.
 */
const two = (change: Partial<GoodsSpecItem> = {}): GoodsSpecGroup[] => [{ name: '红色', children: [red, { ...red, ...change }] }];
const valuesOf = (list: SpecList) => specItems(list).map(({ spec_info }) => spec_info.map(({ spec_value }) => spec_value).join(';'));

test('a new group has no name of its own, which stops the save, and gives its name to all its specs', () => {
  // The third spec is the new group's: no group name yet, and XL copied from the first spec.
  const list = addGroup(two());
  expect(valuesOf(list)).toEqual(['红色;XL', '红色;XL', ';XL']);
  expect(specFault(list, 2)).toBe('一级或二级规格名称不可为空');
  // The group is named before a spec is added, so the added one has to take 蓝色 from the group.
  const named = nameItem(addToGroup(nameGroup(list, 1, '蓝色'), 1), { group: 1, index: 1 }, 'M');
  expect(valuesOf(named)).toEqual(['红色;XL', '红色;XL', '蓝色;XL', '蓝色;M']);
  expect(specItems(named).map(({ id }) => id)).toEqual([7, 7, 0, 0]);
  expect(valuesOf(removeItem(named, { group: 0, index: 1 }))).toEqual(['红色;XL', '蓝色;XL', '蓝色;M']);
});

test('new specs of one level take the name of the property and a number', () => {
  const list = addItem(addItem(firstSpecs(1)));
  expect(valuesOf(list)).toEqual(['规格1', '规格2', '规格3']);
  // Two specs are left after the removal, so the new one is number 3 again and the name repeats.
  expect(valuesOf(addItem(removeItem(list, { index: 1 })))).toEqual(['规格1', '规格3', '规格3']);
});

test('setting all specs at once leaves alone what was not filled in', () => {
  // The amounts left as '' keep their old values, and the stock stays the number 0.
  const changed = { price: '30', sales_price: '18', stock: 0, warn_stock: '5' };
  for (const list of [one(), two()]) {
    for (const spec of specItems(setAmounts(list, { ...noAmounts, price: '30' }))) expect(spec).toMatchObject(changed);
  }
});

test('names lose the white space around them, not within', () => {
  // The last character is a full-width space, which `trim` removes as well.
  const group = nameGroup(two(), 0, ' 玫瑰 红　');
  expect(valuesOf(trimNames(group))[0]).toBe('玫瑰 红;XL');
  expect(trimNames(group)).toMatchObject([{ name: '玫瑰 红' }]);
});

// Each row has a title, a list, the goods' type and the expected fault. A price of 100 against 20
// shows that numbers are compared: as text, '100' would come before '20'.
test.each<[string, SpecList, number, string | undefined]>([
  ['a sold-out spec', one(), 2, undefined],
  ['equal prices', one({ sales_price: '20.00' }), 2, undefined],
  ['no amounts: the list price comes first', one(noAmounts), 2, '规格;小 原价不可为空'],
  ['no selling price', one({ sales_price: '', stock: '' }), 2, '规格;小 实际价格不可为空'],
  ['no stock', two({ stock: '' }), 2, '红色;XL 库存不可为空'],
  ['weight before prices on one level', one({ scale: '', sales_price: '21' }), 2, '规格;小 重量不可为空'],
  ['prices before weight on two', two({ scale: '', sales_price: '100' }), 2, '红色;XL 实际价格的值必须小于或等于原价'],
  ['no weight of what is used in the shop', two({ scale: '' }), 1, undefined],
  ['a property without a name', two({ spec_info: item(['颜色', '红'], ['', '']).spec_info }), 2, '一级或二级规格属性名称不可为空'],
  ['one level without a name', one({ spec_info: item(['规格', '']).spec_info }), 2, undefined],
])('%s', (_, list, type, fault) => expect(specFault(list, type)).toBe(fault));
