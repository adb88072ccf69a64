/*
 * Answers the requests about lucky group purchases, from showing a period to ordering a place in
 * it. A period is looked up by its id and by the time in `call.state.since`, and its attendance is
 * its own made-up number plus the users whose orders say that they joined. `create` runs its
 * checks first and only then closes an unpaid order, takes points and puts the new order at the
 * front of `user.mallOrders`, where later attendance counts find it. `preview` and `create` share
 * `figures`, so that both reckon points and postage alike.
 */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { fanNames } from '../data/account';
import {
  cycleStatus,
  type LuckyCycle,
  luckyActivities,
  luckyCycleById,
  luckyOrderOf,
  orderDraw,
  presentCycleId,
  winsDraw,
} from '../data/lucky';
import { mallGoodsById } from '../data/mallGoods';
import { newMallOrder } from '../data/mallOrders';
import { picturesOf } from '../data/materials';
import { picture } from '../pictures/address';
import { now } from '../time';
import type { User } from '../user';
import { orderAddress } from './address';
import { mallOrderOf } from './mallOrders';
import { cents } from './wallet';

/**
 * The id falls back to `cycle_id` only when the caller passes none. An unknown period ends the
 * request with a 404, so callers can use the result unchecked.
 */
export function cycleOf(call: Call, id = call.number('cycle_id')): LuckyCycle {
  const cycle = luckyCycleById(id, call.state.since);
  if (!cycle) throw new Refusal(404, '活动不存在');
  return cycle;
}

/**
 * A visitor who is not signed in gives undefined here, which `hasJoined` takes as not having
 * joined.
 */
const orderIn = (user: User | undefined, cycle: LuckyCycle) => user && luckyOrderOf(user.mallOrders, cycle.id);
/**
 * No user, no order and an unpaid order (status 1) all compare as 1, so none of them takes up a
 * place.
 */
const hasJoined = (user: User | undefined, cycle: LuckyCycle) => (orderIn(user, cycle)?.status ?? 1) !== 1;

/** Who takes part by a real order, after those that the sandbox makes up. */
const joinedUsers = (call: Call, cycle: LuckyCycle) => [...call.state.users.values()].filter(user => hasJoined(user, cycle));
/**
 * With 40 made-up people and two users who joined, this is 42. The limit in `create` and the
 * status in `detail` rest on this same sum.
 */
export const joinedNum = (call: Call, cycle: LuckyCycle) => cycle.joined + joinedUsers(call, cycle).length;

export function luckyListItem(call: Call, activity: number) {
  const cycle = luckyCycleById(presentCycleId(activity), call.state.since) as LuckyCycle;
  return {
    item_id: String(cycle.id),
    source_type: 3,
    coupon_after_price: cycle.price.toFixed(2),
    start_time: cycle.start_time,
    stop_time: cycle.stop_time,
    group_num_total: cycle.need,
    group_num: joinedNum(call, cycle),
    reward_amount: cycle.reward.toFixed(2),
  };
}

/** A link of the operator's names the activity (`type` 2), everything else a period. */
function detail(call: Call) {
  // The same parameter holds an activity number or a period id, depending on `type`, so it must be
  // translated before `cycleOf` looks it up.
  const asked = call.number('cycle_id');
  const cycle = cycleOf(call, call.number('type') === 2 ? presentCycleId(asked) : asked);
  const { id, activity_id, cycle_num, item, start_time, stop_time } = cycle;
  const joined = joinedNum(call, cycle);
  const present = luckyCycleById(presentCycleId(activity_id), call.state.since) as LuckyCycle;
  // Once the present period is over, the page points to the one after it, whose id is one higher.
  const newest = present.stop_time < now() ? (luckyCycleById(present.id + 1, call.state.since) as LuckyCycle) : present;
  const [sku] = mallGoodsById(item.id)?.skus ?? [];
  // The actual and virtual numbers must add up to `joined`. With 7 made-up people and one real
  // one, `joined` is 8, the virtual part is floor(7 / 2) = 3 and the actual part is 5.
  // `share_income` is 5% of the price, so 100 gives 5.00, except for activities such as 3 and 7,
  // whose remainder by four is 3.
  return {
    id,
    activity_id,
    cycle_num,
    status: cycleStatus(cycle, joined, now()),
    start_time,
    stop_time,
    announced_time: cycle.announced_time,
    title: item.title,
    description: item.description,
    price: cycle.price.toFixed(2),
    sku: sku ? [{ 规格: sku.spec }] : [],
    goods_images: picturesOf(item),
    goods_body: picturesOf(item)
      .map(address => `<p><img src="${address}" width="100%"></p>`)
      .join(''),
    group_num_total: cycle.need,
    group_num_actual: joined - Math.floor(cycle.joined / 2),
    group_num_virtual: Math.floor(cycle.joined / 2),
    buy_num: cycle.winners,
    reward_amount: cycle.reward.toFixed(2),
    share_income: activity_id % 4 === 3 ? '0.00' : (cycle.price * 0.05).toFixed(2),
    is_participate: hasJoined(call.user, cycle) ? 1 : 0,
    isBooking: call.user?.luckyReminders.includes(id) ?? false,
    has_history: cycle_num > 1 ? 1 : 0,
    auto_payment_status: activity_id === 8 ? 3 : 0,
    newest_cycle: { id: newest.id, cycle_num: newest.cycle_num, start_time: newest.start_time, stop_time: newest.stop_time },
  };
}

function participants(call: Call) {
  const cycle = cycleOf(call);
  const real = joinedUsers(call, cycle);
  // Everything comes from the index, so the same people appear on each request, and the names
  // start over when `fanNames` runs out.
  const others = Array.from({ length: cycle.joined }, (_, index) => ({
    avatar: picture.avatar(index + 3),
    nickname: fanNames[index % fanNames.length],
  }));
  // Real users come first. The winners are cut from the front of this list, so this order is what
  // puts a real user among them when `winsDraw` holds.
  const all = [...real.map(({ avatar, nickname }) => ({ avatar, nickname })), ...others];
  // When the draw is not won, winners come from the made-up people alone. `total` counts the list
  // after this choice, not the whole attendance.
  const shown = call.number('is_win') === 1 ? (winsDraw(cycle) ? all : others).slice(0, cycle.winners) : all;
  return { list: call.page(shown, 16), total: shown.length };
}

function history(call: Call) {
  const activity = call.number('active_id');
  // The last two digits of a period's id are its number within the activity. A present id ending
  // in 03 gives a length of 2 and the ids ending in 02 and 01, newest first. The first period
  // gives an empty list, as does an unknown activity.
  const earlier = luckyActivities.includes(activity)
    ? Array.from({ length: (presentCycleId(activity) % 100) - 1 }, (_, index) => presentCycleId(activity) - 1 - index)
    : [];
  return {
    list: call.page(earlier, 10).map(id => {
      const cycle = luckyCycleById(id, call.state.since) as LuckyCycle;
      const joined = joinedNum(call, cycle);
      const status = cycleStatus(cycle, joined, now());
      // Winners are reported only for status 4, and a cancel time only for status 5, where the
      // announcement time serves as that moment.
      return {
        img: cycle.item.image,
        cycle_num: cycle.cycle_num,
        group_num: joined,
        group_num_actual: status === 4 ? cycle.winners : 0,
        status,
        start_time: cycle.start_time,
        announced_time: cycle.announced_time,
        cancel_time: status === 5 ? cycle.announced_time : 0,
      };
    }),
    total_count: earlier.length,
  };
}

/**
 * The rules route numbers these by position, so their order here is what the user reads.
 */
const rules = [
  '每期活动需达到参团人数，人数不足时活动失效，参与金额原路退回。',
  '活动结束后由系统随机抽取抢购成功的用户，商品将在 48 小时内发出。',
  '未抢购成功的用户全额退款，并可获得助力红包。',
  '订单付款成功后，活动期间不予退款。',
];

/** A hundred points are worth a yuan. */
function figures(call: UserCall, cycle: LuckyCycle) {
  const post_fee = mallGoodsById(cycle.item.id)?.post_fee ?? 0;
  // Points cover the price at most and leave the postage to be paid. With 2500 points, a price of
  // 10 and postage of 5, the deduction is 10 rather than 25, and the total is 5 with points or 15
  // without.
  const deduction = Math.min(cents(call.user.credit / 100), cycle.price);
  // `deduction` is what points could cover, `used` what the request asks them to cover. `preview`
  // shows the first, while the total follows the second.
  const used = call.number('is_deduction') === 1 ? deduction : 0;
  return { post_fee, deduction, used, total: cents(cycle.price + post_fee - used) };
}

function preview(call: UserCall) {
  const cycle = cycleOf(call);
  const { post_fee, deduction, total } = figures(call, cycle);
  const { item, price } = cycle;
  const [sku] = mallGoodsById(item.id)?.skus ?? [];
  return {
    active_cycle_num: cycle.cycle_num,
    active_need_num: cycle.need,
    active_reward_amount: cycle.reward.toFixed(2),
    goods_list: [{ logo: item.image, title: item.title, spec: sku?.spec ?? '', price: price.toFixed(2), post_fee: post_fee.toFixed(2) }],
    total_price: total.toFixed(2),
    total_post_fee: post_fee.toFixed(2),
    total_deduction: deduction.toFixed(2),
    can_credit: deduction > 0 ? 1 : 0,
  };
}

function create(call: UserCall) {
  const { user } = call;
  const cycle = cycleOf(call);
  const address = user.addresses.find(item => item.address_id === call.number('address_id'));
  if (!address) throw new Refusal(422, '请选择收货地址');
  const joined = joinedNum(call, cycle);
  // Orders are taken only while the period has status 2. This and the following refusals stand
  // before any change, so a refused request leaves orders and points as they were.
  if (cycleStatus(cycle, joined, now()) !== 2) throw new Refusal(422, '当前不在活动时间内');
  if (hasJoined(user, cycle)) throw new Refusal(422, '您已参与本期活动');
  if (joined >= cycle.need) throw new Refusal(422, '本期参团人数已满');
  // An order that was left unpaid gives way to the new one.
  const old = orderIn(user, cycle);
  // Changes the stored order in place, so it must come after the last refusal, or a failed attempt
  // would close the old order without a new one.
  if (old) Object.assign(old, { status: 3, cancel_time: now() });
  const { post_fee, used } = figures(call, cycle);
  const { item, price } = cycle;
  const [sku] = mallGoodsById(item.id)?.skus ?? [];
  // Turns yuan back into points. Rounding matters because 0.29 * 100 is slightly below 29 in
  // floating point.
  user.credit -= Math.round(used * 100);
  const line = { goods_id: item.id, sku_id: sku?.id ?? 0, title: item.title, logo: item.image, spec: sku?.spec ?? '', num: 1 };
  // The buyer is not yet in `joined`, hence the `joined + 1` for the draw. The time to pay ends
  // 900 after now or with the period, whichever comes first.
  const order = newMallOrder({
    type: 5,
    shop_name: '幸运拼团',
    lines: [{ ...line, price, post_fee, income: 0, is_upgrade: 0, applied: 0 }],
    deduction: used,
    address: orderAddress(address),
    pay_until: Math.min(now() + 900, cycle.stop_time),
    draw: { cycle, joined: joined + 1 },
    group_buy: { ...orderDraw(cycle, joined + 1, now()), fail_fully: 0, join_switch: 0 },
  });
  user.mallOrders.unshift(order);
  return { order_id: order.id, order_no: order.order_no, order_type: 2 };
}

export const luckyRoutes: Routes = {
  open: {
    'POST /maker/lucky/detail': detail,
    'GET /maker/lucky/detail-users': participants,
    'GET /maker/lucky/detail-rules': () => rules.map((rule, index) => `<p style="padding:8px 12px">${index + 1}. ${rule}</p>`).join(''),
    'POST /maker/lucky/history': history,
  },
  signedIn: {
    'POST /maker/lucky/booking': call => {
      const { id } = cycleOf(call);
      // Removing the id before adding it keeps a repeated booking from listing it twice. A `type`
      // other than 1 just removes it.
      call.user.luckyReminders = call.user.luckyReminders.filter(other => other !== id);
      if (call.number('type') === 1) call.user.luckyReminders.push(id);
      return true;
    },
    'GET /lucky/is-booking': call => call.user.luckyReminders.includes(call.number('cycle_id')),
    'POST /maker/lucky/order-confirm': preview,
    'POST /maker/lucky/order-create': create,
    'POST /maker/lucky/is-auto-join': call => ({ join_switch: mallOrderOf(call).group_buy?.join_switch ?? 0 }),
    'POST /maker/lucky/auto-join': call => {
      // An order without `group_buy` stays as it is, because the switch then lands on a throwaway
      // object.
      Object.assign(mallOrderOf(call).group_buy ?? {}, { join_switch: call.number('status') === 1 ? 1 : 0 });
      return true;
    },
  },
};
