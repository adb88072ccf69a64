/** The mall's lucky group-buys: an activity sells one goods in numbered periods, and only some of a period's buyers get it. */
import { finalPrice, type Goods, goods } from './goods';
import type { MallOrder } from './mallOrders';

export interface LuckyCycle {
  id: number;
  activity_id: number;
  cycle_num: number;
  total_cycle: number;
  item: Goods;
  price: number;
  start_time: number;
  stop_time: number;
  announced_time: number;
  /** Buyers that it needs, and those of them who get the goods. */
  need: number;
  winners: number;
  /** Others who have joined. */
  joined: number;
  /** For each of those who don't get the goods. */
  reward: number;
}

const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;

type Phase = [begin: number, end: number, announced: number, joined: number];

/** Of the activities' present periods, in seconds from a reset of the server, with how full they are. */
const phases: Phase[] = [
  [1.5 * minute, 3 * hour, 3.1 * hour, 0],
  [-2 * hour, 9 * hour, 9.1 * hour, 0.6],
  [-2 * hour, 1.8 * minute, 2.8 * minute, 0.9],
  [-day, -minute, day, 1],
  [-3 * day, -hour, -0.9 * hour, 1],
  [-3 * day, -hour, -0.9 * hour, 0.4],
  [3.5 * day, 9 * day, 9.1 * day, 0],
  [-day, 5.5 * day, 5.6 * day, 0.3],
  [-2 * hour, 20 * hour, 21 * hour, 1],
];

/** Activity 1 sells the first goods, and so on. */
export const luckyActivities = goods.slice(0, 26).map((_, index) => index + 1);

const presentNum = (activity: number) => (activity === 1 ? 14 : 3);
export const presentCycleId = (activity: number) => activity * 100 + presentNum(activity);

/** `since`: when the server was reset. */
export function luckyCycleById(id: number, since: number): LuckyCycle | undefined {
  const activity = Math.floor(id / 100);
  const cycle_num = id % 100;
  const item = goods[activity - 1];
  const later = cycle_num - presentNum(activity);
  if (!item || !luckyActivities.includes(activity) || cycle_num < 1 || later > 1) return undefined;
  const present = phases[(activity - 1) % phases.length] as Phase;
  // Earlier ones were a week apart, and every fourth of them found too few buyers.
  const [begin, end, announced, joined]: Phase =
    later === 0
      ? present
      : later > 0
        ? [Math.max(present[1], 0) + 2 * hour, Math.max(present[1], 0) + 2 * day, Math.max(present[1], 0) + 2.1 * day, 0]
        : [(later * 7 - 4) * day, (later * 7 - 2) * day, (later * 7 - 1.9) * day, cycle_num % 4 ? 1 : 0.5];
  const need = [10, 20, 30][activity % 3] ?? 10;
  return {
    id,
    activity_id: activity,
    cycle_num,
    total_cycle: presentNum(activity) + 6,
    item,
    price: Math.round(finalPrice(item) * 0.7),
    start_time: Math.round(since + begin),
    stop_time: Math.round(since + end),
    announced_time: Math.round(since + announced),
    need,
    winners: activity === 5 ? 12 : 3,
    joined: Math.round(need * joined),
    reward: activity % 5 === 4 ? 0 : 1.88 + activity,
  };
}

/** 1 not started, 2 running, 3 revealing, 4 revealed, 5 invalid. */
export function cycleStatus({ start_time, stop_time, announced_time, need }: LuckyCycle, joined: number, time: number) {
  if (time < start_time) return 1;
  if (time < stop_time) return 2;
  if (time < announced_time) return 3;
  return joined >= need ? 4 : 5;
}

/** Whom the draw favours: every other activity does. */
export const winsDraw = ({ activity_id }: Pick<LuckyCycle, 'activity_id'>) => activity_id % 2 === 1;

/** How the draw stands for an order. */
export function orderDraw(cycle: LuckyCycle, joined: number, time: number): Record<string, unknown> {
  const active_status = cycleStatus(cycle, joined, time);
  return {
    cycle_id: cycle.id,
    cycle_num: cycle.cycle_num,
    total_cycle: cycle.total_cycle,
    need_num: cycle.need,
    real_num: joined,
    active_status,
    status: active_status === 4 ? (winsDraw(cycle) ? 3 : 2) : 1,
    reward_amount: cycle.reward.toFixed(2),
    is_after_sale: active_status === 4 && winsDraw(cycle) ? 1 : 0,
    time: active_status === 4 ? cycle.announced_time : 0,
    cancel_time: active_status === 5 ? cycle.announced_time : 0,
  };
}

/** The order by which a user takes part. */
export const luckyOrderOf = (orders: readonly MallOrder[], cycleId: number) =>
  orders.find(order => order.type === 5 && order.status !== 3 && Number(order.group_buy?.cycle_id) === cycleId);
