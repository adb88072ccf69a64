/** Goods that users promote within a time for red envelopes. */
import { finalPrice, type Goods, goods, localGoods } from './goods';

const hour = 3600;
const day = 24 * hour;

export interface PromotionTask {
  id: number;
  /** 2 local life, 3 mall. */
  business: 2 | 3;
  item: Goods;
  title: string;
  /** Lowest first, both cumulative. */
  rules: { goods_num: number; red_packet: string }[];
  /** In seconds from a reset of the server. */
  start: number;
  end: number;
  /** The lowest member level that may take it; empty for all. */
  level: string;
  /** Stands in no list any more; whoever took it keeps it. */
  isClosed?: boolean;
}

/** What the user has got of a task that was taken. */
export interface TakenTask {
  id: number;
  valid_num: number;
  invalid_num: number;
}

/** The details of two goods lead to the first task of either business, see their `task_id`. */
function tasksOf(business: 2 | 3, firstId: number, top: number, items: Goods[]): PromotionTask[] {
  return Array.from({ length: 45 }, (_, index) => {
    const item = items[index % items.length] as Goods;
    const most = top + (index % 7) * 6;
    return {
      id: index ? firstId * 100 + index : firstId,
      business,
      item,
      title: item.title,
      rules: [0.2, 0.5, 1].map((part, tier) => ({ goods_num: [3, 10, 20][tier] ?? 0, red_packet: (most * part).toFixed(2) })),
      start: -day,
      end: (2 + (index % 12)) * day + index * hour,
      level: index === 1 ? '金牌会员' : '',
    };
  });
}

const from = (items: Goods[], id: number) => [...items.filter(item => item.id >= id), ...items.filter(item => item.id < id)];

const openTasks = [...tasksOf(2, 71, 8.8, from(localGoods, 2004)), ...tasksOf(3, 61, 12.5, from(goods, 1008))];

/** One has ended, and one is about to. */
const closing = [
  { id: 81, end: -day, place: 2 },
  { id: 82, end: 120, place: 48 },
].map(({ place, ...times }) => ({ ...(openTasks[place] as PromotionTask), start: -9 * day, isClosed: true, ...times }));

export const promotionTasks: PromotionTask[] = [...openTasks, ...closing];
export const promotionTaskById = (id: number) => promotionTasks.find(task => task.id === id);

export const startTakenTasks = (): TakenTask[] => [
  { id: 7105, valid_num: 12, invalid_num: 1 },
  { id: 82, valid_num: 2, invalid_num: 0 },
  { id: 81, valid_num: 21, invalid_num: 3 },
];

/** The cumulative red envelope of the highest tier reached. */
export const earnedBy = ({ rules }: PromotionTask, valid: number) =>
  rules.findLast(({ goods_num }) => valid >= goods_num)?.red_packet ?? '0.00';

/** The record of the lists. */
export function promotionRecord({ id, item, title, rules, end }: PromotionTask, since: number) {
  return {
    task_id: id,
    title,
    img: item.image,
    shop_name: item.shop,
    price: item.price.toFixed(2),
    sales_price: finalPrice(item).toFixed(2),
    share_commission: (finalPrice(item) * 0.08).toFixed(2),
    amount: rules.at(-1)?.red_packet ?? '0.00',
    publish_end_at: since + end,
  };
}
