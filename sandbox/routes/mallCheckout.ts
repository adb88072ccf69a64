/*
 * Takes chosen goods through confirmation, order and payment. `confirm` and `create` both rebuild
 * their lines with `linesOf`, so prices, stock and limits are taken from the goods data each time
 * and not from the client. `confirm` only calculates, while `create` spends the coupon and points
 * and stores an order, which `pay` later finds by its number. Amounts come off in a fixed order:
 * shop coupons, then the platform coupon, then points, with postage added outside all three.
 */
import { Refusal, type Routes, type UserCall } from '../call';
import { memberPrice } from '../data/goods';
import { groupSize, type MallGoods, mallGoodsById, openGroups } from '../data/mallGoods';
import { boughtNum, type MallOrderLine, markPaid, newMallOrder } from '../data/mallOrders';
import { picture } from '../pictures/address';
import { now } from '../time';
import type { User } from '../user';
import { orderAddress } from './address';
import { mallOrderOf } from './mallOrders';
import { alipayOrder, cents, payFromWallet, wechatOrder } from './wallet';

/**
 * The goods together with what the buyer chose of them. `price` is the member price for one piece
 * and `left` the stock of the chosen SKU, or of the goods when they have none.
 */
interface Line extends MallGoods {
  sku_id: number;
  spec: string;
  num: number;
  price: number;
  left: number;
  remark: string;
  images: string;
  invite_code: string;
}

function linesOf(call: UserCall): Line[] {
  const asked = JSON.parse(call.text('goods_list', '[]')) as Record<string, string | number>[];
  if (!asked.length) throw new Refusal(422, '请选择商品');
  return asked.map(({ goods_id = '', sku_id, num, remark, images, invite_code }) => {
    const goods = mallGoodsById(goods_id);
    if (!goods?.isOnSale || goods.status !== 1) throw new Refusal(404, '商品已下架');
    // A missing `sku_id` becomes NaN and matches nothing. That is accepted only for goods without
    // SKUs, whose line then carries the id 0.
    const sku = goods.skus.find(({ id }) => id === Number(sku_id));
    if (goods.skus.length && !sku) throw new Refusal(422, '请选择商品规格');
    // The fields after the spread replace those of the goods. A SKU's deposit goes before the one
    // of the goods, and a SKU deposit of 0 falls back to it.
    const line: Line = {
      ...goods,
      sku_id: sku?.id ?? 0,
      spec: sku?.spec ?? '',
      price: memberPrice(goods.item, sku?.price),
      left: sku?.stock ?? goods.stock,
      deposit: sku?.deposit || goods.deposit,
      num: Number(num),
      remark: String(remark ?? ''),
      images: String(images ?? ''),
      invite_code: String(invite_code ?? ''),
    };
    // The negated comparison also refuses a `num` that is not a number.
    if (!(line.num >= 1) || line.num > line.left) throw new Refusal(422, '库存不足');
    // Pieces bought earlier count as well: with a limit of 3 and 2 already bought, a line of 2 is
    // refused.
    if (line.limit && line.num + boughtNum(call.user, goods.item.id) > line.limit) throw new Refusal(422, '超过限购数量');
    return line;
  });
}

/**
 * A deposit takes the place of the price, so two pieces at 100 with a deposit of 20 come to 40.
 */
const priceOf = (lines: Line[]) => cents(lines.reduce((sum, line) => sum + (line.deposit ?? line.price) * line.num, 0));
/**
 * Postage is charged once for a line, however many pieces it has, and not at all for goods that
 * are not delivered.
 */
const postageOf = (lines: Line[]) => cents(lines.reduce((sum, line) => sum + (line.isDelivered ? line.post_fee : 0), 0));
/**
 * Income for one piece: 8 on a price of 100, nothing on upgrade goods. Callers multiply by the
 * number.
 */
const incomeOf = ({ price, isUpgrade }: Line) => (isUpgrade ? 0 : cents(price * 0.08));
/** Each shop gives fifty yuan from a thousand on. */
const shopCoupon = (lines: Line[]) => (priceOf(lines) > 999 && !lines.some(line => line.isUpgrade || line.deposit) ? 50 : 0);

/** A hundred points are worth a yuan. */
const pointsFor = ({ credit }: User, price: number) => Math.min(cents(credit / 100), price);

/** 0 the coupon fits; 1 too little is spent, 2 and 3 it is for other shops or goods. */
export function couponFault(coupon: User['coupons'][number], price: number, shops: unknown[], goods: unknown[]) {
  // Spending exactly the required sum is enough. The first fault found is the one returned, so the
  // amount is tested before shops and goods.
  if (price < coupon.condition_money) return 1;
  if (coupon.type === 2 && !shops.some(id => Number(id) <= 5)) return 2;
  if (coupon.type === 3 && !goods.some(id => Number(id) % 2 === 0)) return 3;
  return 0;
}

/**
 * Groups follow the order in which shops first appear among the lines.
 */
const byShop = (lines: Line[]) => [...new Set(lines.map(line => line.shop_id))].map(id => lines.filter(line => line.shop_id === id));
/**
 * The shop coupon is judged shop by shop. A single shop with 1000 comes to 950, while two shops
 * with 600 each stay at 1200.
 */
const netPrice = (lines: Line[]) => cents(byShop(lines).reduce((sum, ofShop) => sum + priceOf(ofShop) - shopCoupon(ofShop), 0));

function confirm(call: UserCall) {
  const { user } = call;
  const lines = linesOf(call);
  const price = netPrice(lines);
  const shops = byShop(lines).map(([line]) => line?.shop_id);
  const goods = lines.map(({ item }) => item.id);
  // The mere presence of the parameter marks a group purchase, whatever its value, since one that
  // begins a new group has no group to name.
  const inGroup = call.params.group_buy_id !== undefined;
  const fits = (coupon: User['coupons'][number]) =>
    !inGroup && coupon.received === 1 && coupon.status === 0 && couponFault(coupon, price, shops, goods) === 0;
  // `filter` makes a new array, so sorting by value, highest first, leaves the user's own list in
  // its order.
  const usable = user.coupons.filter(fits).sort((a, b) => Number(b.money) - Number(a.money));
  const asked = call.number('coupon_id');
  // The requested coupon is taken if it fits, otherwise the most valuable one that does.
  // `is_inspect` in the reply tells the client when its choice was not used.
  const coupon = usable.find(({ id }) => id === asked) ?? usable[0];
  const discounted = cents(Math.max(price - Number(coupon?.money ?? 0), 0));
  // With a price of 950, a coupon of 30, 5000 points and postage of 10: 920 remain after the
  // coupon, the points take off 50, and 880 are payable.
  const payable = cents(discounted - pointsFor(user, discounted) + postageOf(lines));
  const [only] = lines;
  // Payment by instalments is offered only when the order has a single line.
  const periods = lines.length === 1 ? (only?.stages ?? []) : [];
  return {
    list: byShop(lines).map(ofShop => ({
      shop_id: ofShop[0]?.shop_id,
      shop_name: ofShop[0]?.item.shop,
      total_price: priceOf(ofShop).toFixed(2),
      post_fee: postageOf(ofShop).toFixed(2),
      total_num: ofShop.reduce((sum, line) => sum + line.num, 0),
      deduct: cents(ofShop.reduce((sum, line) => sum + incomeOf(line) * line.num, 0)).toFixed(2),
      coupon_id: shopCoupon(ofShop) ? 1 : 0,
      coupon_name: shopCoupon(ofShop) ? '店铺满1000减50' : '不使用',
      coupon_money: shopCoupon(ofShop).toFixed(2),
      goods_list: ofShop.map(line => ({
        goods_id: line.item.id,
        sku_id: line.sku_id,
        num: line.num,
        title: line.item.title,
        logo: line.item.image,
        spec: line.spec,
        real_price: line.price.toFixed(2),
        limit_num: line.limit,
        stock: line.left,
        stage_number: line.stages,
        booking_type: line.deposit ? 2 : 1,
        booking_price: line.deposit?.toFixed(2) ?? '0.00',
        invite_code: line.invite_code,
        is_upgrade: line.isUpgrade ? '1' : '0',
      })),
    })),
    total_price: price.toFixed(2),
    total_post_fee: postageOf(lines).toFixed(2),
    total_num: lines.reduce((sum, line) => sum + line.num, 0),
    total_deduction: pointsFor(user, price).toFixed(2),
    can_credit: user.credit > 0 ? '1' : '0',
    rebate_mode: 1,
    is_stage: periods.length ? 1 : only?.isUpgrade ? 2 : 0,
    stage_list: periods.map((number, index) => {
      const principal = cents(payable / number);
      // The first plan carries no fee, the later ones 1.5% on each instalment. For 1200 payable in
      // 6 parts under a later plan, the principal is 200, the fee 3 and each payment 203.
      const fee = index ? cents(principal * 0.015) : 0;
      return {
        number,
        pay_price: (principal + fee).toFixed(2),
        principal_price: principal.toFixed(2),
        poundage_price: fee.toFixed(2),
        is_interest_free: index ? 0 : 1,
      };
    }),
    good_ids: goods,
    is_upgrade: only?.isUpgrade ? '1' : '0',
    booking_type: only?.deposit ? 2 : 1,
    shipping_type: lines.every(line => !line.isDelivered) ? '1' : '2',
    coupon_id: coupon?.id ?? 0,
    coupon_name: coupon?.name ?? '',
    coupon_money: coupon?.money ?? '0',
    good_price_list: goods,
    shop_price_list: shops,
    is_inspect: asked && coupon?.id !== asked ? 1 : 0,
  };
}

/** The group that an order joins or begins. */
function groupBuy(call: UserCall, goods: MallGoods) {
  // An id that matches no open group leaves `others` at 0, so the buyer begins a group alone. With
  // a `groupSize` of 3 and one place remaining, `others` is 2 and this order completes the group.
  const joined = openGroups(goods, call.state.since).find(({ id }) => id === call.number('group_buy_id'));
  const others = joined ? groupSize - joined.remain_num : 0;
  const isComplete = others + 1 === groupSize;
  return {
    status: isComplete ? 3 : 1,
    need_num: groupSize,
    real_num: others + 1,
    user_images: [call.user.avatar, ...Array.from({ length: others }, (_, index) => picture.avatar(index + 3))],
    auto_refund: 0,
    time: isComplete ? now() : 0,
  };
}

function create(call: UserCall) {
  const { user } = call;
  const lines = linesOf(call);
  const address = user.addresses.find(({ address_id }) => address_id === call.number('address_id'));
  if (!address) throw new Refusal(422, '请选择收货地址');
  // The cast holds because `linesOf` refuses an empty list.
  const [first] = lines as [Line, ...Line[]];
  const price = netPrice(lines);
  const coupon = user.coupons.find(({ id, status }) => id === call.number('coupon_id') && status === 0);
  // The coupon counts as spent from the order on, not from the payment, so the refusals above must
  // come first.
  if (coupon) coupon.status = 1;
  // The discount cannot exceed the price: a coupon of 50 on goods for 30 takes off 30.
  const platform_coupon = Math.min(Number(coupon?.money ?? 0), price);
  // Points apply to what the coupon leaves, in the same order as in `confirm`.
  const deduction = call.text('is_deduction') === '1' ? pointsFor(user, cents(price - platform_coupon)) : 0;
  user.credit -= Math.round(deduction * 100);
  const inGroup = call.params.group_buy_id !== undefined;
  // A nonzero `order_type` decides the type; otherwise it is 4 for a group purchase and 0 for the
  // rest. `shop_coupon` is recovered as the difference between gross and net, such as 1000 - 950 =
  // 50. Remark, pictures and way of shipping are those of the first line.
  const order = newMallOrder({
    type: call.number('order_type') || (inGroup ? 4 : 0),
    // One order carries goods of several shops: the first one's name stands for all.
    shop_id: first.shop_id,
    lines: lines.map(
      (line): MallOrderLine => ({
        goods_id: line.item.id,
        sku_id: line.sku_id,
        title: line.item.title,
        logo: line.item.image,
        spec: line.spec,
        num: line.num,
        price: line.deposit ?? line.price,
        post_fee: line.isDelivered ? line.post_fee : 0,
        income: incomeOf(line),
        is_upgrade: line.isUpgrade ? 1 : 0,
        applied: 0,
      }),
    ),
    shop_coupon: cents(priceOf(lines) - price),
    platform_coupon,
    deduction,
    pay_type: call.number('stage_num') ? '花呗支付' : '',
    remark: first.remark,
    remark_images: first.images.split(',').filter(Boolean),
    address: first.isDelivered ? orderAddress(address) : undefined,
    shipping_type: first.isDelivered ? 2 : 1,
    group_buy: inGroup ? groupBuy(call, first) : undefined,
  });
  user.mallOrders.unshift(order);
  return { order_no: order.order_no, order_id: order.id, order_type: order.type, pay_money: order.payment.toFixed(2) };
}

/** A payment by another app is made by the time it is asked for, unless the control says that none comes. */
function pay(call: UserCall) {
  const { user } = call;
  const order = mallOrderOf(call, 'order_no');
  // Only an unpaid order goes on, which keeps a second request from charging the wallet again.
  if (order.status !== 1) throw new Refusal(422, '订单已支付或已关闭');
  const byApp = (name: string) => {
    // A `pay_type` set when the order was made, as for instalments, is kept in place of the app's
    // name.
    if (call.state.paymentsArrive) markPaid(order, order.pay_type || name);
  };
  switch (call.number('payment_type')) {
    case 1:
      // Stands before `markPaid`, so that a payment refused with an exception leaves the order
      // unpaid.
      payFromWallet(user, order.payment, call.text('pay_password'), '商城订单支付');
      markPaid(order, '余额支付');
      return true;
    case 2:
      byApp('支付宝支付');
      return alipayOrder('商城订单', order.payment);
    case 3:
      byApp('微信支付');
      return wechatOrder();
    default:
      // Without a known `payment_type` nothing is paid; the reply gives what a payment page needs
      // to offer the choice.
      return {
        payment: order.payment.toFixed(2),
        remain_time: order.pay_until - now(),
        balance: user.balance.user.toFixed(2),
        is_pay_password: user.payPassword ? 1 : 0,
      };
  }
}

export const mallCheckoutRoutes: Routes = {
  signedIn: {
    'POST /maker/order/confirm': confirm,
    'POST /maker/order/create': create,
    'POST /maker/order/to-pay': pay,
  },
};
