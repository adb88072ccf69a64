import { picture } from '../pictures/address';
import type { ProductSymbol } from '../pictures/symbols';

type Category = [name: string, icon: string, symbols: ProductSymbol[]];

/** The first level; the affiliate guide and the mall share it. */
export const categories = (
  [
    ['美食', 'utensils', ['nuts', 'orange', 'honey', 'noodles', 'rice', 'milk', 'cake', 'tea']],
    ['美妆', 'sparkles', ['serum', 'lipstick']],
    ['女装', 'shirt', ['dress', 'shirt', 'sneaker']],
    ['男装', 'watch', ['shirt', 'sneaker', 'watch', 'backpack']],
    ['居家', 'sofa', ['mug', 'lamp', 'pot', 'kettle', 'plant', 'towel', 'umbrella']],
    ['数码家电', 'headphones', ['headphones', 'watch', 'kettle', 'lamp']],
    ['母婴', 'baby', ['bear', 'book', 'milk', 'towel']],
    ['箱包', 'backpack', ['backpack', 'umbrella']],
  ] satisfies Category[]
).map(([name, icon, symbols], index) => ({ id: 371 + index, name, icon: picture.entry(icon, index), symbols: symbols as ProductSymbol[] }));

const kindNames: Partial<Record<ProductSymbol, string>> = {
  nuts: '坚果',
  orange: '水果',
  honey: '蜂蜜',
  noodles: '速食',
  rice: '米面',
  milk: '牛奶',
  cake: '蛋糕',
  tea: '茶叶',
  serum: '护肤',
  lipstick: '彩妆',
  dress: '连衣裙',
  shirt: 'T 恤',
  sneaker: '鞋靴',
  watch: '手表',
  backpack: '背包',
  mug: '杯具',
  lamp: '灯具',
  pot: '锅具',
  kettle: '水壶',
  plant: '绿植',
  towel: '毛巾',
  umbrella: '雨伞',
  headphones: '耳机',
  bear: '玩具',
  book: '图书',
};

/** The kinds of goods of a category, after all of them. Other lists have the categories themselves. */
export function kindsOf(id: number) {
  const category = categories.find(item => item.id === id);
  if (!category) return categories;
  const kinds = category.symbols.map((symbol, index) => ({
    id: id * 100 + index,
    name: kindNames[symbol],
    icon: picture.goods(symbol),
    symbols: [symbol],
  }));
  return [{ ...category, name: '全部' }, ...kinds];
}

/** For goods of local life, after all of them. */
export const localCategories = (
  [
    ['全部', 'map-pin', []],
    ['美食', 'utensils', ['pot', 'hotpot', 'noodles']],
    ['咖啡甜品', 'coffee', ['coffee', 'cake', 'juice', 'tea']],
    ['运动健身', 'dumbbell', ['dumbbell', 'towel']],
    ['生活服务', 'shopping-basket', ['scissors', 'bouquet', 'milk', 'mug']],
  ] satisfies Category[]
).map(([name, icon, symbols], index) => ({
  id: index && 390 + index,
  name,
  icon: picture.entry(icon, index + 1),
  symbols: symbols as ProductSymbol[],
}));

/** What a category of either level holds; nothing for an unknown one. */
export const symbolsOf = (id: number): ProductSymbol[] | undefined =>
  id ? [...kindsOf(id > 10_000 ? Math.floor(id / 100) : id), ...localCategories].find(category => category.id === id)?.symbols : undefined;
