/** Goods that users promote within a time for red envelopes. */
import { now } from '../time';
import { fanNames } from './account';
import { finalPrice, type Goods, goods, localGoods, menuGoods } from './goods';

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
  /** Stands in no list of users any more; whoever took it keeps it. */
  isClosed?: boolean;
  isDeleted?: boolean;
  created?: number;
  /** Of users that this server does not know. */
  takers?: number;
}

/** What the user has got of a task that was taken. */
export interface TakenTask {
  id: number;
  taken_at: number;
  valid_num: number;
  invalid_num: number;
  /** How `valid_num` came about, newest first. */
  changes: { time: number; name: string; number: number }[];
}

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

/** With the others of the first shop: 12 running, 3 that wait for their start and 2 that are over. */
const ofFirstShop = menuGoods.slice(0, 13).map((item, index): PromotionTask => {
  const [start, end] = index < 8 ? [-day, (3 + index) * day] : index < 11 ? [(index - 7) * day, 20 * day] : [-20 * day, -index * day];
  const rules = [5, 10, 20].map((goods_num, tier) => ({ goods_num, red_packet: ((tier + 1) * (index + 3)).toFixed(2) }));
  return {
    id: 7201 + index,
    business: 2,
    item,
    title: item.title,
    rules,
    start,
    end,
    level: '',
    takers: start < 0 ? [23, 0, 1][index % 3] : 0,
  };
});

export const startPromotionTasks = (): PromotionTask[] => [...openTasks, ...closing, ...ofFirstShop].map(task => ({ ...task }));

const taken = (id: number, days: number, valid_num: number, invalid_num: number): TakenTask => ({
  id,
  taken_at: now() - days * day,
  valid_num,
  invalid_num,
  changes: Array.from({ length: valid_num + 2 * invalid_num }, (_, index) => ({
    time: now() - (index + 1) * 900,
    name: fanNames[index % fanNames.length] ?? '',
    number: index < invalid_num ? -1 : 1,
  })),
});

export const startTakenTasks = () => [taken(7105, 0.5, 12, 1), taken(82, 3, 2, 0), taken(81, 5, 21, 3)];

/** The cumulative red envelope of the highest tier reached. */
export const earnedBy = ({ rules }: PromotionTask, valid: number) =>
  rules.findLast(({ goods_num }) => valid >= goods_num)?.red_packet ?? '0.00';

export const tiersReached = ({ rules }: PromotionTask, valid: number) => rules.filter(({ goods_num }) => valid >= Number(goods_num)).length;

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
