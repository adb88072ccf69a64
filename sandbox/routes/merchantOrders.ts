/** The orders of a shop as its merchant handles them: the records that their buyers have. */
import { type MerchantCall, Refusal, type Routes } from '../call';
import { areaName } from '../data/areas';
import { expressCompanies } from '../data/expressCompanies';
import { changeLocalOrder, type LocalOrder, type LocalReview, ordersOfShop, voucherCode } from '../data/localOrders';
import { shopById } from '../data/shops';
import { workers } from '../data/workers';
import type { State } from '../state';
import { now } from '../time';
import { groupOf, localLineRecord, orderTrack, trackRecord } from './localOrders';
import { moveMoney } from './wallet';

const hour = 3600;
const day = 24 * hour;

/**
 * Compares by identity: the user is found only while their `localOrders` holds this very object,
 * so a copy of an order has no buyer. Gives undefined when no user holds it.
 */
export const buyerOf = (state: State, order: LocalOrder) => [...state.users.values()].find(user => user.localOrders.includes(order));

/**
 * Credits the buyer's wallet and touches nothing on the order, so callers set the status
 * themselves. Without a buyer it does nothing and doesn't tell the caller. Refunds in
 * `merchantRefunds.ts` are paid through it too.
 */
export function payBack(state: State, order: LocalOrder, amount: number) {
  const buyer = buyerOf(state, order);
  if (buyer) moveMoney(buyer, amount, '订单退款', 'user', { shop_name: shopById(order.shop_id).name, order_sn: order.sn });
}

/**
 * Searches only the calling shop's orders, so the id of another shop's order is answered with 404
 * like an unknown one. When states are given, the order must be in one of them; with none given,
 * any status will do.
 */
function orderOf(call: MerchantCall, ...states: string[]) {
  const order = ordersOfShop(call.state, call.shop.id).find(({ id }) => id === call.number('order_id'));
  if (!order) throw new Refusal(404, '订单不存在');
  if (states.length > 0 && !states.includes(order.status)) throw new Refusal(422, '订单状态已变更');
  return order;
}

function addressRecord({ address }: LocalOrder) {
  // An order without an address gives an empty array, not an object with empty fields.
  if (!address) return [];
  // The defaults fill in what an address lacks. `info` is taken out because it leaves under the
  // name `show_address`; what is left in `rest`, such as name and phone, passes through unchanged.
  const { info, gender = 1, province_id = 0, city_id = 0, district_id = 0, ...rest } = address;
  const areas = { province_id, city_id, district_id };
  const names = { province_name: areaName(province_id), city_name: areaName(city_id), district_name: areaName(district_id) };
  return { ...rest, ...areas, ...names, gender: String(gender), show_address: info };
}

/** A home service that nobody takes is cancelled after the time that the shop has set. */
function shippingDeadline({ shop }: MerchantCall, order: LocalOrder) {
  // Both parts are stored as text, hence the conversions below. With hour "2" and minute "30" the
  // deadline is `created_at` + 7200 + 1800, which is 9000 seconds after the order was made.
  const { hour: hours, minute } = shop.serviceTime;
  if (order.category === '8') return order.created_at + Number(hours) * hour + Number(minute) * 60;
  // 0 stands for no deadline. Otherwise a stored deadline wins, and without one it is three days,
  // or 259200 seconds, after payment.
  return order.source_type === '0' ? 0 : (order.delivery_expire_time ?? order.payment_at + 3 * day);
}

/**
 * Builds what the list and the detail have in common. The goods are returned apart from the fields
 * because the list sends them as JSON text and the detail as objects. Without a buyer the user's
 * three values are undefined.
 */
function record(call: MerchantCall, order: LocalOrder) {
  const { avatar, nickname, mobile } = buyerOf(call.state, order) ?? {};
  const isService = order.category === '6' || order.category === '8';
  const goods = order.lines.map((line, index) => ({
    ...localLineRecord(order, line, index),
    credit_amount: (line.credit_num / 100).toFixed(2),
    delivery_expire_time: shippingDeadline(call, order),
  }));
  // Amounts leave as text with two decimals. `finishable_time` is seven days after `express_time`,
  // and 0 for other goods or before that time is set. `is_service` turns "1" as soon as one line
  // has a refund. An unknown express company gives an empty name.
  const fields = {
    id: order.id,
    sn: order.sn,
    status: order.status,
    category: order.category,
    source_type: order.source_type,
    user: { avatar, nickname, mobile },
    created_at: order.created_at,
    payment_at: order.payment_at,
    express_time: order.express_time,
    confirm_time: order.confirm_time,
    cancel_time: order.cancel_time,
    evaluate_time: order.evaluate_time ?? 0,
    invalid_at: order.invalid_at,
    payable_time: order.payable_time,
    finishable_time: isService && order.express_time ? order.express_time + 7 * day : 0,
    amount: order.amount.toFixed(2),
    express_amount: order.express_amount.toFixed(2),
    coupon_amount: order.coupon_amount.toFixed(2),
    credit_amount: order.credit_amount.toFixed(2),
    credit_mode: order.credit_mode,
    user_remark: order.remark,
    delivery_type: order.delivery_type,
    delivery_status: order.is_held ? '0' : '1',
    express_id: order.express_id,
    express_name: expressCompanies.find(({ type }) => Number(type) === order.express_id)?.title ?? '',
    express_no: order.express_no,
    is_service: order.lines.some(({ refund }) => refund) ? '1' : '0',
    invalid_type: order.invalid_type,
  };
  return { fields, goods };
}

function list(call: MerchantCall) {
  // An empty value leaves its filter off. Status "0" does filter, since it is compared as text and
  // a non-empty text is truthy.
  const [status, category, source, word] = ['status', 'category', 'source_type', 'search_keyword'].map(name => call.text(name));
  // Orders of category "8" stay out unless `is_home_service` is 1, so asking for category "8"
  // alone finds nothing. The search word may be any part of the order number, the name or the
  // phone.
  const found = ordersOfShop(call.state, call.shop.id).filter(
    order =>
      (!status || order.status === status) &&
      (!category || order.category === category) &&
      (!source || order.source_type === source) &&
      (call.number('is_home_service') === 1 || order.category !== '8') &&
      (!word || [order.sn, order.address?.name, order.address?.phone].some(text => text?.includes(word))),
  );
  // Records are built only for the rows of the requested page, while `total_count` counts
  // everything that passed the filters.
  const rows = call.page(found).map(order => {
    const { fields, goods } = record(call, order);
    return { ...fields, goods_list: JSON.stringify(goods), receiver_address: JSON.stringify(addressRecord(order)) };
  });
  return { list: rows, total_count: String(found.length), cur_timestamp: now() };
}

function detail(call: MerchantCall) {
  const order = orderOf(call);
  const { fields, goods } = record(call, order);
  // One card for each use of a voucher, not for each voucher. The index ties a goods record to its
  // order line, so `record` has to keep the order of the lines.
  const cards = goods.flatMap(({ id, goods_image, goods_title, goods_sku_spec }, index) => {
    const line = order.lines[index];
    const known = call.state.voucherUses.filter(use => use.line === line).reverse();
    // Uses that the line counts but no stored record covers. With `used` 3 and one record of 1
    // use, 2 remain to be filled in.
    const earlier = (line?.used ?? 0) - known.reduce((sum, { uses }) => sum + uses, 0);
    // Fills in one entry for each such use. For a line of 5 with 2 earlier uses, 4 and then 3 are
    // left, at 5 and 10 hours after payment, but no later than now. A length below zero gives no
    // entries.
    const samples = Array.from({ length: earlier }, (_, use) => ({
      uses: 1,
      left: (line?.num ?? 0) - use - 1,
      time: Math.min(now(), order.payment_at + (use + 1) * 5 * hour),
      operator: '李青禾',
    }));
    return [...samples, ...known].map(({ uses, left, time, operator }) => ({
      order_goods_id: id,
      orderGoods: { id, goods_image, goods_title, goods_sku_spec },
      destroy_goods_num: uses,
      remain_goods_num: left,
      use_time: time,
      shop: { name: shopById(order.shop_id).name },
      operate: { nickname: operator },
      no: voucherCode(order, index),
    }));
  });
  // `orderRefund` has an entry for each line with a refund, so a refund of two lines appears twice
  // with the same id. The worker is looked up for category "6" only.
  return {
    ...fields,
    goods_num: order.lines.reduce((sum, { num }) => sum + num, 0),
    receiver_address: addressRecord(order),
    orderGoods: goods.map(line => ({ ...line, cur_timestamp: now() })),
    orderRefund: order.lines.flatMap(({ refund, goods_id }) =>
      refund ? [{ id: refund.id, goods_id, status: String(refund.status) }] : [],
    ),
    orderCard: cards,
    activityLucky: groupOf(call, order),
    worker: order.category === '6' ? workers.find(({ id }) => id === order.worker_id) : undefined,
  };
}

/**
 * Only an order in status "10" can be cancelled. No money moves here, unlike in `refuse`, which
 * starts from "20" and pays back.
 */
function cancel(call: MerchantCall) {
  changeLocalOrder(orderOf(call, '10'), { status: '0', cancel_time: now(), invalid_at: now() });
  return true;
}

/** By express, or by the merchant's own people, which is also how a service begins. */
function deliver(call: MerchantCall) {
  const order = orderOf(call, '20');
  // The same flag makes `record` report `delivery_status` "0", so the merchant can see beforehand
  // which orders are held.
  if (order.is_held) throw new Refusal(422, '订单暂时不能发货，请稍后再试');
  // Type "2" needs no parcel; any other value does. `parcelOf` throws before `changeLocalOrder` is
  // called, so an order with bad parcel data stays as it was.
  if (call.text('type') === '2') changeLocalOrder(order, { status: '30', delivery_type: '2' });
  else changeLocalOrder(order, { status: '30', delivery_type: '1', ...parcelOf(call) });
  return true;
}

/**
 * Checks the parcel both for a first delivery and for a later change of it. The company must be a
 * known one and the number must not be empty.
 */
function parcelOf(call: MerchantCall) {
  const parcel = { express_id: call.number('express_id'), express_no: call.text('express_no') };
  if (!expressCompanies.some(({ type }) => Number(type) === parcel.express_id)) throw new Refusal(422, '快递公司不存在');
  if (!parcel.express_no) throw new Refusal(422, '请填写物流单号');
  return parcel;
}

/**
 * The status leaves "20" before the whole amount is paid back. A second call then stops in
 * `orderOf` with 422, which keeps the buyer from being paid twice.
 */
function refuse(call: MerchantCall) {
  const order = orderOf(call, '20');
  changeLocalOrder(order, { status: '0', invalid_type: '8', invalid_at: now(), refuse_reason: call.text('reason') });
  payBack(call.state, order, order.amount);
  return true;
}

function changeAddress(call: MerchantCall) {
  const order = orderOf(call, '20');
  // `map` returns a plain array of numbers; the cast tells the compiler that there are exactly
  // three, so none of them may be undefined.
  const [province_id, city_id, district_id] = ['province_id', 'city_id', 'district_id'].map(name => call.number(name)) as [
    number,
    number,
    number,
  ];
  const names = [province_id, city_id, district_id].map(areaName);
  // One empty area name is enough to refuse the change, and the order hasn't been touched yet.
  if (names.includes('')) throw new Refusal(422, '请选择所在地区');
  const detail_address = call.text('detail_address');
  // Starting from the old address keeps fields that the form doesn't send, such as `gender`.
  // `info` joins the three area names and the detail without separators, and `addressRecord` later
  // sends it as `show_address`.
  order.address = {
    ...order.address,
    name: call.text('name'),
    phone: call.text('phone'),
    info: names.join('') + detail_address,
    province_id,
    city_id,
    district_id,
    detail_address,
  };
  return true;
}

/** Whose number it is; with the end of a phone, where the parcel is. */
function express(call: MerchantCall) {
  const query = call.text('express_no');
  // "SF123:4567" gives the number "SF123" and the phone "4567". Without a colon the phone is
  // undefined; with a colon and nothing after it, it is an empty text and the parcel is still
  // looked up.
  const [number = '', phone] = query.split(':');
  if (phone === undefined) {
    // Only the first two letters count, in either case: "sf123" gives 101. Any other prefix leaves
    // the id undefined, which matches no company and is answered with 0 and empty texts.
    const id = { SF: 101, YT: 103 }[number.slice(0, 2).toUpperCase()];
    const company = expressCompanies.find(({ type }) => Number(type) === id);
    return { express_id: id ?? 0, expName: company?.title ?? '', logo: company?.img ?? '', number, list: [], deliverystatus: '0' };
  }
  const orders = ordersOfShop(call.state, call.shop.id);
  // Parcels sent to buyers come first, looked up with the whole query. Only when none is found are
  // the parcels tried that buyers sent back.
  const found = orderTrack(orders, query);
  if (found) return found;
  // A refund without a number is skipped first, so an empty number, as in ":4567", can't match one
  // whose goods haven't been sent.
  const back = orders.flatMap(({ lines }) => lines).find(({ refund }) => refund?.express_no && refund.express_no === number)?.refund;
  if (!back) throw new Refusal(422, '暂无物流信息');
  // A returned parcel is shown as signed for, with its track starting when the refund was last
  // decided.
  return trackRecord({ ...back, since: back.audit_time, isSigned: true });
}

/**
 * Gives shop and goods reviews the same shape. A review without a reply has time 0 and an empty
 * text.
 */
const answered = (review: LocalReview) => ({
  score: String(review.score),
  content: review.content,
  reply_time: review.reply?.time ?? 0,
  reply_content: review.reply?.content ?? '',
});

function reviews(call: MerchantCall) {
  const { shop_id, shopReview, goodsReviews, lines } = orderOf(call);
  return {
    shop_evaluate: shopReview ? { shop_id, ...answered(shopReview), image: shopReview.images } : [],
    goods_rate: Object.entries(goodsReviews).map(([id, review]) => {
      // The reviews are keyed by goods id, and object keys are text, so the id is converted before
      // it is compared. If two lines have the same goods, the first supplies picture and title.
      const line = lines.find(({ goods_id }) => goods_id === Number(id));
      const goods = { goods_id: Number(id), goods_image: line?.image, goods_title: line?.title, goods_sku_spec: line?.spec };
      return { ...goods, ...answered(review), images: review.images };
    }),
  };
}

/**
 * A review takes one reply; a second is refused with 422. The reply is written into the review
 * that the order holds, so `reviews` shows it from the next call on.
 */
function reply(call: MerchantCall, review: LocalReview | undefined) {
  if (!review) throw new Refusal(404, '评价不存在');
  if (review.reply) throw new Refusal(422, '已回复过该评价');
  review.reply = { content: call.text('reply_content'), time: now() };
  return true;
}

export const merchantOrderRoutes: Routes = {
  merchant: {
    'GET /api/order/list': list,
    'GET /api/order/detail': detail,
    'POST /api/order/cancel': cancel,
    'POST /api/order/delivery': deliver,
    'POST /api/order/change-express': call => {
      // The parcel can be changed only while the order is in status "30", which this call leaves
      // as it is. The status is checked before the parcel data.
      changeLocalOrder(orderOf(call, '30'), parcelOf(call));
      return true;
    },
    'POST /api/order/refuse-order': refuse,
    'POST /api/order/change-address': changeAddress,
    'GET /api/express/get-express': express,
    'GET /api/order/get-evaluate': reviews,
    'POST /api/order/reply': call => reply(call, orderOf(call).goodsReviews[call.number('goods_id')]),
    'POST /api/order/shop-reply': call => reply(call, orderOf(call).shopReview),
  },
};
