import { areaList } from '@vant/area-data';
import { pinyin } from './pinyin';

export interface Area {
  id: number;
  name: string;
  level: number;
}

const toAreas = (list: Record<string, string>, level: number): Area[] =>
  Object.entries(list).map(([id, name]) => ({ id: Number(id), name, level }));

/** The mainland, without the rows that only group counties ("省直辖县"). */
const onMainland = ({ id }: Area) => id < 700000;
const provinces = toAreas(areaList.province_list, 1).filter(onMainland);
export const cities = toAreas(areaList.city_list, 2).filter(city => onMainland(city) && !/^县$|直辖县/.test(city.name));
const districts = toAreas(areaList.county_list, 3).filter(onMainland);

const below = (areas: Area[], parent: number, size: number) =>
  areas.filter(area => Math.floor(area.id / size) === Math.floor(parent / size));

/** Dongguan, Zhongshan, Danzhou and Jiayuguan have no districts: their streets follow the city. */
const withoutDistricts = new Set([441900, 442000, 460400, 620200]);

const streets: Record<number, string[]> = {
  430102: ['文艺路街道', '朝阳街街道', '韭菜园街道', '五里牌街道', '湘湖街道', '定王台街道', '东屯渡街道', '马王堆街道', '火星街道'],
  430103: ['坡子街街道', '学院街街道', '城南路街道', '书院路街道', '裕南街街道'],
  430104: ['望月湖街道', '橘子洲街道', '岳麓街道', '银盆岭街道', '观沙岭街道'],
  430111: ['侯家塘街道', '左家塘街道', '砂子塘街道', '高桥街道', '雨花亭街道'],
  // A district without streets.
  430121: [],
};

export const districtsOf = (cityId: number) => below(districts, cityId, 100).map(({ id, name }) => ({ id, name }));

export function childrenOf(parentId: number): Area[] {
  if (provinces.some(province => province.id === parentId)) return below(cities, parentId, 10000);
  if (withoutDistricts.has(parentId)) return below(districts, parentId, 100).map(area => ({ ...area, level: 4 }));
  if (cities.some(city => city.id === parentId)) return below(districts, parentId, 100);
  // What such a city has in their place are its towns.
  if (withoutDistricts.has(parentId - (parentId % 100)) || !districts.some(district => district.id === parentId)) return [];
  const names = streets[parentId] ?? ['城关街道', '中心街道', '新城街道'];
  return names.map((name, index) => ({ id: parentId * 1000 + index + 1, name, level: 4 }));
}

/** The name of any area, streets included; empty for an unknown id. */
export function areaName(id: number): string {
  if (id > 999999) return childrenOf(Math.floor(id / 1000)).find(street => street.id === id)?.name ?? '';
  return [...provinces, ...cities, ...districts].find(area => area.id === id)?.name ?? '';
}

/** City codes of the map service are telephone area codes. */
const cityCodes: Record<string, number> = {
  '010': 110100,
  '020': 440100,
  '021': 310100,
  '022': 120100,
  '023': 500100,
  '024': 210100,
  '025': 320100,
  '027': 420100,
  '028': 510100,
  '029': 610100,
  '0371': 410100,
  '0512': 320500,
  '0531': 370100,
  '0532': 370200,
  '0551': 340100,
  '0571': 330100,
  '0591': 350100,
  '0592': 350200,
  '0731': 430100,
  '0755': 440300,
  '0769': 441900,
  '0791': 360100,
  '0851': 520100,
  '0871': 530100,
  '0898': 460100,
};

export const cityByCode = (code: string) => cities.find(city => city.id === (cityCodes[code] ?? Number(code)));

/** Cities by the first letter of their pinyin. */
export function cityList() {
  const letters: Record<string, { id: number; name: string; pinyin: string }[]> = {};
  const named = cities.map(({ id, name }) => ({ id, name, pinyin: pinyin(name.replace(/市$/, '')) }));
  for (const city of named.sort((a, b) => (a.pinyin < b.pinyin ? -1 : 1))) {
    const letter = city.pinyin.slice(0, 1).toUpperCase();
    letters[letter] = [...(letters[letter] ?? []), city];
  }
  return letters;
}
