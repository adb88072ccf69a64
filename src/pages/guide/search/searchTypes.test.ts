/*
 * Checks which type a search begins with, by looking up the name at the place that `firstType`
 * returns.
 */
import { firstType, offeredTypes, type SearchParams, type SearchTypeEntry } from './searchTypes';

/**
 * JD is not checked, so the places are TB 0, O2O 1 and MALL 2: `searchType: 1` therefore means
 * O2O.
 */
const list: SearchTypeEntry[] = [
  { name: 'TB', check: true, businessType: 1 },
  { name: 'JD', check: false, businessType: 1 },
  { name: 'O2O', check: true, businessType: 2 },
  { name: 'MALL', check: true, businessType: 3 },
];

test.each<[string, SearchParams, string | undefined]>([
  ['the opener names nothing', {}, 'TB'],
  ['the opener names a business, as text', { businessType: '3' }, 'MALL'],
  ['the business is not offered', { businessType: 7 }, 'TB'],
  ['the opener names a place among the offered types', { isShow: true, searchType: 1, businessType: 3 }, 'O2O'],
  ['a place counts only with its flag', { searchType: 1 }, 'TB'],
])('%s', (_, params, name) => {
  const offered = offeredTypes(list);
  expect(offered[firstType(offered, params)]?.name).toBe(name);
});
