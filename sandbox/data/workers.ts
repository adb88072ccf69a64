/*
 * Generates a fixed list of 45 workers for one service shop, deriving their fields from the index
 * so that each start gives the same people.
 */
import { picture } from '../pictures/address';
import { serviceShop, shopById } from './shops';

/** Nobody does the last one. */
export const workerTags = ['保洁', '月嫂', '维修', '美发', '养护', '陪诊'].map((name, index) => ({ id: 31 + index, name }));

const surnames = '王李张刘陈杨赵黄周吴徐孙马朱胡';
const introductions = [
  '做事麻利，自带全套工具，老客户都叫我细心姐。',
  '持证上岗，擅长厨房重油污和空调深度清洗。',
  '从业多年，普通话流利，可以接受加急上门。',
  '',
];

const shop = shopById(serviceShop);

/** Who does services at home, nearest first. */
export const workers = Array.from({ length: 45 }, (_, index) => {
  // Indices 8, 17, 26, 35 and 44 get 3; otherwise even ones get 1 and odd ones 2. The name below
  // treats 3 like 1.
  const gender = index % 9 === 8 ? 3 : (index % 2) + 1;
  return {
    id: 901 + index,
    tag_id: 31 + (index % 5),
    name: `${surnames[index % surnames.length]}${gender === 2 ? '阿姨' : '师傅'}`,
    avatar: picture.avatar(index + 1),
    gender,
    experience: [8, 30, 12, 66, 23][index % 5] ?? 0,
    distance: 350 + index * 137,
    shop_id: shop.id,
    shop_name: shop.name,
    introduction: introductions[index % introductions.length] ?? '',
    location: { lat: String(28.1941 + (index % 7) * 0.004 - 0.012), lon: String(112.9823 + (Math.floor(index / 5) % 5) * 0.008 - 0.016) },
  };
});
