import { picture } from '../pictures/address';
import { type Goods, goods, localGoods } from './goods';

/** A text of the material library with its goods. */
export interface Material {
  id: number;
  /** 2 local life, 3 mall. */
  business: number;
  /** One goods with several pictures, or several with one each. */
  goods: readonly [Goods, ...Goods[]];
  /** Its goods have been taken down: nothing is left to share. */
  isGone: boolean;
}

const materialsOf = (business: number, list: readonly Goods[]): Material[] =>
  list.map((item, index) => ({
    id: business * 10_000 + index,
    business,
    goods: [item, ...list.slice(index + 1, index % 4 === 1 ? index + 4 : 0)],
    isGone: index % 9 === 5,
  }));

export const materials = [...materialsOf(2, localGoods), ...materialsOf(3, goods)];

export const picturesOf = (item: Goods) => [1, 2, 3].map(variant => picture.goods(item.symbol, variant));
