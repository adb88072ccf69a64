import { picture } from '../pictures/address';
import type { ProductSymbol } from '../pictures/symbols';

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
