/*
 * Checks the spec rules on two colours and two sizes, then the quantity limit and the deposit. The
 * taps are replayed through tapAttribute from one shared starting state, and the result is read
 * back as short strings of attribute names. This works because the functions return new groups and
 * leave those they were given as they are.
 */
import type { MallSku } from '~/services/makerGoodsTypes';
import { buyableMax, chosenSpecs, depositFor, markGroups, specText, tapAttribute, withCompanions } from './skuChoice';

/**
 * Spec ids are numbers here but strings in the groups, as in the code under test, which converts
 * them before comparing.
 */
const sku = (id: number, ...spec: number[]): MallSku => ({ id, spec, price: '10', stock: 5 });
/** Red comes in S and M, blue in M alone. */
const skus = [sku(1, 11, 21), sku(2, 11, 22), sku(3, 12, 22)];
/**
 * After this, blue carries the ids [12, 22] of its single SKU, so M goes with it and S doesn't.
 */
const groups = withCompanions(
  markGroups([
    { name: '颜色', attr: { '12': '蓝', '11': '红' } },
    { name: '尺码', attr: { '21': 'S', '22': 'M' } },
  ]),
  skus,
);
const S = [1, '21'] as const;
const blue = [0, '12'] as const;
const red = [0, '11'] as const;

/**
 * Each tap works on the result of the one before; without taps the shared groups come back.
 */
const tap = (...taps: (readonly [number, string])[]) => taps.reduce((marked, [group, id]) => tapAttribute(marked, group, id), groups);
/**
 * Names what can be chosen, group by group, whether or not it is chosen already.
 */
const open = (marked: typeof groups) =>
  marked.flatMap(({ newAttr }) => newAttr.filter(({ ifSel }) => ifSel).map(({ name }) => name)).join('');
const chosen = (marked: typeof groups) =>
  chosenSpecs(marked)
    .map(({ sub }) => sub)
    .join('');

// The columns are the title, the taps, what can be chosen afterwards and what is chosen. In the
// fourth case S has closed blue, so the tap on blue changes nothing.
it.each([
  ['values stand in the order of their ids', [], '红蓝SM', ''],
  ['a colour leaves its sizes', [blue], '红蓝M', '蓝'],
  ['a size leaves its colours', [S], '红SM', 'S'],
  ['what is missing can not be chosen', [S, blue], '红SM', 'S'],
  ['another colour takes the place of the first', [blue, red], '红蓝SM', '红'],
  ['a colour given up opens everything, and the size stays', [S, red, red], '红蓝SM', 'S'],
] as const)('%s', (_, taps, selectable, selected) => {
  const marked = tap(...taps);
  expect(open(marked)).toBe(selectable);
  expect(chosen(marked)).toBe(selected);
});

it('keeps what was chosen before the SKUs arrived', () => {
  // markGroups drops the known companions, which gives the state before the SKUs have loaded: both
  // sizes remain open beside blue.
  const early = tapAttribute(markGroups(groups), ...blue);
  expect(open(early)).toBe('红蓝SM');
  const late = withCompanions(early, skus);
  expect(open(late)).toBe('红蓝M');
  expect(specText(chosenSpecs(late))).toBe('12');
});

// A Speclist of '' means no lookup yet, and [] a lookup without a SKU. A limit of 5 with 1 bought
// leaves 4; a limit of 2 with 3 bought gives 0 and not -1.
it.each([
  ['the stock of the goods before a choice', { stock: 9, limit_num: 0, buy_num: 0 }, '', 9],
  ['the stock of the SKU', { stock: 9, limit_num: 0, buy_num: 0 }, sku(1), 5],
  ['nothing without a SKU', { stock: 9, limit_num: 0, buy_num: 0 }, [], 0],
  ['what the limit leaves', { stock: 9, limit_num: 5, buy_num: 1 }, '', 4],
  ['nothing at the limit', { stock: 9, limit_num: 2, buy_num: 3 }, '', 0],
] as const)('can be bought: %s', (_, goods, speclist, max) => {
  expect(buyableMax(goods, speclist)).toBe(max);
});

// Each case asks for three pieces. 0.1 times 3 must give exactly 0.3, which plain floating-point
// numbers would miss.
it.each([
  ['of goods without specs', { booking_type: 2, booking_price: '0.1', spec_list: [] }, '', '0.3'],
  ['of the chosen SKU', { booking_type: 2, booking_price: '9', spec_list: groups }, { ...sku(1), booking_price: '2.01' }, '6.03'],
  ['none before a choice', { booking_type: 2, booking_price: '9', spec_list: groups }, '', undefined],
  ['none for an ordinary sale', { booking_type: 1, booking_price: '9', spec_list: [] }, '', undefined],
] as const)('deposit: %s', (_, goods, speclist, deposit) => {
  // The spread turns the readonly list that "as const" produces into an ordinary array.
  expect(depositFor({ ...goods, spec_list: [...goods.spec_list] }, speclist, 3)).toBe(deposit);
});
