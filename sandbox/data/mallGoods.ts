import { picture } from '../pictures/address';
import { fanNames } from './account';
import { finalPrice, type Goods, goods, mallShopNames } from './goods';

/** A heading such as 颜色 with its values by id. */
export interface SpecGroup {
  name: string;
  attr: Record<number, string>;
}

export interface MallSku {
  id: number;
  /** One id from each group. */
  attrs: number[];
  /** The chosen values, separated by blanks. */
  spec: string;
  price: number;
  stock: number;
  img: string;
  /** Booked for this much. */
  deposit: number;
}

/** What the mall knows of its goods beside what all businesses do. */
export interface MallGoods {
  item: Goods;
  shop_id: number;
  groups: SpecGroup[];
  /** Empty for goods without specs. */
  skus: MallSku[];
  stock: number;
  /** Pieces for each buyer; 0: any number. */
  limit: number;
  post_fee: number;
  /** Periods of its instalment plans. */
  stages: number[];
  /** Booked for this much. */
  deposit?: number;
  /** Nothing is sent: the buyer comes or gets a code. */
  isDelivered: boolean;
  /** Lifts its buyer to the next level. */
  isUpgrade: boolean;
  /** 0: no longer valid. */
  status: number;
  isOnSale: boolean;
  /** Sold in groups: begin and end in seconds from a reset of the server, and how many groups are open then. */
  groupBuy?: { begin: number; end: number; groups: number };
  tag: string;
  reviews: number;
}

type Variant = [id: number, attrs: number[], more?: { price?: number; stock?: number; deposit?: number }];

/** The groups' values get ids from 101, 201 and so on. */
const specGroups = (groups: Record<string, string[]>): SpecGroup[] =>
  Object.entries(groups).map(([name, values], at) => ({
    name,
    attr: Object.fromEntries(values.map((value, index) => [(at + 1) * 100 + index + 1, value])),
  }));

function variants(id: number, groups: Record<string, string[]>, rows: Variant[]): Pick<MallGoods, 'groups' | 'skus'> {
  const item = goods.find(candidate => candidate.id === id) as Goods;
  const named = specGroups(groups);
  const skus = rows.map(([skuId, attrs, more]) => ({
    id: skuId,
    attrs,
    spec: attrs.map((attr, at) => named[at]?.attr[attr]).join(' '),
    price: finalPrice(item),
    stock: 60,
    img: picture.goods(item.symbol, ((attrs[0] ?? 1) % 100) % 3 || 3),
    deposit: 0,
    ...more,
  }));
  return { groups: named, skus };
}

const day = 86400;

const special: Record<number, Partial<MallGoods>> = {
  // The smallest one can be paid with points alone.
  1001: {
    ...variants(1001, { 规格: ['250g罐装', '500g礼盒装', '5g试饮装'] }, [
      [11, [101], { price: 118 }],
      [12, [102], { price: 218, stock: 3 }],
      [13, [103], { price: 3 }],
    ]),
    post_fee: 0,
    tag: '新茶',
  },
  1002: { stages: [3, 6, 12] },
  // No white one in 42, and the blue one in 41 is sold out.
  1005: variants(1005, { 颜色: ['红色', '蓝色', '白色'], 尺码: ['40码', '41码', '42码'] }, [
    [31, [101, 201]],
    [32, [101, 202]],
    [33, [101, 203], { stock: 2 }],
    [34, [102, 201], { price: 169 }],
    [35, [102, 202], { price: 169, stock: 0 }],
    [36, [102, 203], { price: 169 }],
    [37, [103, 201], { price: 149 }],
    [38, [103, 202], { price: 149 }],
  ]),
  1006: { limit: 2 },
  1010: {
    stages: [3, 6],
    ...variants(1010, { 款式: ['曜石黑46mm', '云母白42mm'] }, [
      [21, [101], { price: 279 }],
      [22, [102], { price: 259 }],
    ]),
  },
  1014: { stock: 0 },
  1016: { isOnSale: false },
  1017: { deposit: 30, isDelivered: false },
  1020: {
    deposit: 20,
    ...variants(1020, { 颜色: ['奶油白', '雾霾蓝'] }, [
      [41, [101], { deposit: 20 }],
      [42, [102], { deposit: 2.01 }],
    ]),
  },
  1021: { isUpgrade: true },
  1022: { isDelivered: false },
  1023: { reviews: 0 },
  1042: { status: 0 },
  // In groups: running with many and without open groups, one day ahead, over, and one with specs.
  1029: { groupBuy: { begin: -day, end: 0.5 * day, groups: 12 } },
  1030: { groupBuy: { begin: -day, end: 3 * day, groups: 0 } },
  1032: { groupBuy: { begin: 0.5 * day, end: 3 * day, groups: 0 } },
  1034: { groupBuy: { begin: -3 * day, end: -day, groups: 0 } },
  1038: {
    groupBuy: { begin: -day, end: 2 * day, groups: 2 },
    ...variants(1038, { 颜色: ['白色', '黑色'], 尺码: ['M', 'L', 'XL'] }, [
      [51, [101, 201]],
      [52, [101, 202]],
      [53, [102, 201]],
      [54, [102, 202]],
      [55, [102, 203], { stock: 0 }],
    ]),
  },
};

/** People that join each group. */
export const groupSize = 5;

/** The groups that look for buyers. One has just filled up; one can't be joined from here. */
export const openGroups = ({ item, groupBuy }: MallGoods, since: number) =>
  Array.from({ length: groupBuy?.groups ?? 0 }, (_, index) => ({
    id: item.id * 100 + index + 1,
    leader_image: index === 2 ? '' : picture.avatar(index + 3),
    leader_name: fanNames[index % fanNames.length] ?? '',
    remain_num: 1 + (index % 4),
    stopped_at: since + (index + 1) * 9000,
    type: index === 1 ? 1 : 3,
    isFull: index === 4,
  }));

export function mallGoodsById(id: number | string): MallGoods | undefined {
  const item = goods.find(candidate => candidate.id === Number(id));
  if (!item) return undefined;
  return {
    item,
    shop_id: mallShopNames.indexOf(item.shop) + 1,
    groups: [],
    skus: [],
    stock: 200,
    limit: 0,
    post_fee: finalPrice(item) < 50 ? 6 : 0,
    stages: [],
    isDelivered: true,
    isUpgrade: false,
    status: 1,
    isOnSale: true,
    tag: '',
    reviews: 45,
    ...special[item.id],
  };
}
