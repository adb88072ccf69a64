/*
 * Handles mall orders after they are made: listing, cancelling, receipt, refunds, tracking and
 * reviews. Requests that act on an order reach it through `mallOrderOf` or `openRequest`, and
 * steps with a fixed starting state go through `orderIn`, which refuses any other status. A refund
 * request lives on the order's line as `afterSale`, with a status of its own beside that of the
 * order. Handlers change these objects in place, so each must finish its checks before the first
 * change.
 */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { expressCompanies } from '../data/expressCompanies';
import { type AfterSale, currentOrders, type MallOrder, type MallOrderLine, type MallReview, newAfterSale } from '../data/mallOrders';
import { countPromoted } from '../promotionReward';
import { dateText, now } from '../time';
import { orderAddress } from './address';
import { entryOf } from './entry';
import { cents, moveMoney } from './wallet';

const isEntry = (order: MallOrder) => order.type === 1 || order.type === 2;
/**
 * A request is open only at status 1. Withdrawn, refunded and rejected ones no longer hold up the
 * order.
 */
const isOpen = (line: MallOrderLine) => line.afterSale?.status === 1;
/**
 * `income` is for one piece, so it is multiplied by the number.
 */
const incomeOf = (order: MallOrder) => cents(order.lines.reduce((sum, line) => sum + line.income * line.num, 0));
const pieces = (order: MallOrder) => order.lines.reduce((sum, line) => sum + line.num, 0);

/** How an order's line says where its request stands: 1 under review, 2 withdrawn, 3 return agreed, 4 refunded, 5 rejected. */
const refundStatus = ({ afterSale }: MallOrderLine) => {
  if (!afterSale) return 0;
  // Status 3 exists only in what is shown: the stored request still has status 1, with
  // `sub_status` 1 marking the agreed return.
  return afterSale.status === 1 && afterSale.sub_status === 1 ? 3 : afterSale.status;
};

/**
 * An open request makes the line show status 4 even while the order as a whole keeps another
 * status.
 */
const lineFields = (order: MallOrder, line: MallOrderLine) => ({
  goods_id: line.goods_id,
  sku_id: line.sku_id,
  title: line.title,
  logo: line.logo,
  spec: line.spec,
  num: line.num,
  price: line.price.toFixed(2),
  real_price: line.price.toFixed(2),
  pay_price: cents(line.price * line.num).toFixed(2),
  post_fee: line.post_fee.toFixed(2),
  predict_fee: line.income.toFixed(2),
  status: String(isOpen(line) ? 4 : order.status),
  is_upgrade: line.is_upgrade,
  refund_status: refundStatus(line),
  refund_status_sub: line.afterSale?.status === 1 ? line.afterSale.sub_status : 0,
  refund_express: line.afterSale?.is_express ?? 0,
});

const shared = (order: MallOrder) => ({
  shop_name: order.shop_name,
  payment: order.payment.toFixed(2),
  post_fee: order.post_fee.toFixed(2),
  predict_fee: incomeOf(order).toFixed(2),
  created_at: order.created_at,
  is_settlement: order.settled ? '2' : '1',
  evaluate_status: order.review ? '1' : '0',
});

function list(call: UserCall) {
  // Type 1, the default, lists the user's own orders, any other those of their fans.
  const own = call.number('type', 1) === 1;
  const wanted = call.text('status', '0').split(',').map(Number);
  // Lucky orders that are paid wait for their goods too; an entry order that is paid is finished.
  const stateOf = (order: MallOrder) => (order.status > 20 ? 2 : isEntry(order) && order.status === 2 ? 8 : order.status);
  const word = call.text('keyword');
  // A wanted status of 0 matches everything. `stateOf` serves this filter alone: an order with
  // status 22 is found under 2 and a paid entry order under 8, while the rows still report the
  // stored status. The keyword may match the order number, the shop or a title.
  const found = (own ? currentOrders(call.user) : call.user.fansMallOrders).filter(
    order =>
      (wanted.includes(0) || wanted.includes(stateOf(order))) &&
      (!word || [order.order_no, order.shop_name, ...order.lines.map(line => line.title)].some(text => text.includes(word))),
  );
  const size = call.number('size', 10);
  // Pages count from 1, so page 3 with a size of 10 starts at index 20.
  const start = (call.number('page', 1) - 1) * size;
  return {
    total_count: String(found.length),
    list: found.slice(start, start + size).map(order => ({
      ...shared(order),
      id: order.id,
      order_sn_no: order.order_no,
      type: String(order.type),
      status: String(order.status),
      num: pieces(order),
      is_huabeifenqi: order.pay_type === '花呗支付' ? '1' : '0',
      goods_list: order.lines.map(line => lineFields(order, line)),
    })),
  };
}

export function mallOrderOf(call: UserCall, field = 'order_id'): MallOrder {
  const wanted = call.text(field);
  // Whichever field is read, its value may be an id or an order number. Fans' orders are not
  // searched, so the steps below cannot reach them.
  const order = currentOrders(call.user).find(({ id, order_no }) => String(id) === wanted || order_no === wanted);
  if (!order) throw new Refusal(404, '订单不存在');
  return order;
}

/** The order, when it is in one of the states that allow the step. */
function orderIn(call: UserCall, ...states: number[]) {
  const order = mallOrderOf(call);
  // Separates an order that exists but has moved on (422) from one that is not found (404).
  if (!states.includes(order.status)) throw new Refusal(422, '订单状态已变更');
  return order;
}

function detail(call: UserCall) {
  const order = mallOrderOf(call);
  // Entry orders add the fields of `entryOf` last, so these win over fields of the same name. For
  // other orders the spread of `false` adds nothing. `remain_time` is reckoned only while the
  // order is unpaid.
  return {
    ...shared(order),
    id: order.id,
    order_no: order.order_no,
    type: order.type,
    status: order.status,
    shipping_type: String(order.shipping_type),
    shop_id: order.shop_id,
    price: cents(order.lines.reduce((sum, line) => sum + line.price * line.num, 0)).toFixed(2),
    coupon_money: order.shop_coupon.toFixed(2),
    platform_coupon: order.platform_coupon.toFixed(2),
    platform_deduction: order.deduction.toFixed(2),
    rebate_mode: 1,
    is_upgrade: order.lines[0]?.is_upgrade ?? 0,
    good_list: order.lines.map(line => lineFields(order, line)),
    group_buy: order.group_buy ?? null,
    remain_time: order.status === 1 ? order.pay_until - now() : 0,
    pay_type: order.pay_type,
    pay_status: order.pay_time > 0,
    remark: order.remark,
    remark_images: order.remark_images,
    pay_time: order.pay_time,
    express_time: order.express_time,
    receipt_time: order.receipt_time,
    cancel_time: order.cancel_time,
    address_name: order.address?.name ?? '',
    address_phone: order.address?.phone ?? '',
    address_info: order.address?.info ?? '',
    ...(isEntry(order) && { ...entryOf(call, order.id) }),
  };
}

function lineOf(call: UserCall) {
  const order = mallOrderOf(call);
  // Both ids must match, because one order can hold several SKUs of the same goods.
  const line = order.lines.find(item => item.goods_id === call.number('goods_id') && item.sku_id === call.number('sku_id'));
  if (!line) throw new Refusal(404, '商品不存在');
  return { order, line };
}

const goodsFields = (line: MallOrderLine) => ({ good_title: line.title, good_logo: line.logo, good_spec: line.spec });

/** Of a lucky order, for its cancellation. */
const penalty = 30;

/** What a line gives back: its part of what was paid, without coupons and points. */
function refundOf(order: MallOrder, line: MallOrderLine) {
  const priceOf = (item: MallOrderLine) => item.price * item.num + item.post_fee;
  const full = order.lines.reduce((sum, item) => sum + priceOf(item), 0);
  // The reduction is spread by value. Lines worth 110 and 90 make 200; if 150 was paid, the share
  // is 0.75 and they give back 82.5 and 67.5. The cap of 1 keeps a line from returning more than
  // its own price and postage.
  return cents(priceOf(line) * Math.min(1, order.payment / full));
}

function quote(call: UserCall) {
  const { order, line } = lineOf(call);
  const refund = refundOf(order, line);
  // The penalty appears only for lucky orders, type 5: a refund of 80 is quoted with a penalty of
  // 24.00.
  return {
    ...goodsFields(line),
    refund_money: refund.toFixed(2),
    post_fee: line.post_fee.toFixed(2),
    ...(order.type === 5 && { penalty, penalty_money: cents((refund * penalty) / 100).toFixed(2) }),
  };
}

function applyForRefund(call: UserCall) {
  const { order, line } = lineOf(call);
  // A withdrawn or rejected request may be followed by a new one, which replaces it on the line.
  // An open or refunded one may not.
  if (isOpen(line) || line.afterSale?.status === 4) throw new Refusal(422, '该商品已申请售后');
  if (![2, 22, 6].includes(order.status)) throw new Refusal(422, '订单状态已变更');
  const most = refundOf(order, line);
  // An empty `price` asks for everything the line can give back; a stated one may be lower but not
  // higher.
  const total = call.text('price') ? call.number('price') : most;
  if (total > most) throw new Refusal(422, '退款金额超出可退金额');
  // Counts requests over the line's whole life, since `afterSale` keeps only the latest.
  line.applied += 1;
  line.afterSale = newAfterSale(line, {
    type: call.number('type', 1),
    total,
    content: call.text('content'),
    remark: call.text('remark'),
    images: call.text('images').split(',').filter(Boolean),
  });
  // A lucky order is settled at once: the request becomes refunded, the order closes with status 5
  // and the money is moved. Another order turns to status 4 only from status 2 and only when every
  // line has an open request, so this must run after the new request is on its line.
  if (order.type === 5) {
    Object.assign(line.afterSale, { status: 4, agree_at: now() });
    order.status = 5;
    moveMoney(call.user, total, '幸运拼团退款');
  } else if (order.status === 2 && order.lines.every(isOpen)) order.status = 4;
  return null;
}

function afterSaleRecord(call: UserCall) {
  const { order, line } = lineOf(call);
  const { afterSale } = line;
  if (!afterSale) throw new Refusal(404, '售后记录不存在');
  // The request is spread first, so that the formatted amounts and the pictures as JSON text
  // replace its raw values.
  return {
    ...afterSale,
    ...goodsFields(line),
    refund_no: `R${afterSale.create_at}${afterSale.refund_id}`,
    contact_name: '仓库李师傅',
    contact_mobile: '0731-88886666',
    contact_address: '湖南省长沙市岳麓区麓谷街道麓枫路 69 号 2 号仓库',
    images: JSON.stringify(afterSale.images),
    price: afterSale.price.toFixed(2),
    total: afterSale.total.toFixed(2),
    is_part: afterSale.price < afterSale.total ? '1' : '0',
    refund_apply_num: line.applied,
    good_id: line.goods_id,
    good_sku_id: line.sku_id,
    order_id: order.id,
    post_fee: line.post_fee.toFixed(2),
    refund_to: order.pay_type === '余额支付' ? '钱包余额' : '原支付账户',
  };
}

function openRequest(call: UserCall): { order: MallOrder; request: AfterSale } {
  for (const order of currentOrders(call.user)) {
    const request = order.lines.find(line => line.afterSale?.refund_id === call.number('refund_id'))?.afterSale;
    // A request that is found but no longer open falls through to the refusal after the loop, just
    // like an unknown id.
    if (request?.status === 1) return { order, request };
  }
  throw new Refusal(422, '售后状态已变更');
}

function track(call: UserCall) {
  const order = mallOrderOf(call);
  if (!order.express_time) throw new Refusal(422, '暂无物流信息');
  // The parcel counts as signed for once the order is past status 6, or when more than three days
  // have gone by since dispatch.
  const signed = order.status > 6 || now() - order.express_time > 3 * 86400;
  // Steps lie 5400 seconds apart from dispatch on, so the third comes three hours after it. The
  // last two appear only for a signed parcel.
  const steps = [
    '【长沙市】快件已由顺丰速运揽收',
    '【长沙市】快件已到达长沙岳麓集散中心，正发往下一站',
    '【长沙市】快件已到达芙蓉区文艺路营业点',
    ...(signed ? ['【长沙市】快件正在派送中，派送员：王师傅，电话：13900001111', '您的快件已签收，签收人：本人。感谢使用顺丰速运'] : []),
  ].map((status, index) => ({ time: dateText(order.express_time + index * 5400), status }));
  // `updateTime` must stay after `list`: `reverse` turns the array round in place, and only then
  // is `steps[0]` the newest step.
  return {
    deliverystatus: signed ? '3' : '1',
    expName: '顺丰速运',
    number: `SF${1000000000000 + order.id}`,
    goodsLogo: order.lines[0]?.logo,
    list: steps.reverse(),
    updateTime: steps[0]?.time,
    addressInfo: order.address?.info ?? '',
    issign: signed,
  };
}

function evaluate(call: UserCall) {
  // A review needs a received order, status 7, and moves it to 8, so a second one is refused.
  const order = orderIn(call, 7);
  const goods = JSON.parse(call.text('goods_list', '[]')) as { goods_id: number; score: number; content: string; images: string }[];
  // Pictures arrive as one text joined by commas. Dropping empty parts turns an empty text into an
  // empty list instead of one blank picture.
  order.review = {
    delivery: call.number('delivery', 5),
    attitude: call.number('attitude', 5),
    goods: goods.map(item => ({ ...item, images: item.images.split(',').filter(Boolean) })),
  };
  order.status = 8;
  return null;
}

function reviewOf(call: UserCall): { order: MallOrder; review: MallReview } {
  const order = mallOrderOf(call);
  if (!order.review) throw new Refusal(404, '评价不存在');
  return { order, review: order.review };
}

function reviewDetail(call: UserCall) {
  const { order, review } = reviewOf(call);
  return {
    delivery: review.delivery,
    attitude: review.attitude,
    goods_list: review.goods.map(({ goods_id, score, content, images }) => {
      // The stored `goods_id` comes from the client's JSON and may be a string, hence the
      // conversion before comparing.
      const line = order.lines.find(item => item.goods_id === Number(goods_id));
      return { goods_title: line?.title, goods_img: line?.logo, score, content, images: JSON.stringify(images) };
    }),
  };
}

const companies = (call: Call) => {
  const word = call.text('keyword').toLowerCase();
  // Case is ignored, and an empty keyword returns all companies.
  return expressCompanies.filter(({ title }) => title.toLowerCase().includes(word));
};

export const mallOrderRoutes: Routes = {
  signedIn: {
    'GET /maker/order/list': list,
    'POST /maker/order/detail': detail,
    'POST /maker/order/cancel': call => {
      Object.assign(orderIn(call, 1), { status: 3, cancel_time: now() });
      return null;
    },
    'POST /maker/order/delete': call => {
      // Only closed, received or reviewed orders can go. An order awaiting payment must be
      // cancelled first.
      const order = orderIn(call, 3, 5, 7, 8);
      call.user.mallOrders = call.user.mallOrders.filter(item => item !== order);
      return null;
    },
    'POST /maker/order/receipt': call => {
      const order = orderIn(call, 6);
      // Receipt would end the order while a refund is undecided, so open requests must be settled
      // or withdrawn before it.
      if (order.lines.some(isOpen)) throw new Refusal(422, '订单有商品正在售后中');
      Object.assign(order, { status: 7, receipt_time: now() });
      // Promotion is counted at receipt, line by line, and leaves out lines that were refunded.
      for (const line of order.lines)
        if (line.afterSale?.status !== 4) countPromoted(call.state, call.user, order, line, { valid: line.num });
      return null;
    },
    'POST /maker/order/change-express': call => {
      // The address can change only while the order is unpaid.
      const order = orderIn(call, 1);
      const address = call.user.addresses.find(item => item.address_id === call.number('address_id'));
      if (!address) throw new Refusal(404, '地址不存在');
      order.address = orderAddress(address);
      return null;
    },
    'POST /maker/order/express': track,
    'POST /maker/order/refund-confirm': quote,
    'POST /maker/order/refund': applyForRefund,
    'POST /maker/order/refund-detail': afterSaleRecord,
    'POST /maker/order/refund-cancel': call => {
      const { order, request } = openRequest(call);
      Object.assign(request, { status: 2, cancel_at: now() });
      // An order has status 4 only while all its lines have open requests. Withdrawing one ends
      // that, so the order goes back to waiting for its goods.
      if (order.status === 4) order.status = 2;
      return null;
    },
    'POST /maker/order/refund-express': call => {
      const { request } = openRequest(call);
      // The company is looked up by its type, so the name stored with the request comes from the
      // list and not from the client.
      const company = expressCompanies.find(({ type }) => type === call.text('express_type'));
      if (!company) throw new Refusal(422, '请选择物流公司');
      Object.assign(request, { is_express: 1, express_name: company.title, express_code: call.text('express_code') });
      return null;
    },
    'POST /maker/order/evaluate': evaluate,
    'POST /maker/evaluate/detail': reviewDetail,
    'POST /maker/evaluate/del': call => {
      // The order keeps status 8, so removing a review does not make room for another.
      reviewOf(call).order.review = undefined;
      return null;
    },
    'POST /wuliu/express': companies,
  },
};
