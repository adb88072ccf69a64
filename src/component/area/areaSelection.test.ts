/*
 * Checks the functions that turn taps in the area picker into a new selection, using the division
 * data of the installed package. The tree is loaded once and only read, and every step takes the
 * selection returned by the step before, so chained calls stand for a series of taps. `definite`
 * reads the outcome back as triples of codes, while `selected` also shows the marks on cities and
 * provinces.
 */
import {
  areaAll,
  areaClick,
  cityAll,
  cityClick,
  definite,
  type PublishArea,
  provinceAll,
  provinceClick,
  publishArea,
} from './areaSelection';
import { loadAreaTree, type PublishAreaNode } from './areaTree';

let tree: readonly PublishAreaNode[];
beforeAll(async () => {
  tree = await loadAreaTree();
});

const node = (...path: string[]) => {
  let found: PublishAreaNode | undefined;
  for (const code of path) found = (found?.children ?? tree).find(child => child.value === code);
  if (!found) throw new Error(`no area ${path}`);
  return found;
};
const [hebei, shijiazhuang, tangshan] = ['130000', '130100', '130200'] as const;
const [changan, qiaoxi] = ['130102', '130104'] as const;

test('the tree has the mainland provinces, each with cities and districts', () => {
  // Codes from 710000 on are filtered out while loading, which leaves 31 provinces ending with
  // 650000.
  expect([tree.length, tree[0]?.value, tree.at(-1)?.value]).toEqual([31, '110000', '650000']);
  expect(tree.every(province => province.children.length > 0 && province.children.every(city => city.children.length > 0))).toBe(true);
});

test('a stored value comes back unchanged, in the order of the tree', () => {
  const stored: PublishArea[] = [
    [hebei, shijiazhuang, changan],
    ['110000', '110100', '110101'],
  ];
  const selection = publishArea(tree, stored);
  // Hebei was stored first, but the result follows the tree, where Beijing comes first.
  expect(definite(selection)).toEqual([stored[1], stored[0]]);
  expect([selection.province?.label, selection.city?.value]).toEqual(['北京市', '110100']);
});

test('a province is selected with its last district and cleared with it', () => {
  let selection = provinceClick(publishArea(tree, []), node(hebei));
  // Counted from the tree, so that new division data doesn't break the test.
  expect(definite(selection)).toHaveLength(node(hebei).children.reduce((sum, city) => sum + city.children.length, 0));
  selection = provinceClick(selection, node(hebei));
  expect(definite(selection)).toEqual([]);
  expect(selection.province).toBe(node(hebei));

  // No city needs a tap here: the province tap has put its first city, Shijiazhuang, in view, and
  // district taps update the marks of the city in view.
  selection = areaClick(areaClick(selection, node(hebei, shijiazhuang, changan)), node(hebei, shijiazhuang, qiaoxi));
  expect([hebei, shijiazhuang].every(code => selection.selected.has(code))).toBe(true);
  expect(definite(selection)).toHaveLength(2);
  selection = areaClick(areaClick(selection, node(hebei, shijiazhuang, changan)), node(hebei, shijiazhuang, qiaoxi));
  // Looks at the whole set, since the marks of city and province must go with the last district.
  expect(selection.selected.size).toBe(0);
});

test('selecting all of a column leaves the other cities alone', () => {
  // Two taps on Hebei select and clear it, leaving it in view with nothing chosen before Tangshan
  // is taken whole.
  let selection = cityClick(provinceClick(provinceClick(publishArea(tree, []), node(hebei)), node(hebei)), node(hebei, tangshan));
  selection = cityClick(selection, node(hebei, shijiazhuang));
  selection = areaAll(selection, false);
  expect(new Set(definite(selection).map(area => area[1]))).toEqual(new Set([tangshan]));
  selection = cityAll(selection, false);
  expect(selection.selected.size).toBe(0);
  // `cityAll` has put the first city back in view, so this fills Shijiazhuang and marks Hebei
  // again.
  selection = areaAll(selection, true);
  expect(definite(selection)).toHaveLength(node(hebei, shijiazhuang).children.length);
  expect(selection.selected.has(hebei)).toBe(true);
  expect(definite(provinceAll(selection, true))).toHaveLength(
    tree.flatMap(province => province.children.flatMap(city => city.children)).length,
  );
  expect(definite(provinceAll(selection, false))).toEqual([]);
});

test('a stored district that the tree lacks still marks its city and province', () => {
  const selection = publishArea(tree, [[hebei, shijiazhuang, '139999']]);
  // Codes are marked on the way down until one isn't found, so two of the three remain.
  expect([...selection.selected]).toEqual([hebei, shijiazhuang]);
  expect(definite(selection)).toEqual([]);
});
