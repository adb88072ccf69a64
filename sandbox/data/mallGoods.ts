import { finalPrice, type Goods, goods, mallShopNames } from './goods';

export interface MallSku {
  id: number;
  /** The chosen values, separated by blanks. */
  spec: string;
  price: number;
  stock: number;
}

/** What the mall knows of its goods beside what all businesses do. */
export interface MallGoods {
  item: Goods;
  shop_id: number;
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
}

const sku = (id: number, spec: string, price: number, stock = 60): MallSku => ({ id, spec, price, stock });

const special: Record<number, Partial<MallGoods>> = {
  // The smallest one can be paid with points alone.
  1001: { skus: [sku(11, '250g 罐装', 118), sku(12, '500g 礼盒装', 218, 3), sku(13, '5g 试饮装', 3)], post_fee: 0 },
  1002: { stages: [3, 6, 12] },
  1006: { limit: 2 },
  1010: { stages: [3, 6], skus: [sku(21, '曜石黑 46mm', 279), sku(22, '云母白 42mm', 259)] },
  1014: { stock: 0 },
  1017: { deposit: 30, isDelivered: false },
  1021: { isUpgrade: true },
  1022: { isDelivered: false },
};

export function mallGoodsById(id: number | string): MallGoods | undefined {
  const item = goods.find(candidate => candidate.id === Number(id));
  if (!item) return undefined;
  return {
    item,
    shop_id: mallShopNames.indexOf(item.shop) + 1,
    skus: [],
    stock: 200,
    limit: 0,
    post_fee: finalPrice(item) < 50 ? 6 : 0,
    stages: [],
    isDelivered: true,
    isUpgrade: false,
    ...special[item.id],
  };
}
