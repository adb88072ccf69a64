/** How a local-life order comes about: its price, the order itself, the queue for hot goods, and the payment. */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { currentDiscount } from '../data/billDiscounts';
import { finalPrice } from '../data/goods';
import { homeCategories, homeSpecs, institutionsOf } from '../data/homeServices';
import { localGoodsById } from '../data/localGoods';
import { cleaning, currentLocalOrders, type LocalOrder, markLocalPaid, newLocalOrder } from '../data/localOrders';
import { takeStock } from '../data/merchantGoods';
import { shopById } from '../data/shops';
import { workers } from '../data/workers';
import type { Param } from '../protocol';
import { now } from '../time';
import type { User } from '../user';
import { orderAddress } from './address';
import { alipayOrder, cents, payFromWallet, payShop, wechatOrder } from './wallet';

/**
 * Anything but a plain object, and any missing field, gives an empty string. `Number` turns that
 * into 0, which the callers read as "not given".
 */
const member = (line: Param, name: string) => (typeof line === 'object' && !Array.isArray(line) ? String(line[name] ?? '') : '');

/**
 * Turns the requested lines into full goods with price, specification and the buyer's choices. The
 * first line that cannot be sold refuses the whole request, so code after this can rely on goods
 * that exist and a number of at least 1.
 */
function linesOf(call: Call) {
  const asked = call.list('goods_list');
  if (!asked.length) throw new Refusal(422, '请选择商品');
  return asked.map(line => {
    const goods = localGoodsById(member(line, 'goods_id'));
    if (!goods || goods.isGone) throw new Refusal(404, '商品已下架');
    const sku_id = Number(member(line, 'sku_id'));
    const sku = goods.skus.find(({ id }) => id === sku_id);
    // Lucky group-buys may name a `sku_id` that matches nothing; their price and stock then come
    // from the goods themselves.
    if (goods.skus.length && !sku && goods.source_type !== 2) throw new Refusal(422, '请选择规格');
    const num = Number(member(line, 'num'));
    // Written as a negation so that NaN from a malformed number is refused along with 0.
    if (!(num >= 1) || num > (sku ?? goods).stock) throw new Refusal(403, '库存不足');
    return {
      ...goods,
      sku,
      /** Lucky group-buys have one that is in no list. */
      sku_id,
      num,
      price: sku?.price ?? finalPrice(goods.item),
      coupon_id: Number(member(line, 'coupon_id')),
      uses_credit: member(line, 'use_credit') === '1',
      remark: member(line, 'remark'),
      worker_id: Number(member(line, 'worker_id')),
      /** The goods of a promotion task. */
      is_promotion: goods.item.id % 100 === 4 ? 1 : 0,
    };
  });
}

type Line = ReturnType<typeof linesOf>[number];

/** Nothing is delivered to another city, and the far side of the river costs more. */
function deliveryFee(call: UserCall) {
  const address = addressOf(call);
  // A missing address costs nothing here, so a price can be shown before one is chosen; `place` is
  // what insists on it.
  if (call.text('category') !== '2' || !address) return 0;
  if (address.city_id !== 430100) throw new Refusal(403, '该地址不在配送范围内');
  return address.district_id === 430102 ? 3 : 8;
}

const addressOf = (call: UserCall) => call.user.addresses.find(({ address_id }) => address_id === call.number('address_id'));

/**
 * The value of the goods before coupon, points and delivery. The coupon's minimum is measured
 * against this sum.
 */
const sumOf = (lines: Line[]) => cents(lines.reduce((sum, line) => sum + line.price * line.num, 0));

function couponOf({ localCoupons }: User, shop_id: number, lines: Line[]) {
  // One coupon a shop: the first line that names one decides, and ids on later lines are ignored.
  const asked = lines.find(line => line.coupon_id)?.coupon_id;
  if (!asked) return undefined;
  const coupon = localCoupons.find(({ coupon_id, status }) => coupon_id === asked && status === 0);
  // An unknown or used coupon leaves `coupon` undefined, which fails the shop comparison too. A
  // sum equal to the minimum is enough.
  const fits = coupon?.shop_id === shop_id && Number(coupon.coupon_condition_money) <= sumOf(lines);
  if (!fits) throw new Refusal(422, '优惠券不可用');
  return coupon;
}

/** The request by shops, each with its price. Points go to the lines in their order for as long as they last. */
function price(call: UserCall) {
  const lines = linesOf(call);
  const fee = deliveryFee(call);
  // Shared by all shops of the request, so points spent on the first shop's lines are no longer
  // there for the next. The user's own credit is untouched until `place`.
  let left = call.user.credit;
  return [...new Set(lines.map(({ shop_id }) => shop_id))].map(shop_id => {
    const ofShop = lines.filter(line => line.shop_id === shop_id);
    const coupon = couponOf(call.user, shop_id, ofShop);
    const credits = ofShop.map(({ points, uses_credit, num }) => {
      const [credit, discount] = points ?? [0, 0];
      // A line gets its points discount whole or not at all. With 100 points left, a line of 2 at
      // 30 points takes 60; a following line that needs 60 gets none, yet a later one needing 40
      // still does.
      const use = uses_credit && credit > 0 && credit * num <= left;
      if (use) left -= credit * num;
      // `credit` tells what the line would need even when `use` is 0, so it must not be subtracted
      // without looking at `use`.
      return { credit: uses_credit ? credit * num : 0, use: use ? 1 : 0, discount: use ? discount * num : 0 };
    });
    const credit_amount = credits.reduce((sum, { discount }) => sum + discount, 0);
    // A coupon is worth at most the goods: one of 20 on goods of 10 takes off 10.
    const coupon_amount = Math.min(Number(coupon?.coupon_amount ?? 0), sumOf(ofShop));
    // The discounts cannot reach the delivery fee, which is added after the floor at zero and once
    // for each shop. Goods of 50 with a coupon of 20, points worth 5 and a fee of 3 come to 28.
    return {
      shop_id,
      lines: ofShop,
      credits,
      coupon,
      coupon_amount,
      credit_amount,
      express_amount: fee,
      commission: cents(ofShop.reduce((sum, line) => sum + cents(line.price * 0.06) * line.num, 0)),
      total: cents(Math.max(0, sumOf(ofShop) - coupon_amount - credit_amount) + fee),
    };
  });
}

/** A bill that was typed in: a part of it may take no discount. */
function bill(call: UserCall) {
  const offer = currentDiscount(call.state.merchantShop(call.number('shop_id')));
  const total = call.number('origin_price');
  const usesPoints = member(call.list('goods_list')[0] ?? '', 'use_credit') === '1';
  // Only the part outside `not_deduct` earns a discount. A bill of 200 with 50 excluded and a
  // `credit_deduct` of 10 gives 150 × 10% = 15.
  const off = offer && usesPoints ? cents((total - call.number('not_deduct')) * (Number(offer.credit_deduct) / 100)) : 0;
  // A hundred points are worth one yuan, so 1200 points cap those 15 at 12; the buyer pays 188.00
  // and `credit_number` is 1200.
  const credit_amount = Math.min(off, call.user.credit / 100);
  return {
    total_amount: cents(total - credit_amount).toFixed(2),
    credit_amount: credit_amount.toFixed(2),
    credit_number: Math.round(credit_amount * 100),
    checkBill: offer ? 1 : 2,
  };
}

/** A service at home, by one of those who do it at that address. */
function booking(call: UserCall) {
  // The empty default makes every `member` call below give an empty string, so a request without
  // lines ends in the refusal for a missing service. For this category `goods_id` names a service
  // category and `sku_id` one of its specifications.
  const [asked = ''] = call.list('goods_list');
  const category = homeCategories.find(({ id }) => id === Number(member(asked, 'goods_id')));
  const spec = category && homeSpecs(category).find(({ id }) => id === Number(member(asked, 'sku_id')));
  if (!category || !spec) throw new Refusal(404, '服务已下架');
  const address = addressOf(call);
  if (!address) throw new Refusal(422, '请选择服务地址');
  // The shop is looked for among the institutions of the address's city, so the address has to be
  // settled first.
  const shop = institutionsOf(category.id, address.city_id).find(({ id }) => id === call.number('shop_id'));
  if (!shop) throw new Refusal(422, '该地址暂无服务机构');
  const num = Number(member(asked, 'num'));
  if (!(num >= 1)) throw new Refusal(422, '请选择数量');
  const line = cleaning({
    goods_id: category.id,
    sku_id: spec.id,
    title: spec.name,
    image: category.cover,
    spec: spec.unit,
    num,
    price: Number(spec.price),
    use_start_time: Number(member(asked, 'promise_time')),
  });
  return { shop, address, line, total: cents(line.price * num) };
}

/**
 * The preview of an order. Categories 8 and 4 have their own calculations and the rest go through
 * `price`, the same functions `place` uses, so both arrive at the same sums for the same request.
 * No points are taken and no coupon is used up here.
 */
function confirm(call: UserCall) {
  if (call.text('category') === '8') return { list: [], total_amount: booking(call).total.toFixed(2) };
  if (call.text('category') === '4') return bill(call);
  const shops = price(call);
  return {
    list: shops.map(({ shop_id, lines, credits, ...sums }) => ({
      shop_id,
      shop_name: shopById(shop_id).name,
      express_amount: sums.express_amount.toFixed(2),
      credit_amount: sums.credit_amount.toFixed(2),
      commission_amount: sums.commission.toFixed(2),
      total_amount: sums.total.toFixed(2),
      goods_list: lines.map(({ item, sku, sku_id, dimensions, worker_id, ...line }, index) => ({
        id: item.id,
        sku_id,
        title: item.title,
        image: item.image,
        sku_info: sku ? { spec_text: dimensions.join('、'), spec_value: sku.attr.join('、') } : [],
        sales_price: line.price.toFixed(2),
        num: line.num,
        is_promotion: line.is_promotion,
        credit: { credit: credits[index]?.credit, use: credits[index]?.use },
        worker_info: call.text('category') === '6' ? (workers.find(({ id }) => id === worker_id) ?? workers[0]) : undefined,
      })),
    })),
    total_amount: cents(shops.reduce((sum, { total }) => sum + total, 0)).toFixed(2),
    use_credit: 1,
    credit_amount: cents(shops.reduce((sum, { credit_amount }) => sum + credit_amount, 0)).toFixed(2),
    credit_number: 0,
  };
}

/** One order a shop, all of them under one number. */
function place(call: UserCall): LocalOrder[] {
  // Builds the orders, takes the points and marks coupons as used, but does not put the orders
  // into the user's list; `create` decides whether they go there or into the queue.
  const { user } = call;
  const category = call.text('category', '1');
  if (category === '8') {
    const { shop, address, line, total } = booking(call);
    return [newLocalOrder({ category, shop_id: shop.id, amount: total, address: orderAddress(address), lines: [line] })];
  }
  if (category === '4') {
    const { total_amount, credit_amount, credit_number } = bill(call);
    user.credit -= credit_number;
    const shop = shopById(call.text('shop_id'));
    const line = {
      goods_id: 0,
      sku_id: 0,
      title: '优惠买单',
      image: shop.logo,
      spec: '',
      num: 1,
      credit_num: credit_number,
      is_promotion: 0,
    };
    return [
      newLocalOrder({
        category,
        shop_id: shop.id,
        amount: Number(total_amount),
        credit_amount: Number(credit_amount),
        lines: [{ ...line, price: call.number('origin_price') }],
      }),
    ];
  }
  const address = addressOf(call);
  // Category 1 is the only one reaching this point that needs no address.
  if (category !== '1' && !address) throw new Refusal(422, '请选择收货地址');
  // `price` finishes for all shops before the callback below changes anything. A refusal for the
  // last shop therefore leaves the coupons and points of the first as they were.
  const orders = price(call).map(({ shop_id, lines, credits, coupon, total, ...sums }) => {
    // The coupon is the user's stored object, so this marks it as used in their own list.
    if (coupon) coupon.status = 1;
    // Lines that asked for points but did not get them count as 0, both in the subtraction and in
    // the order.
    const creditOf = (index: number) => (credits[index]?.use ? credits[index].credit : 0);
    user.credit -= lines.reduce((sum, _, index) => sum + creditOf(index), 0);
    return newLocalOrder({
      ...sums,
      category,
      source_type: call.text('source_type', '0'),
      shop_id,
      amount: total,
      remark: lines[0]?.remark,
      worker_id: lines[0]?.worker_id,
      address: category === '1' || !address ? undefined : orderAddress(address),
      lines: lines.map(({ item, sku, sku_id, num, price, is_promotion }, index) => ({
        goods_id: item.id,
        sku_id,
        title: item.title,
        image: item.image,
        spec: sku?.attr.join('、') ?? '',
        num,
        price,
        credit_num: creditOf(index),
        is_promotion,
      })),
    });
  });
  // The orders share the first one's `order_sn`, while each keeps its own `sn`. `payable` relies
  // on both: the shared number pays for all, the own one for a single order.
  for (const order of orders) order.order_sn = orders[0]?.order_sn ?? order.sn;
  if (call.number('is_cart') === 1) {
    // Matches by goods and specification, not by number, so the whole cart line goes even if fewer
    // were ordered.
    const isOrdered = (line: User['localCart'][number]) =>
      orders.some(({ lines }) => lines.some(({ goods_id, sku_id }) => goods_id === line.goods_id && sku_id === line.sku_id));
    user.localCart = user.localCart.filter(line => !isOrdered(line));
  }
  return orders;
}

/** Hot goods that are always gone by the time the queue gets there. */
const unlucky = 2102;

function create(call: UserCall) {
  const { user } = call;
  const orders = place(call);
  // Source type 1 answers with a bare queue id, since its orders are not yet in the user's list;
  // the others answer with an object holding the order number.
  if (call.text('source_type') !== '1') {
    user.localOrders.unshift(...orders);
    return { order_sn: orders[0]?.order_sn };
  }
  // Ids follow the length of the queue, so entries must stay in it: they are flagged as cancelled
  // or served, not removed. `queueState` also reads the order of arrival from these ids.
  user.queue.push({ id: 7001 + user.queue.length, orders, polls: 0, isCancelled: false });
  return user.queue.at(-1)?.id;
}

function queueEntry(call: UserCall) {
  const entry = call.user.queue.find(({ id }) => id === call.number('id'));
  if (!entry) throw new Refusal(404, '排队记录不存在');
  return entry;
}

/** It is the buyer's turn at the third time of asking; whoever stood before has had theirs. */
function queueState(call: UserCall) {
  const entry = queueEntry(call);
  const [order] = entry.orders;
  // Tested before the count goes up, so asking about a cancelled entry does not move it on.
  if (!order || entry.isCancelled) return { status: 2, handle_message: '已取消排队' };
  entry.polls += 1;
  if (entry.polls < 3) return { status: 0, handle_message: '' };
  if (order.lines[0]?.goods_id === unlucky) return { status: 2, handle_message: '商品已抢光' };
  for (const turn of call.user.queue) {
    // When 7002 comes up, 7001 is served with it and 7003 waits. Skipping what is served keeps
    // further polling from adding the same orders twice.
    if (turn.id > entry.id || turn.isCancelled || turn.isServed) continue;
    turn.isServed = true;
    call.user.localOrders.unshift(...turn.orders);
  }
  return { status: 1, handle_message: JSON.stringify({ order_sn: order.order_sn }) };
}

/** The orders that a payment is for: with `order_type` 2 a single one. */
function payable(call: UserCall) {
  const wanted = call.text('order_no');
  // `sn` finds one order; `order_sn` finds all that were placed together.
  const field = call.text('order_type') === '2' ? 'sn' : 'order_sn';
  const orders = currentLocalOrders(call.user).filter(order => order[field] === wanted);
  if (!orders.length) throw new Refusal(404, '订单不存在');
  // One order of the group in another state refuses the payment for the whole group.
  if (orders.some(({ status }) => status !== '10')) throw new Refusal(422, '订单已支付或已关闭');
  return { orders, amount: cents(orders.reduce((sum, { amount }) => sum + amount, 0)) };
}

function payConfirm(call: UserCall) {
  // The deadline and id shown are the first order's, standing for all that are paid together; a
  // passed deadline shows as 0 seconds.
  const { orders, amount } = payable(call);
  return {
    pay_amount: amount.toFixed(2),
    remain_time: Math.max(0, (orders[0]?.payable_time ?? 0) - now()),
    balance_amount: call.user.balance.user.toFixed(2),
    order_id: orders[0]?.id,
    set_pay_password: call.user.payPassword ? 1 : 0,
  };
}

function pay(call: UserCall) {
  const { orders, amount } = payable(call);
  const method = call.text('pay_method');
  // The wallet comes before the orders are marked, so an exception thrown by it leaves them unpaid
  // and the stock as it was.
  if (method === '3') payFromWallet(call.user, amount, call.text('password'), '本地订单支付');
  // A payment by another app is made by the time it is asked for, unless the control says that none comes.
  if (method === '3' || call.state.paymentsArrive) {
    // The shop is credited at this point only for category 4. Stock is taken on payment, line by
    // line, not when the order is placed.
    for (const order of orders) {
      markLocalPaid(order);
      if (order.category === '4') payShop(call.state, order.shop_id, order.amount, '买单结算');
      for (const line of order.lines) takeStock(call.state, order, line, line.num);
    }
  }
  // The payment data goes back even if the orders were not marked, so they can still be waiting
  // for payment after this answer.
  if (method === '1') return alipayOrder('本地订单', amount);
  return method === '2' ? wechatOrder() : true;
}

export const localCheckoutRoutes: Routes = {
  signedIn: {
    'POST /o2o/order/confirm': confirm,
    'POST /o2o/order/create': create,
    'GET /o2o/order/popular-order': queueState,
    'GET /o2o/order/cancel-popular-order': call => {
      // The entry stays in the queue, which keeps the ids in step; `queueState` then reports it as
      // cancelled and later turns pass over it.
      queueEntry(call).isCancelled = true;
      return null;
    },
    'POST /o2o/pay/confirm': payConfirm,
    'POST /o2o/pay/submit': pay,
  },
};
