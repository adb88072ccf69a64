import type { OtoCity } from '~/services/areaApi';

/** What the picker's list draws. The row "location" stands for the located and the recent cities. */
export type CityRow =
  { type: 'letter'; key: string; name: string } | { type: 'location'; key: string } | { type: 'city'; key: string; city: OtoCity };

const recent = '定位/最近访问';

export const cityRows = (letters: readonly (readonly [string, readonly OtoCity[]])[]): CityRow[] => [
  { type: 'letter', key: recent, name: recent },
  { type: 'location', key: 'location' },
  ...letters.flatMap(([name, cities]): CityRow[] => [
    { type: 'letter', key: name, name },
    ...cities.map((city): CityRow => ({ type: 'city', key: `${name}-${city.id}`, city })),
  ]),
];

export const citiesIn = (rows: readonly CityRow[]) => rows.flatMap(row => (row.type === 'city' ? [row.city] : []));

/** Leads to the headings, the first one by a shorter name. */
export const cityIndex = (rows: readonly CityRow[]) =>
  rows.flatMap((row, place) => (row.type === 'letter' ? [{ label: row.name === recent ? '定位' : row.name, place }] : []));

/** By the first characters of the name, or the first letters of its pinyin. */
export function searchCities(cities: readonly OtoCity[], text: string) {
  if (text === '') return cities;
  if (/^[\u4E00-\u9FA5]+$/.test(text)) return cities.filter(({ name }) => name.startsWith(text));
  return /^[a-z]+$/i.test(text) ? cities.filter(({ pinyin }) => pinyin.startsWith(text)) : [];
}

/** A district's name on its chip. */
export const getName = (name: string) => (name.length > 6 ? `${name.slice(0, 3)}...${name.slice(-2)}` : name);
