/*
 * Lists coupons, hands them out and shows where they fit. A user's `coupons` hold those still to
 * be taken as well as those taken; `received` tells them apart, and receiving one changes the
 * record in place. Whether a coupon fits is left to `couponFault`, where 0 means no fault.
 * Visitors without an account see the start coupons instead.
 */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { firstCentreCoupon, startCoupons } from '../data/account';
import { finalPrice, type Goods, goods } from '../data/goods';
import { mallShops } from '../data/mallShops';
import { now } from '../time';
import { couponFault } from './mallCheckout';
import { mallListItem } from './mallSearch';

/**
 * The index wraps around the goods, so a coupon id can serve as one. The share income is 8 percent
 * of the final price: 50 gives "4.00".
 */
const target = (index: number) => {
  const item = goods[index % goods.length] as (typeof goods)[number];
  const price = finalPrice(item);
  return { id: item.id, img: item.image, price: price.toFixed(2), share_income: (price * 0.08).toFixed(2) };
};

/** All that can still be taken, those of the centre first; `id` asks for some of them. */
function centre(call: UserCall) {
  // `id` may be missing, single or a list; `flat` turns all three into one array. An empty array
  // means no restriction.
  const asked = [call.params.id ?? []].flat().map(Number);
  // `filter` makes a new array, so sorting doesn't reorder the user's coupons. Sorting is stable,
  // so both groups keep their own order.
  const coupons = call.user.coupons
    .filter(({ id, receive_end_time }) => receive_end_time > now() && (asked.length === 0 || asked.includes(id)))
    .sort((a, b) => Number(b.id >= firstCentreCoupon) - Number(a.id >= firstCentreCoupon));
  // A coupon with a level can't be taken here. Ids with remainder 4 by 5, such as 704, show no
  // goods.
  const list = call.page(coupons).map(coupon => ({
    ...coupon,
    can_receive: coupon.level ? 0 : 1,
    target_list: coupon.id % 5 === 4 ? [] : [target(coupon.id), target(coupon.id + 1), target(coupon.id + 2)],
  }));
  return { list, count: coupons.length };
}

/**
 * Splits the goods in two: these symbols belong to the food category, all others to the household
 * one.
 */
const food = ['tea', 'honey', 'orange', 'rice', 'cake', 'noodles', 'nuts', 'milk'];
/** By their ids; no goods belongs to the last. */
const categories: Record<string, { name: string; holds: (item: Goods) => boolean }> = {
  '11,12': { name: '食品生鲜', holds: ({ symbol }) => food.includes(symbol) },
  '13': { name: '居家百货', holds: ({ symbol }) => !food.includes(symbol) },
  '14': { name: '汽车用品', holds: () => false },
};

/**
 * Keys are the `sort` numbers of the request: 20 puts the cheapest first, 21 the dearest.
 */
const orders: Record<number, (a: Goods, b: Goods) => number> = {
  11: (a, b) => b.sales - a.sales,
  20: (a, b) => finalPrice(a) - finalPrice(b),
  21: (a, b) => finalPrice(b) - finalPrice(a),
};

/** The goods or shops where a coupon fits. */
function support(call: UserCall) {
  const coupon = call.user.coupons.find(({ id }) => id === call.number('coupon_id'));
  if (!coupon) throw new Refusal(404, '优惠券不存在');
  // Asks with an order sum of 10 000 in place of a real `pay_money`, since there is no order yet.
  const fits = (shop: number, item: number) => couponFault(coupon, 10_000, [shop], [item]) === 0;
  const category = categories[call.text('category_id')];
  // An unknown category sets no limit. The filter also gives `sort` an array of its own, so the
  // shared goods keep their order.
  const found = goods.filter(item => fits(1, item.id) && (!category || category.holds(item))).sort(orders[call.number('sort')]);
  const shops = mallShops
    .filter(({ id }) => fits(id, 0))
    .map(({ id, name, logo }) => ({
      shop_id: id,
      shop_name: name,
      shop_logo: logo,
      goods_list: goods
        .filter(item => item.shop === name)
        .slice(0, 3)
        .map(mallListItem),
    }));
  // Type 2 is the coupon for named shops, so it lists shops; the others list goods.
  const all = coupon.type === 2 ? shops : found.map(item => ({ ...mallListItem(item), shop_name: item.shop }));
  return {
    list: call.page<object>(all),
    page_count: Math.ceil(all.length / call.number('page_size', 20)),
    coupon_condition_money: coupon.condition_money,
    coupon_money: coupon.money,
    coupon_receive_end_time: coupon.receive_end_time,
  };
}

/** What a visitor or user can take, for a shop and its goods; `exclude` 1 asks for what doesn't apply to the goods. */
function offers(call: Call) {
  const [shop, item] = [call.number('shop_id'), call.number('goods_id')];
  // The last condition compares two truths: normally it keeps coupons that fit, and with `exclude`
  // "1" those that don't. Coupons of the centre are left out either way.
  const coupons = (call.user?.coupons ?? startCoupons().map(coupon => ({ ...coupon, received: 0 }))).filter(
    coupon =>
      coupon.id < firstCentreCoupon &&
      coupon.receive_end_time > now() &&
      (couponFault(coupon, 10_000, [shop], [item]) === 0) === (call.text('exclude') !== '1'),
  );
  return { list: call.page(coupons, 10).map(coupon => ({ ...coupon, can_receive: coupon.level ? 0 : 1 })), count: coupons.length };
}

export const couponRoutes: Routes = {
  open: { 'GET /maker/coupon/goods-coupon': offers },
  signedIn: {
    'POST /maker/coupon/list': call => call.page(call.user.coupons),
    'POST /maker/coupon/user-list': call => {
      // `received` has to be asked too, as the list also holds coupons that nobody has taken yet.
      const coupons = call.user.coupons.filter(coupon => coupon.received && coupon.status === call.number('status'));
      const term = call.text('inspect_term');
      if (!term) return call.page(coupons.map(coupon => ({ ...coupon, coupon_id: coupon.id })));
      // The checkout asks how each fits an order.
      const { pay_money, shop_ids, goods_ids } = JSON.parse(term) as { pay_money: string; shop_ids: unknown[]; goods_ids: unknown[] };
      // This answer isn't paged. `scope` is picked by the type, 1 to 3, and `is_inspect` is 0
      // where the coupon fits the order.
      return coupons.map(coupon => ({
        ...coupon,
        coupon_id: coupon.id,
        scope: ['', '全场商品可用', '指定店铺可用', '指定商品可用'][coupon.type],
        is_inspect: couponFault(coupon, Number(pay_money), shop_ids, goods_ids),
      }));
    },
    'GET /maker/coupon/decoration-coupon': centre,
    'POST /maker/coupon/receive': call => {
      // A wrong id or a too early call is refused, while the other outcomes come as `type`: 0
      // taken now, 1 limit reached, 2 reserved for a level, 3 taken before.
      const coupon = call.user.coupons.find(item => item.id === call.number('coupon_id'));
      if (!coupon) throw new Refusal(404, '优惠券不存在');
      if (coupon.receive_start_time > now()) throw new Refusal(422, '领取还未开始');
      if (coupon.level) return { type: 2, remain_count: 0, level_name: coupon.level };
      if (coupon.received) return { type: 3, remain_count: 0, level_name: '' };
      // Three more of the last four, one of each.
      const isLimited = ({ id }: { id: number }) => id >= 709 && id <= 712;
      // Counts what this user already has: with two of the four taken, one is left, and taking it
      // answers `remain_count` 0.
      const left = 3 - call.user.coupons.filter(other => isLimited(other) && other.received).length;
      if (isLimited(coupon) && left === 0) return { type: 1, remain_count: 0, level_name: '' };
      // Changes the user's own record, so the coupon appears in `user-list` under status 0 from
      // now on.
      Object.assign(coupon, { received: 1, status: 0 });
      return { type: 0, remain_count: isLimited(coupon) ? left - 1 : 1, level_name: '' };
    },
    'POST /maker/coupon/support-list': support,
    'POST /maker/coupon/category-list': () =>
      Object.entries(categories).map(([category_ids, { name }]) => ({ category_names: name, category_ids })),
  },
};
