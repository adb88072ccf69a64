/*
 * Serves the buyer's side of local orders: finding, cancelling, deleting, readdressing, tracking,
 * confirming and reviewing them, plus a control that plays the merchant. Handlers look an order up
 * among the signed-in user's own, check its status where the step depends on it, then change the
 * shared order object in place, so later requests see the result. Statuses are strings: '10' can
 * be cancelled, '30' can be confirmed and becomes '40', and a review turns '40' into '50'. List,
 * cancel and delete hand category '7' over to the project functions. The list and the detail share
 * one record builder, so a field changed there changes in both.
 */
import { Refusal, type Routes, type UserCall } from '../call';
import { expressCompanies } from '../data/expressCompanies';
import { localGoodsById } from '../data/localGoods';
import {
  changeLocalOrder,
  currentLocalOrders,
  fansLocalOrders,
  type LocalOrder,
  type LocalOrderLine,
  type LocalReview,
  paidFor,
  unusedVouchers,
  voucherCode,
} from '../data/localOrders';
import { shopInfo } from '../data/shopPages';
import { openedShops, shopById } from '../data/shops';
import { workers } from '../data/workers';
import { picture } from '../pictures/address';
import { countPromoted } from '../promotionReward';
import type { State } from '../state';
import { now } from '../time';
import { orderAddress } from './address';
import { luckyOf } from './localGoods';
import { cancelAsCustomer, customerProjects, customerRecord, deleteAsCustomer } from './projects';
import { cents, payShop } from './wallet';

/**
 * The value may be the order number or the numeric id, since both are compared as text. The search
 * covers this user's orders alone, so somebody else's order gives the same 404 as an unknown one.
 */
export function localOrderOf(call: UserCall, field = 'order_id'): LocalOrder {
  const wanted = call.text(field);
  const order = currentLocalOrders(call.user).find(item => item.sn === wanted || String(item.id) === wanted);
  if (!order) throw new Refusal(404, '订单不存在');
  return order;
}

/** The order, as long as it is in one of these states. */
function orderIn(call: UserCall, ...states: string[]) {
  const order = localOrderOf(call);
  // This is what stops repeated requests: after a first cancel the status is '0', so a second one
  // ends here with 422 and cancel_time keeps its value.
  if (!states.includes(order.status)) throw new Refusal(422, '订单状态已变更');
  return order;
}

/**
 * From order category to the goods_type that clients get; 6 and 8 share '3'. A category without an
 * entry becomes an empty string in localLineRecord.
 */
const goodsTypes: Record<string, string> = { 1: '1', 2: '2', 4: '4', 6: '3', 8: '3' };
const day = 86400;

/** A line as orders and refunds show it. */
export function localLineRecord(order: LocalOrder, line: LocalOrderLine, index: number) {
  // The price before any deduction, such as 12.5 × 3 = "37.50". What the buyer paid for the line
  // goes out separately as pay_amount.
  const amount = cents(line.price * line.num).toFixed(2);
  const { refund, used = 0 } = line;
  const remain_goods_num = unusedVouchers(line);
  // The voucher card goes out only for a paid order of category '1' that isn't in status '11';
  // payment_at is 0 until payment. The code is worked out for each line but leaves this function
  // only inside that card.
  const hasVoucher = order.category === '1' && order.payment_at > 0 && order.status !== '11';
  const code = voucherCode(order, index);
  return {
    id: order.id * 10 + index,
    order_id: order.id,
    goods_id: line.goods_id,
    goods_sku_id: line.sku_id,
    goods_title: line.title,
    goods_image: line.image,
    goods_sku_spec: line.spec,
    goods_num: line.num,
    goods_amount: amount,
    pay_amount: paidFor(order, line).toFixed(2),
    express_amount: (index ? 0 : order.express_amount).toFixed(2),
    goods_type: goodsTypes[order.category] ?? '',
    source_type: order.source_type,
    is_promotion: line.is_promotion,
    credit_num: line.credit_num,
    is_service: refund ? '1' : '0',
    refund_status: String(refund?.status ?? 0),
    ...(order.category === '1' && { remain_goods_num, destroyed_num: used }),
    ...(hasVoucher && {
      currentCard: { no: code, qr_code_url: picture.code(order.id * 10 + index), is_use: used >= line.num ? '1' : '0', remain_goods_num },
    }),
    delivery_expire_day: 3,
    return_info: line.goods_id % 2 ? '' : '未使用可随时申请退款，过期自动退款',
    use_start_time: line.use_start_time ?? order.created_at,
    use_end_time: order.created_at + 90 * day,
  };
}

/**
 * Gives the group data of a lucky order, or undefined when source_type isn't '2' or the goods of
 * the first line are unknown. An order without lines looks up goods 0.
 */
export function groupOf(call: UserCall, order: LocalOrder) {
  const goods = localGoodsById(order.lines[0]?.goods_id ?? 0);
  if (order.source_type !== '2' || !goods) return undefined;
  const { process_status, group_num_total, pay_num } = luckyOf(call, goods);
  // The order's own lucky fields come last and win over the values of the goods. With
  // {"process_status": 4} laid on the order, that status is sent while pay_num still comes from
  // the goods.
  return { process_status, group_num_total, pay_num, announced_time: 0, cancel_time: 0, ...order.lucky };
}

function record(call: UserCall, order: LocalOrder) {
  // Looked up even when shop_id is 0; the result is then not used and the shop goes out with just
  // an empty name.
  const shop = shopInfo(shopById(order.shop_id));
  const { name, contact_mobile, show_address, latitude, longitude, distance } = shop;
  const worker = order.category === '6' ? workers.find(({ id }) => id === order.worker_id) : undefined;
  // is_service turns '1' as soon as one line has a refund, whatever the refund's status.
  // has_evaluate needs the shop's review or at least one goods review, so it can become false
  // again when reviews are deleted. An order without an address sends an empty list in its place.
  return {
    id: order.id,
    sn: order.sn,
    status: order.status,
    pay_status: order.payment_at > 0,
    category: order.category,
    source_type: order.source_type,
    shop_id: order.shop_id,
    shop: order.shop_id ? { name, contact_mobile, show_address, latitude, longitude, distance } : { name: '' },
    amount: order.amount.toFixed(2),
    express_amount: order.express_amount.toFixed(2),
    coupon_amount: order.coupon_amount.toFixed(2),
    credit_mode: order.credit_mode,
    credit_amount: order.credit_amount.toFixed(2),
    commission_status: order.settled ? '1' : '0',
    has_red_bag: order.category === '4' && shopById(order.shop_id).has_red_bag ? 1 : 0,
    user_remark: order.remark,
    created_at: order.created_at,
    payment_at: order.payment_at,
    express_time: order.express_time,
    confirm_time: order.confirm_time,
    cancel_time: order.cancel_time,
    invalid_at: order.invalid_at,
    payable_time: order.payable_time,
    now: now(),
    delivery_type: order.delivery_type,
    express_id: order.express_id,
    express_no: order.express_no,
    receiver_address: order.address ? { ...order.address, show_address: order.address.info } : [],
    is_address_change: order.address_changed ? '1' : '0',
    is_service: order.lines.some(({ refund }) => refund) ? '1' : '0',
    is_after_sale: order.luckyUser?.is_win === '1' ? '1' : '0',
    has_evaluate: Boolean(order.shopReview ?? Object.keys(order.goodsReviews).length),
    invalid_type: order.invalid_type,
    refuse_reason: order.refuse_reason,
    lucky: groupOf(call, order),
    luckyUser: order.source_type === '2' ? (order.luckyUser ?? { is_win: '', return_amount_type: '1' }) : undefined,
    worker,
    orderGoods: order.lines.map((line, index) => localLineRecord(order, line, index)),
  };
}

const wantsProjects = (call: UserCall) => call.text('category') === '7';

function list(call: UserCall) {
  const word = call.text('keyword');
  const status = call.text('status');
  // An empty status or keyword lets everything through; if both are given, both must fit. The
  // state is turned into text first because the query is text and states may be numbers.
  const matches = (state: number | string, texts: string[]) =>
    (!status || status === String(state)) && (!word || texts.some(text => text.includes(word)));
  if (wantsProjects(call)) {
    const found = customerProjects(call).filter(item => matches(item.status, [item.order_no, shopById(item.shop_id).name]));
    return { list: call.page(found).map(customerRecord), total_count: String(found.length) };
  }
  // Several categories may come joined by commas: '1,4' finds orders of either. Empty parts are
  // dropped because splitting an empty string gives one empty entry, which would match no order.
  // Only a lone '7' means projects, so '4,7' is handled here.
  const categories = call.text('category').split(',').filter(Boolean);
  const found = currentLocalOrders(call.user).filter(
    order =>
      (!categories.length || categories.includes(order.category)) &&
      matches(order.status, [order.sn, shopById(order.shop_id).name, ...order.lines.map(({ title }) => title)]),
  );
  // The total counts all matches, not just those on the requested page.
  return {
    list: call.page(found).map(order => ({ ...record(call, order), commission_fee: order.commission.toFixed(2) })),
    total_count: String(found.length),
  };
}

function fansList(call: UserCall) {
  const word = call.text('keyword');
  const status = call.text('status');
  // These orders hold their status as a number, hence the conversion, unlike the user's own
  // orders. The keyword is looked for in the order number and the title, not in a shop name.
  const found = fansLocalOrders.filter(
    order => (!status || order.status === Number(status)) && (!word || order.sn.includes(word) || order.line.title.includes(word)),
  );
  // The records store an age instead of a date, so created_at is worked out on each request and an
  // order stays equally old however long the program runs.
  return {
    list: call.page(found).map(({ line, age, sn, income, ...order }) => ({
      ...order,
      order: { sn, created_at: now() - age },
      goods_title: line.title,
      goods_image: line.image,
      goods_sku_spec: line.spec,
      goods_num: String(line.num),
      pay_amount: cents(line.price * line.num).toFixed(2),
      user_commission_pre_fee: income.toFixed(2),
    })),
    total_count: found.length,
  };
}

function cancel(call: UserCall) {
  if (wantsProjects(call)) cancelAsCustomer(call);
  else Object.assign(orderIn(call, '10'), { status: '0', cancel_time: now() });
  return true;
}

function remove(call: UserCall) {
  const { user } = call;
  if (wantsProjects(call)) deleteAsCustomer(call);
  else {
    // Only orders in these three states may be deleted. The filter below compares objects, not
    // ids, so currentLocalOrders has to hand out the very objects kept in user.localOrders.
    const found = orderIn(call, '0', '40', '50');
    user.localOrders = user.localOrders.filter(item => item !== found);
  }
  return true;
}

function changeAddress(call: UserCall) {
  const order = orderIn(call, '10');
  // The address must come from the user's own address book; the request carries its id, never its
  // text.
  const address = call.user.addresses.find(item => item.address_id === call.number('address_id'));
  if (!address) throw new Refusal(404, '地址不存在');
  if (order.address_changed) throw new Refusal(422, '收货地址只能修改一次');
  if (address.city_id !== 430100) throw new Refusal(422, '仅支持修改同城地址');
  // The flag is set together with the address, which makes the check above refuse a second change.
  Object.assign(order, { address: { ...orderAddress(address), gender: address.gender }, address_changed: true });
  return true;
}

/**
 * `since` is the time of the first step, in seconds; the later steps are counted from it.
 */
interface Parcel {
  express_no: string;
  express_id: number;
  since: number;
  isSigned: boolean;
}

/** The way of a parcel. */
export function trackRecord({ express_no, express_id, since, isSigned }: Parcel) {
  // Companies keep their type as text while orders hold a number. With an unknown id the logo and
  // name are undefined, but the steps are still sent.
  const company = expressCompanies.find(({ type }) => Number(type) === express_id);
  // Steps lie 5400 seconds apart: with since at 1000 they are at 1000, 6400 and 11800, and a
  // signed parcel adds 17200. The times depend on the index, so they must be given before the list
  // is reversed to put the newest first.
  const steps = [
    '【长沙市】快件已由商家寄出',
    '【长沙市】快件已到达长沙岳麓集散中心，正发往下一站',
    '【长沙市】快件已到达芙蓉区文艺路营业点，正在派送',
    ...(isSigned ? ['您的快件已签收，签收人：本人'] : []),
  ].map((status, index) => ({ timestamp: since + index * 5400, status }));
  return { deliverystatus: isSigned ? '3' : '1', list: steps.reverse(), logo: company?.img, expName: company?.title, number: express_no };
}

/** Of the order that has the number and the end of its receiver's phone. */
export function orderTrack(orders: LocalOrder[], query: string) {
  // The query joins both parts with a colon, as in "A100:5678": parcel number, then the last four
  // digits of the receiver's phone.
  const [number = '', phone] = query.split(':');
  // Orders that aren't shipped have an empty number; without the first test an empty query would
  // find one of them.
  const order = orders.find(({ express_no }) => express_no && express_no === number);
  if (!order || order.address?.phone.slice(-4) !== phone) return undefined;
  // A parcel counts as on its way only in status '30'; in any other status it is shown as signed
  // for.
  return trackRecord({ ...order, since: order.express_time, isSigned: order.status !== '30' });
}

function track(call: UserCall) {
  const found = orderTrack(currentLocalOrders(call.user), call.text('express_no'));
  // An unknown number and a wrong phone ending give the same answer.
  if (!found) throw new Refusal(422, '暂无物流信息');
  return found;
}

/**
 * Ids and scores may arrive as numbers or as text, so evaluate converts them before storing.
 */
interface SentReview {
  goods_id: number | string;
  score: number | string;
  content: string;
  images: string;
  is_anonymised: number;
}

/**
 * Images come as one comma-separated text. Dropping empty parts makes an empty text give an empty
 * list instead of a list with one empty image.
 */
const reviewOf = (score: number, content: string, images: string, is_anonymised: number): LocalReview => ({
  score,
  content,
  images: images.split(',').filter(Boolean),
  is_anonymised,
});

function evaluate(call: UserCall) {
  const order = orderIn(call, '40');
  // Parsed before anything is written, so text that isn't valid JSON throws and leaves the order
  // untouched.
  const goods = JSON.parse(call.text('goods_list', '[]')) as SentReview[];
  order.shopReview = reviewOf(
    call.number('shop_score', 5),
    call.text('shop_content'),
    call.text('shop_image'),
    call.number('shop_is_anonymised'),
  );
  // Reviews are kept by goods_id, so two lines with different SKUs of the same goods share one
  // review, and the last one sent wins.
  for (const { goods_id, score, content, images, is_anonymised } of goods)
    order.goodsReviews[Number(goods_id)] = reviewOf(Number(score), content, images, Number(is_anonymised));
  Object.assign(order, { status: '50', evaluate_time: now() });
  const shop = openedShops.get(order.shop_id);
  if (shop) {
    // The old total is rebuilt from the average, so it must be taken before the count goes up. An
    // average of 4.5 from 10 reviews with a new 5 gives (45 + 5) / 11, about 4.55. The status
    // check lets each order count once.
    const score = shop.comment_score * shop.comment_count + order.shopReview.score;
    shop.comment_count += 1;
    shop.comment_score = score / shop.comment_count;
  }
  return true;
}

function reviews(call: UserCall) {
  const order = localOrderOf(call);
  const { shopReview, goodsReviews } = order;
  // Keeps the first line of each goods_id, because lines of the same goods share a review that
  // would otherwise be listed twice.
  const lines = order.lines.filter(({ goods_id }, index) => order.lines.findIndex(line => line.goods_id === goods_id) === index);
  return {
    shop_rate: shopReview
      ? {
          order_id: order.id,
          score: String(shopReview.score),
          content: shopReview.content,
          image: shopReview.images,
          is_anonymised: String(shopReview.is_anonymised),
        }
      : [],
    goods_rate: lines.flatMap(({ goods_id, image, title, spec }) => {
      const review = goodsReviews[goods_id];
      if (!review) return [];
      const goods = { goods_image: image, goods_title: title, goods_sku_spec: spec };
      return [{ order_id: order.id, goods_id, ...goods, ...review, is_anonymised: String(review.is_anonymised) }];
    }),
  };
}

/**
 * Type '1' removes the shop's review, anything else the review of one goods. The status isn't
 * touched, so deleting a review doesn't let the order be reviewed again: evaluate needs '40'.
 */
function removeReview(call: UserCall) {
  const order = localOrderOf(call);
  if (call.text('type') === '1') order.shopReview = undefined;
  else delete order.goodsReviews[call.number('goods_id')];
  return true;
}

export const localOrderRoutes = {
  signedIn: {
    'GET /o2o/order/list': list,
    'GET /o2o/order/order-commission-list': fansList,
    'GET /o2o/order/detail': call => {
      const order = localOrderOf(call);
      return { ...record(call, order), commission_pre_amount: order.commission.toFixed(2) };
    },
    'GET /o2o/order/confirm-receipt': call => {
      // The status leaves '30' before the payout, so a repeated request is refused and the shop
      // isn't paid twice.
      const order = orderIn(call, '30');
      changeLocalOrder(order, { status: '40' });
      // Lines whose refund has status 1 don't count as promoted sales; refunds in other states
      // leave the line in.
      const kept = order.lines.filter(({ refund }) => refund?.status !== 1);
      for (const line of kept) countPromoted(call.state, call.user, order, line, { valid: line.num });
      // Only refunds with status 1 are taken off: an order of 100 with one such refund of 30 pays
      // the shop 70, while one in another state still pays 100.
      const back = order.lines.reduce((sum, { refund }) => sum + (refund?.status === 1 ? refund.amount : 0), 0);
      payShop(call.state, order.shop_id, order.amount - back, '外卖订单结算');
      return true;
    },
    'GET /o2o/order/cancel': cancel,
    'GET /o2o/order/delete': remove,
    'POST /o2o/order/change-address': changeAddress,
    'GET /o2o/order/express': track,
    'POST /o2o/order/evaluate': evaluate,
    'GET /o2o/order/get-rate': reviews,
    'GET /o2o/order/delete-rate': removeReview,
  },
  controls: {
    /**
     * What merchants do with an order. Lays fields over it, such as {"status": "30"} when it is shipped, {"lucky":
     * {"process_status": 4}, "luckyUser": {"is_win": "1"}} for a draw, {"lines": [{"used": 1}]} for a voucher; `refund` is
     * laid over its refunds: {"status": 2, "refuse_reason": "已使用"}.
     */
    order: (state: State, { id, lines = [], ...fields }: { id?: number; lines?: object[] }) => {
      // Searches the orders of all users, as the control names no buyer.
      const order = [...state.users.values()].flatMap(currentLocalOrders).find(item => item.id === id);
      if (!order) throw new Refusal(404, 'no such order');
      // Entries are matched by position. A line without an entry stays as it is, because
      // Object.assign skips undefined; [{}, {"used": 1}] changes only the second line. `lines` is
      // kept out of the other fields so that it can't replace the order's own lines.
      for (const [index, line] of order.lines.entries()) Object.assign(line, lines[index]);
      changeLocalOrder(order, fields);
    },
  },
} satisfies Routes;
