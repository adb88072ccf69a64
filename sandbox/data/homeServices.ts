import { picture } from '../pictures/address';
import type { ProductSymbol } from '../pictures/symbols';
import { serviceBranches, serviceShop, shops, testShops } from './shops';

const homeServices: [name: string, introduction: string, symbol: ProductSymbol, price: number, unit: string][] = [
  ['日常保洁', '两小时起约，自带工具', 'towel', 78, '次'],
  ['家电清洗', '深度拆洗，当天上门', 'kettle', 99, '台'],
  ['灯具安装', '持证师傅，保修一年', 'lamp', 45, '盏'],
  ['上门做饭', '四菜一汤，食材自备', 'pot', 128, '餐'],
  ['衣物洗护', '免费取送，48 小时送回', 'shirt', 19.9, '件'],
  ['绿植养护', '修剪换盆，每月上门', 'plant', 36, '次'],
  ['上门理发', '老人小孩在家就能剪', 'scissors', 58, '人'],
];

/** What can be booked for one's home. */
export const homeCategories = homeServices.map(([name, introduction, symbol, price, unit], index) => ({
  id: 71 + index,
  name,
  introduction,
  cover: picture.goods(symbol, index + 1),
  category_spec: { price: price.toFixed(2), unit },
}));

/** What a service comes in. */
export const homeSpecs = ({ id, cover, name, category_spec: { price, unit } }: (typeof homeCategories)[number]) =>
  ['标准', '深度', '全屋'].map((level, index) => ({
    id: id * 10 + index,
    image: cover,
    name: `${level}${name}`,
    price: (Number(price) * (1 + index * 0.8)).toFixed(2),
    unit,
  }));

/** The only city where services are done. */
const servedCity = 430100;
/** Offered by many, over more than one page. */
const commonService = 71;

/** Who does a service at an address. Without a known one as in the served city. */
export function institutionsOf(category_id: number, city_id = servedCity) {
  if (city_id !== servedCity) return [];
  const offering = shops.filter(({ id, category_id: kind }) => id === serviceShop || testShops.includes(id) || kind >= 40);
  return category_id === commonService ? [...offering, ...serviceBranches] : offering;
}
