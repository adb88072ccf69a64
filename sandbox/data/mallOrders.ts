/** The mall's orders. Each user's lie in `user.mallOrders`, whichever way they were placed. */
import { picture } from '../pictures/address';
import { now } from '../time';
import { finalPrice, goods, mallShopNames } from './goods';
import { type LuckyCycle, orderDraw } from './lucky';

export interface AfterSale {
  refund_id: number;
  /** 1 refund only, 2 with return of the goods. */
  type: number;
  /** 1 open, 2 withdrawn, 4 refunded, 5 rejected. */
  status: number;
  /** Of an open return: 1 agreed. */
  sub_status: number;
  is_express: number;
  express_name: string;
  express_code: string;
  create_at: number;
  agree_at: number;
  cancel_at: number;
  content: string;
  reason: string;
  remark: string;
  images: string[];
  /** Refunded. */
  price: number;
  /** Asked for. */
  total: number;
  part_remark: string;
  is_group_fail: number;
}

/** A goods line as it was when it was ordered. */
export interface MallOrderLine {
  goods_id: number;
  sku_id: number;
  title: string;
  logo: string;
  spec: string;
  num: number;
  /** Of one piece. */
  price: number;
  post_fee: number;
  /** What the buyer earns by one piece. */
  income: number;
  is_upgrade: number;
  /** Its latest request, and how many there were. */
  afterSale?: AfterSale;
  applied: number;
}

export interface MallReview {
  delivery: number;
  attitude: number;
  goods: { goods_id: number; score: number; content: string; images: string[] }[];
}

export interface MallOrder {
  id: number;
  order_no: string;
  /** 0 ordinary, 1 and 2 merchant entry, 4 group-buy, 5 lucky group-buy, 6 booking. */
  type: number;
  /** 1 unpaid, 2 paid, 21 and 22 paid lucky orders, 3 cancelled, 4 refunding, 5 invalid, 6 shipped, 7 received, 8 finished. */
  status: number;
  shop_id: number;
  shop_name: string;
  lines: MallOrderLine[];
  /** To pay or paid, after all that lowers it. */
  payment: number;
  post_fee: number;
  shop_coupon: number;
  platform_coupon: number;
  /** Yuan of points. */
  deduction: number;
  /** "花呗支付": by instalments. */
  pay_type: string;
  remark: string;
  remark_images: string[];
  address?: { name: string; phone: string; info: string };
  /** 1: nothing is delivered. */
  shipping_type: number;
  created_at: number;
  /** An unpaid order is cancelled then. */
  pay_until: number;
  pay_time: number;
  express_time: number;
  receipt_time: number;
  cancel_time: number;
  settled: boolean;
  review?: MallReview;
  /** The group of a group-buy or a lucky order, as the detail sends it. */
  group_buy?: Record<string, unknown>;
  /** Of a lucky group-buy: its period, and how many have joined it. */
  draw?: { cycle: LuckyCycle; joined: number };
}

const yuan = (amount: number) => Math.round(amount * 100) / 100;

const firstId = 60000;
let lastId = firstId;

/** A new order, unpaid unless told otherwise. What is not given follows from its lines. */
export function newMallOrder(fields: Partial<MallOrder> & Pick<MallOrder, 'lines'>): MallOrder {
  lastId += 1;
  const created_at = fields.created_at ?? now();
  const post_fee = fields.post_fee ?? yuan(fields.lines.reduce((sum, line) => sum + line.post_fee, 0));
  const order: MallOrder = {
    id: lastId,
    order_no: `M${created_at}${lastId}`,
    type: 0,
    status: 1,
    shop_id: 1,
    shop_name: mallShopNames[(fields.shop_id ?? 1) - 1] ?? '',
    payment: 0,
    post_fee,
    shop_coupon: 0,
    platform_coupon: 0,
    deduction: 0,
    pay_type: '',
    remark: '',
    remark_images: [],
    shipping_type: 0,
    created_at,
    pay_until: created_at + 900,
    pay_time: 0,
    express_time: 0,
    receipt_time: 0,
    cancel_time: 0,
    settled: false,
    ...fields,
  };
  const price = fields.lines.reduce((sum, line) => sum + line.price * line.num, 0);
  order.payment = fields.payment ?? yuan(price + post_fee - order.shop_coupon - order.platform_coupon - order.deduction);
  return order;
}

/** What a payment changes. */
export function markPaid(order: MallOrder, pay_type: string) {
  Object.assign(order, { status: 2, pay_time: now(), pay_type });
}

const shippedAfter = 600;

/** A draw that has taken place sends the goods or the money back. */
function followDraw(order: MallOrder, { cycle, joined }: NonNullable<MallOrder['draw']>, balance: { user: number }) {
  const group = Object.assign(order.group_buy ?? {}, orderDraw(cycle, joined, now()));
  if (order.status === 2 && group.status === 3) order.status = 22;
  else if (order.status === 2 && (group.status === 2 || group.active_status === 5)) {
    order.status = 5;
    for (const line of order.lines) line.afterSale = newAfterSale(line, { status: 4, agree_at: cycle.announced_time });
    if (order.pay_type === '余额支付') balance.user = yuan(balance.user + order.payment);
  }
  const express_time = cycle.announced_time + shippedAfter;
  if (order.status === 22 && express_time < now()) Object.assign(order, { status: 6, express_time });
}

/** The user's orders, newest first. Unpaid ones whose time is over are cancelled by now. */
export function currentOrders({ mallOrders, balance }: { mallOrders: MallOrder[]; balance: { user: number } }) {
  for (const order of mallOrders) {
    if (order.draw) followDraw(order, order.draw, balance);
    if (order.status === 1 && order.pay_until <= now()) Object.assign(order, { status: 3, cancel_time: order.pay_until });
  }
  return mallOrders;
}

/** Pieces of a goods that the user has had; cancelled orders don't count. */
export const boughtNum = (user: { mallOrders: MallOrder[] } | undefined, goodsId: number) =>
  (user?.mallOrders ?? [])
    .filter(({ status }) => status !== 3 && status !== 5)
    .flatMap(({ lines }) => lines)
    .reduce((sum, line) => sum + (line.goods_id === goodsId ? line.num : 0), 0);

export function newAfterSale(line: MallOrderLine, fields: Partial<AfterSale> = {}): AfterSale {
  lastId += 1;
  const total = yuan(line.price * line.num + line.post_fee);
  return {
    refund_id: lastId,
    type: 1,
    status: 1,
    sub_status: 0,
    is_express: 0,
    express_name: '',
    express_code: '',
    create_at: now(),
    agree_at: 0,
    cancel_at: 0,
    content: '',
    reason: '',
    remark: '',
    images: [],
    price: fields.total ?? total,
    total,
    part_remark: '',
    is_group_fail: 0,
    ...fields,
  };
}

const day = 86400;
const address = { name: '李青禾', phone: '13800000000', info: '湖南省长沙市芙蓉区文艺路街道文艺路 88 号 3 栋 1204' };

function line(index: number, fields: Partial<MallOrderLine> = {}): MallOrderLine {
  const item = goods[index % goods.length] as (typeof goods)[number];
  const price = finalPrice(item);
  const income = yuan(price * 0.08);
  const { id: goods_id, title, image: logo } = item;
  return { goods_id, sku_id: 0, title, logo, spec: '', num: 1, price, post_fee: 0, income, is_upgrade: 0, applied: 0, ...fields };
}

const withRequest = (item: MallOrderLine, fields: Partial<AfterSale>, applied = 1): MallOrderLine => ({
  ...item,
  applied,
  afterSale: newAfterSale(item, { create_at: now() - 2 * day, agree_at: now() - day, ...fields }),
});

/** An order that went the usual way up to its state, `age` days ago. */
function past(status: number, age: number, lines: MallOrderLine[], fields: Partial<MallOrder> = {}) {
  const created_at = Math.round(now() - age * day);
  const paid = status !== 1 && status !== 3;
  const shop_id = mallShopNames.indexOf(goods.find(item => item.id === lines[0]?.goods_id)?.shop ?? '') + 1;
  return newMallOrder({
    status,
    lines,
    shop_id,
    created_at,
    address,
    pay_time: paid ? created_at + 60 : 0,
    pay_type: paid ? '余额支付' : '',
    express_time: status >= 6 && status <= 8 ? created_at + 20000 : 0,
    receipt_time: status === 7 || status === 8 ? created_at + 40000 : 0,
    cancel_time: status === 3 ? created_at + 900 : 0,
    ...fields,
  });
}

const entryLine = () =>
  line(0, { goods_id: 0, title: '自营商城入驻服务费（一年）', logo: picture.logo(3, 'store'), price: 999, income: 0 });

const review = (lines: MallOrderLine[]): MallReview => ({
  delivery: 5,
  attitude: 4,
  goods: lines.map(({ goods_id, logo }) => ({
    goods_id,
    score: 5,
    content: '包装很仔细，第二天就到了。东西和图片一样，家里人都喜欢，会再来买。',
    images: [logo, picture.goods('mug', 2), picture.goods('tea', 3)],
  })),
});

const group = (status: number, fields: object = {}) => ({
  status,
  need_num: 5,
  real_num: 2,
  user_images: [picture.avatar(3), picture.avatar(5)],
  auto_refund: 0,
  time: status === 1 ? 0 : now() - day,
  ...fields,
});

const lucky = (fields: object) => ({
  cycle_id: 203,
  cycle_num: 3,
  total_cycle: 9,
  need_num: 10,
  real_num: 6,
  active_status: 2,
  status: 1,
  fail_fully: 0,
  join_switch: 0,
  reward_amount: '1.88',
  is_after_sale: 0,
  time: 0,
  cancel_time: 0,
  ...fields,
});

/** One order for each state and kind, and a goods line in each step of an after-sale request. */
export function startMallOrders(): MallOrder[] {
  lastId = firstId; // the same ids after a reset
  const reviewed = [line(11, { spec: '白色 L', num: 2 })];
  return [
    // An hour to pay, so that there is one to pay for a while.
    past(1, 0, [line(0, { spec: '250g 罐装', num: 2 })], { pay_until: now() + 3600, remark: '麻烦发顺丰，谢谢' }),
    past(1, 0, [line(9, { spec: '曜石黑 46mm' })], { pay_until: now() + 3600, pay_type: '花呗支付' }),
    past(2, 0.4, [line(12, { spec: '青花 400ml', post_fee: 8 }), line(14, { spec: '暖白' })], {
      platform_coupon: 10,
      shop_coupon: 5,
      deduction: 3,
      remark: '送人的，请不要放价格单',
      remark_images: [picture.goods('mug', 1), picture.goods('mug', 2)],
    }),
    past(6, 2, [line(2, { spec: '500g 2瓶装', num: 2 })]),
    past(6, 4, [
      withRequest(line(31, { spec: '5斤装' }), { type: 2, sub_status: 1, content: '商品瑕疵' }),
      withRequest(line(20, { spec: '30包' }), {
        type: 2,
        sub_status: 1,
        is_express: 1,
        express_name: '顺丰速运',
        express_code: 'SF1029384756123',
        content: '质量问题',
      }),
    ]),
    past(6, 5, [
      withRequest(line(6), { status: 2, agree_at: 0, cancel_at: now() - day, content: '少件/漏发' }),
      withRequest(line(7), { status: 5, type: 2, reason: '商品已使用，影响二次销售', content: '七天无理由', remark: '锅盖上有一道划痕' }),
      withRequest(line(19), {
        status: 4,
        price: 50,
        total: 109,
        part_remark: '仅退还瑕疵部分',
        content: '商品瑕疵',
        images: [picture.goods('kettle')],
      }),
      line(24, { num: 3 }),
    ]),
    past(4, 1, [
      withRequest(line(15, { spec: '墨绿' }), {
        agree_at: 0,
        content: '买多了',
        images: [picture.goods('umbrella', 1), picture.goods('umbrella', 2)],
      }),
    ]),
    past(7, 7, [line(10, { spec: '5kg', num: 2 })]),
    past(7, 9, [line(3)], { settled: true }),
    past(8, 12, reviewed, { settled: true, review: review(reviewed) }),
    past(8, 14, [line(18, { spec: '波点 M' })]),
    past(3, 15, [line(13)]),
    past(2, 0.2, [line(21)], { type: 4, group_buy: group(1) }),
    past(5, 6, [withRequest(line(22), { status: 4, is_group_fail: 1 })], { type: 4, group_buy: group(2, { auto_refund: 1 }) }),
    past(2, 0.6, [line(1, { spec: '雾白' })], { type: 5, shop_name: '幸运拼团', group_buy: lucky({}) }),
    past(22, 3, [line(4, { spec: '42码', post_fee: 6 })], {
      type: 5,
      group_buy: lucky({ cycle_id: 503, active_status: 4, status: 3, real_num: 10, is_after_sale: 1, time: now() - 2 * day }),
    }),
    past(5, 8, [withRequest(line(8), { status: 4 })], {
      type: 5,
      group_buy: lucky({ cycle_id: 902, cycle_num: 2, active_status: 4, status: 2, real_num: 10, time: now() - 7 * day }),
    }),
    past(6, 21, [line(9, { spec: '曜石黑46mm' })], {
      type: 5,
      group_buy: lucky({ cycle_id: 1001, cycle_num: 1, active_status: 4, status: 3, real_num: 10, time: now() - 20 * day }),
    }),
    past(5, 22, [withRequest(line(11), { status: 4 })], {
      type: 5,
      group_buy: lucky({ cycle_id: 1201, cycle_num: 1, active_status: 5, cancel_time: now() - 21 * day }),
    }),
    past(5, 23, [withRequest(line(12), { status: 4 })], {
      type: 5,
      group_buy: lucky({ cycle_id: 1301, cycle_num: 1, active_status: 4, fail_fully: 1, real_num: 10, time: now() - 22 * day }),
    }),
    past(3, 10, [entryLine()], { type: 1, shop_id: 0, shop_name: '官方自营', address: undefined }),
    past(3, 20, [entryLine()], { type: 2, shop_id: 0, shop_name: '官方自营', address: undefined }),
    past(2, 11, [line(16, { spec: '6寸 草莓', price: 30 })], { type: 6, shipping_type: 1, address: undefined }),
  ].sort((a, b) => b.created_at - a.created_at);
}

/** Two pages and a bit, in the states that fans' orders show. */
export const startFansMallOrders = () =>
  Array.from({ length: 24 }, (_, index) =>
    past(
      [2, 6, 7, 8, 5, 4][index % 6] ?? 2,
      0.3 + index * 1.4,
      [line(index, { num: (index % 3) + 1, spec: index % 2 ? '' : '标准 默认' })],
      {
        type: index % 8 === 7 ? 4 : 0,
      },
    ),
  );
