/*
 * Checks how the picker's rows are searched, indexed and named.
 */
import { cityIndex, cityRows, getName, searchCities } from './cityRows';

const cities = [
  { id: 1, name: '长沙市', pinyin: 'changshashi' },
  { id: 2, name: '成都市', pinyin: 'chengdoushi' },
  { id: 3, name: '常德市', pinyin: 'changdeshi' },
];

// Only the beginning counts: 沙 stands inside 长沙市 and finds nothing.
test.each([
  ['', [1, 2, 3]],
  ['长', [1]],
  ['沙', []],
  ['chang', [1, 3]],
  ['C', []],
  ['长c', []],
  ['1', []],
  [' ', []],
])('a search for "%s"', (text, ids) => {
  expect(searchCities(cities, text).map(({ id }) => id)).toEqual(ids);
});

test('the index leads to the headings', () => {
  const rows = cityRows([
    ['C', cities],
    ['W', []],
  ]);
  // Places 0 and 1 are the heading and the chips, C is 2, its cities 3 to 5, so W is 6.
  expect(cityIndex(rows)).toEqual([
    { label: '定位', place: 0 },
    { label: 'C', place: 2 },
    { label: 'W', place: 6 },
  ]);
});

test('long names of districts lose their middle', () => {
  // Six characters stay whole; seven become three, dots and two.
  expect([getName('卡斯特罗六字'), getName('察哈尔右翼前旗')]).toEqual(['卡斯特罗六字', '察哈尔...前旗']);
});
