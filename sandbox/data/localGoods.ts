/** What local life knows of its goods beside what all businesses do. */
import { allLocalGoods, finalPrice, type Goods, hotGoods, localGoods, luckyLocalGoods, menuGoods, saleRecord } from './goods';
import { shops } from './shops';

export interface LocalSku {
  id: number;
  /** A value of each dimension. */
  attr: string[];
  price: number;
  stock: number;
}

export interface LocalGoods {
  item: Goods;
  shop_id: number;
  /** 1 in the shop, 2 delivered, 3 a service. */
  type: number;
  /** 0 regular, 1 hot, 2 lucky group-buy. */
  source_type: number;
  /** Names of the spec dimensions; none for goods without specs. */
  dimensions: string[];
  skus: LocalSku[];
  stock: number;
  /** A points offer: points and the yuan that they are worth. */
  points?: [credit: number, discount: number];
  /** Texts and pictures that its merchant has written. */
  written?: Record<string, unknown>;
  /** Of a timed sale that its merchant has begun. */
  sale?: { publish_start_at: number; publish_end_at: number; group_num_total: number; pay_num: number };
  /** What a merchant promises the winners of a lucky group-buy. */
  lucky?: { buy_num: number; after_sale: number; rule: string };
  /** Taken off the shelf, deleted or under review. */
  isGone?: boolean;
}

/** Goods that merchants have changed or added since the start, by id. */
export const changedGoods = new Map<number, LocalGoods>();

/** What buyers find of them by now. */
export const onShelf = (list: readonly Goods[]) =>
  list.flatMap(({ id }) => {
    const goods = localGoodsById(id);
    return goods && !goods.isGone ? [goods.item] : [];
  });

/** New since the start, on the shelf or off it. `kind`: a `source_type`. */
export const addedGoods = (kind = 0) =>
  [...changedGoods.values()]
    .filter(({ item, source_type }) => source_type === kind && !allLocalGoods.some(({ id }) => id === item.id))
    .map(({ item }) => item);

const startGoods = [localGoods, hotGoods, luckyLocalGoods];
/** Goods of a shop, by default the regular ones. */
export const offersOf = ({ name }: { name: string }, kind = 0) =>
  onShelf([...addedGoods(kind), ...(startGoods[kind] ?? [])].filter(({ shop }) => shop === name));

const minute = 60;

function specs(item: Goods, dimensions: string[], rows: [attr: string[], extra: number, stock: number][]) {
  const skus = rows.map(([attr, extra, stock], index) => ({ id: item.id * 10 + index + 1, attr, price: finalPrice(item) + extra, stock }));
  return { dimensions, skus, stock: skus.reduce((sum, sku) => sum + sku.stock, 0) };
}

/** Cakes come in sizes, juices in tastes and cups, a table for tea at hours, of which some are sold out. */
function specsOf(item: Goods) {
  if (item.symbol === 'cake')
    return specs(
      item,
      ['尺寸'],
      [
        [['6寸'], 0, 20],
        [['8寸'], 60, 8],
        [['10寸'], 120, 0],
      ],
    );
  if (item.symbol === 'juice' && item.price > 30)
    return specs(
      item,
      ['口味', '杯型'],
      [
        [['多肉葡萄', '中杯'], 0, 30],
        [['多肉葡萄', '大杯'], 4, 30],
        [['杨枝甘露', '中杯'], 2, 0],
        [['杨枝甘露', '大杯'], 6, 5],
        [['手打柠檬', '中杯'], 0, 12],
        [['手打柠檬', '大杯'], 4, 0],
      ],
    );
  if (item.id === 2013)
    return specs(
      item,
      ['时段'],
      [
        [['上午场'], 0, 6],
        [['下午场'], 20, 9],
        [['晚场'], 40, 0],
      ],
    );
  return { dimensions: [], skus: [], stock: item.id === 2014 ? 0 : 200 };
}

const delivered = ['cake', 'juice', 'bouquet'];

export function localGoodsById(id: number | string): LocalGoods | undefined {
  const changed = changedGoods.get(Number(id));
  if (changed) return changed;
  const item = allLocalGoods.find(goods => goods.id === Number(id));
  if (!item) return undefined;
  return {
    item,
    shop_id: shops.find(({ name }) => name === item.shop)?.id ?? 501,
    type: menuGoods.includes(item) || delivered.includes(item.symbol) ? 2 : item.symbol === 'scissors' ? 3 : 1,
    source_type: hotGoods.includes(item) ? 1 : luckyLocalGoods.includes(item) ? 2 : 0,
    points: item.id % 3 === 0 ? [500, 5] : undefined,
    ...specsOf(item),
  };
}

/** The fields of a timed sale; none for regular goods. */
export function saleOf({ item, source_type, sale }: LocalGoods, since: number) {
  if (sale) return { ...sale, source_type, status_name: `已抢 ${item.sales} 份` };
  if (source_type === 1) return saleRecord(item, 'hot', hotGoods.indexOf(item), since);
  return source_type === 2 ? saleRecord(item, 'luckyLocal', luckyLocalGoods.indexOf(item), since) : undefined;
}

/**
 * How a lucky group-buy stands: 1 not started, 2 running, 3 drawing, 4 drawn, 5 too few have joined. For a quarter of an
 * hour after its end the server waits for payments that are still out.
 */
export function luckyStatus({ begin, end, isFull }: { begin: number; end: number; isFull: boolean }, time: number) {
  if (time < begin) return 1;
  if (time < end + 15 * minute) return 2;
  if (!isFull) return 5;
  return time < end + 30 * minute ? 3 : 4;
}
