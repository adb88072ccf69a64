/** Orders of local life. Each user's lie in `user.localOrders`, newest first, whichever way they were placed. */
import { picture } from '../pictures/address';
import { now } from '../time';
import { finalPrice } from './goods';
import { localGoodsById } from './localGoods';
import { serviceShop } from './shops';

/** A request for a refund. One for several lines stands on each of them, under one id. */
export interface LocalRefund {
  id: number;
  /** 0 requested, 1 refunded, 2 rejected, 3 agreed and waiting for the goods. */
  status: number;
  /** 1 refund only, 2 with return of the goods. */
  type: number;
  goods_num: number;
  amount: number;
  /** Code of the reason, 1 to 20. */
  reason: number;
  description: string;
  image_list: string[];
  created_at: number;
  /** Of the merchant's decision; 0 before. */
  audit_time: number;
  /** 2: a deadline has decided. */
  audit_type?: number;
  /** 1: refused when the goods had come back. */
  refuse_type?: number;
  refund_time?: number;
  refuse_reason: string;
  /** Of the return's parcel; 0 and empty before there is one. */
  express_id: number;
  express_no: string;
}

/** A goods line as it was when it was ordered. */
export interface LocalOrderLine {
  goods_id: number;
  sku_id: number;
  title: string;
  image: string;
  spec: string;
  num: number;
  /** Of one piece. */
  price: number;
  /** Points spent on it. */
  credit_num: number;
  is_promotion: number;
  /** Vouchers that the shop has written off. */
  used?: number;
  refund?: LocalRefund;
  /** When a service was booked for. */
  use_start_time?: number;
}

export interface LocalReview {
  score: number;
  content: string;
  images: string[];
  is_anonymised: number;
  /** The merchant's answer. */
  reply?: { content: string; time: number };
}

export interface OrderAddress {
  name: string;
  phone: string;
  info: string;
  gender?: number;
  province_id?: number;
  city_id?: number;
  district_id?: number;
  detail_address?: string;
}

export interface LocalOrder {
  id: number;
  sn: string;
  /** Shared by the orders of several shops that were placed together. */
  order_sn: string;
  /** 0 invalid, 10 unpaid, 11 paid and not released, 20 paid, 30 under way, 40 received, 50 reviewed. */
  status: string;
  /** 1 in the shop, 2 delivered, 3 entry fee, 4 bill, 6 service goods, 8 home service. */
  category: string;
  /** 0 regular, 1 hot, 2 lucky group-buy. */
  source_type: string;
  shop_id: number;
  lines: LocalOrderLine[];
  /** To pay or paid, after all that lowers it. */
  amount: number;
  express_amount: number;
  coupon_amount: number;
  /** Yuan of points. */
  credit_amount: number;
  /** "1" they lowered the price, "2" they come back. */
  credit_mode: string;
  /** What the buyer earns by it. */
  commission: number;
  remark: string;
  address?: OrderAddress;
  /** It was changed, which can be done once. */
  address_changed: boolean;
  worker_id: number;
  created_at: number;
  /** Unpaid, it lapses then. */
  payable_time: number;
  payment_at: number;
  /** Shipped, or the service has begun. */
  express_time: number;
  confirm_time: number;
  cancel_time: number;
  invalid_at: number;
  invalid_type: string;
  refuse_reason: string;
  /** Paid too recently to be shipped or served. */
  is_held?: boolean;
  /** Where it isn't the usual one: until when hot and lucky goods must be shipped. */
  delivery_expire_time?: number;
  evaluate_time?: number;
  /** "1" by courier, "2" by the merchant. */
  delivery_type: string;
  express_id: number;
  express_no: string;
  /** The buyer's income is paid out. */
  settled: boolean;
  /** Laid over how the order's lucky group-buy stands. */
  lucky?: Record<string, unknown>;
  luckyUser?: Record<string, unknown>;
  shopReview?: LocalReview;
  /** By goods. */
  goodsReviews: Record<number, LocalReview>;
}

const firstId = 8000;
let lastId = firstId;

/** A new order, unpaid unless told otherwise. */
export function newLocalOrder(fields: Partial<LocalOrder> & Pick<LocalOrder, 'lines' | 'amount'>): LocalOrder {
  lastId += 1;
  const created_at = fields.created_at ?? now();
  const sn = `O${created_at}${lastId}`;
  return {
    id: lastId,
    sn,
    order_sn: sn,
    status: '10',
    category: '1',
    source_type: '0',
    shop_id: 501,
    express_amount: 0,
    coupon_amount: 0,
    credit_amount: 0,
    credit_mode: '1',
    commission: 0,
    remark: '',
    address_changed: false,
    worker_id: 0,
    created_at,
    payable_time: created_at + 900,
    payment_at: 0,
    express_time: 0,
    confirm_time: 0,
    cancel_time: 0,
    invalid_at: 0,
    invalid_type: '',
    refuse_reason: '',
    delivery_type: '1',
    express_id: 0,
    express_no: '',
    settled: false,
    goodsReviews: {},
    ...fields,
  };
}

/** The user's orders, newest first. Unpaid ones whose time is over have lapsed by now. */
export function currentLocalOrders({ localOrders }: { localOrders: LocalOrder[] }) {
  for (const order of localOrders) if (order.status === '10' && order.payable_time <= now()) order.status = '0';
  return localOrders;
}

interface Buyers {
  users: Map<string, { localOrders: LocalOrder[] }>;
}

/** The number of a line's voucher. */
export const voucherCode = ({ id }: LocalOrder, index: number) => String(600200000000 + id * 100 + index);

/** Whether a line still has vouchers that the shop can take. */
export const unusedVouchers = ({ num, used = 0, refund }: LocalOrderLine) => (refund?.status === 1 ? 0 : num - used);

/** The same records as their buyers have them, newest first. */
export const ordersOfShop = ({ users }: Buyers, shop_id: number) =>
  [...users.values()]
    .flatMap(currentLocalOrders)
    .filter(order => order.shop_id === shop_id)
    .sort((a, b) => b.created_at - a.created_at);

/** What was paid for pieces of a line: a discount of the order lowers all of its lines alike. */
export function paidFor({ lines, amount, express_amount }: LocalOrder, { price, num }: LocalOrderLine, pieces = num) {
  const full = lines.reduce((sum, line) => sum + line.price * line.num, 0);
  return full && Math.round(((amount - express_amount) * price * pieces * 100) / full) / 100;
}

/** After a refund nothing may be left of an order; one that was used in part is then done. */
export function closeRefunded(order: LocalOrder) {
  if (order.lines.some(line => unusedVouchers(line) > 0)) return;
  const isUsed = order.lines.some(({ used = 0 }) => used > 0);
  if (!isUsed) Object.assign(order, { status: '0', invalid_type: '8', invalid_at: now() });
  else if (Number(order.status) < 40) changeLocalOrder(order, { status: '40' });
}

/** Lays fields over an order, and over the refunds of its lines; the times that belong to a new state follow. */
export function changeLocalOrder(order: LocalOrder, { refund, ...fields }: Partial<LocalOrder> & { refund?: Partial<LocalRefund> }) {
  Object.assign(order, fields);
  const reached = (status: string) => Number(order.status) >= Number(status);
  if (reached('20')) order.payment_at ||= now();
  if (reached('30')) order.express_time ||= now();
  if (reached('40')) order.confirm_time ||= now();
  if (reached('30') && order.category === '2' && order.delivery_type === '1' && !order.express_no)
    Object.assign(order, { express_id: 101, express_no: `SF${1000000000000 + order.id}` });
  for (const line of order.lines) {
    if (refund && line.refund) Object.assign(line.refund, { audit_time: now(), ...refund });
  }
  if (refund?.status === 1) closeRefunded(order);
}

/** What a payment changes. Lucky group-buys wait for their draw, and a bill needs nothing more. */
export function markLocalPaid(order: LocalOrder) {
  const status = order.source_type === '2' ? '11' : order.category === '4' ? '40' : '20';
  Object.assign(order, { status, payment_at: now() });
}

export function newLocalRefund(line: LocalOrderLine, fields: Partial<LocalRefund> = {}): LocalRefund {
  lastId += 1;
  return {
    id: lastId,
    status: 0,
    type: 1,
    goods_num: line.num,
    amount: line.price * line.num,
    reason: 1,
    description: '',
    image_list: [],
    created_at: now(),
    audit_time: 0,
    refuse_reason: '',
    express_id: 0,
    express_no: '',
    ...fields,
  };
}

const day = 86400;
const home: OrderAddress = {
  name: '李青禾',
  phone: '13800000000',
  info: '湖南省长沙市芙蓉区文艺路街道文艺路 88 号 3 栋 1204',
  gender: 2,
  province_id: 430000,
  city_id: 430100,
  district_id: 430102,
  detail_address: '文艺路 88 号 3 栋 1204',
};

export function line(goods_id: number, fields: Partial<LocalOrderLine> = {}): LocalOrderLine {
  const goods = localGoodsById(goods_id);
  if (!goods) throw new Error(`no goods ${goods_id}`);
  const { item, skus } = goods;
  const sku = skus[0];
  return {
    goods_id,
    sku_id: sku?.id ?? 0,
    title: item.title,
    image: item.image,
    spec: sku?.attr.join('、') ?? '',
    num: 1,
    price: sku?.price ?? finalPrice(item),
    credit_num: 0,
    is_promotion: 0,
    ...fields,
  };
}

export const withRefund = (item: LocalOrderLine, fields: Partial<LocalRefund> = {}): LocalOrderLine => ({
  ...item,
  refund: newLocalRefund(item, { created_at: now() - 2 * day, audit_time: fields.status ? now() - day : 0, ...fields }),
});

/** An order that went the usual way up to its state, `age` days ago. */
export function past(category: number, status: string, age: number, lines: LocalOrderLine[], fields: Partial<LocalOrder> = {}) {
  const created_at = Math.round(now() - age * day);
  const isPaid = Number(status) > 10;
  const { express_amount = 0, coupon_amount = 0, credit_amount = 0 } = fields;
  const amount = lines.reduce((sum, { price, num }) => sum + price * num, express_amount - coupon_amount - credit_amount);
  const order = newLocalOrder({
    category: String(category),
    lines,
    amount,
    created_at,
    shop_id: localGoodsById(lines[0]?.goods_id ?? 0)?.shop_id ?? 501,
    // Time enough to look at an unpaid one.
    payable_time: created_at + (status === '10' ? 3000 : 900),
    payment_at: isPaid ? created_at + 60 : 0,
    address: [2, 6, 8].includes(category) ? home : undefined,
    commission: Math.round(amount * 4) / 100,
    settled: age > 8,
    ...fields,
  });
  changeLocalOrder(order, {
    express_time: Number(status) >= 30 ? created_at + 20000 : 0,
    confirm_time: Number(status) >= 40 ? created_at + 40000 : 0,
    status,
  });
  return order;
}

/** What is no goods of a shop: the entry fee, a bill, a service at home. */
export const fee = (title: string, price: number, image: string, fields: Partial<LocalOrderLine> = {}): LocalOrderLine => ({
  goods_id: 0,
  sku_id: 0,
  title,
  image,
  spec: '',
  num: 1,
  price,
  credit_num: 0,
  is_promotion: 0,
  ...fields,
});

export const cleaning = (fields: Partial<LocalOrderLine> = {}) =>
  fee('日常保洁', 156, picture.goods('towel', 1), {
    goods_id: 71,
    spec: '小时',
    num: 2,
    price: 78,
    use_start_time: now() + day,
    ...fields,
  });

export const review = (content: string, images: string[] = []): LocalReview => ({ score: 5, content, images, is_anonymised: 0 });

export const group = (process_status: number, pay_num: number, time: 'announced_time' | 'cancel_time' = 'announced_time') => ({
  process_status,
  group_num_total: 10,
  pay_num,
  announced_time: 0,
  cancel_time: 0,
  ...(process_status > 3 && { [time]: now() - day }),
});

/** Sample orders whose ids follow this one, whenever they are made. */
export function withIdsFrom<T>(id: number, make: () => T): T {
  const before = lastId;
  lastId = id;
  const made = make();
  lastId = before;
  return made;
}

/** Each kind of order and each state, a refund in every step, and what makes orders special. */
export function startLocalOrders(): LocalOrder[] {
  lastId = firstId; // the same ids after a reset
  const lucky = { source_type: '2' };
  const hot = { source_type: '1' };
  const reviewed = [line(2012, { used: 1 })];
  return [
    past(1, '10', 0.001, [line(2001)], { remark: '周末去，麻烦留靠窗的位置' }),
    past(2, '10', 0.002, [line(2006, { num: 2 })], { express_amount: 3 }),
    // Two vouchers in one order.
    past(1, '20', 0.2, [line(2003, { num: 3, used: 1 }), line(2013, { credit_num: 500 })], { credit_amount: 5, coupon_amount: 10 }),
    past(1, '20', 0.3, [line(2009, { num: 2 })]),
    past(2, '20', 0.4, [line(2007, { num: 2 }), line(2007, { sku_id: 20072, spec: '多肉葡萄、大杯', price: 28 })], {
      express_amount: 5.5,
      remark: '少冰',
    }),
    past(2, '30', 1.2, [line(2008)]),
    past(2, '30', 1.4, [line(2301, { num: 2 }), line(2309, { is_promotion: 1 })], { delivery_type: '2' }),
    past(2, '30', 3, [withRefund(line(2303), { status: 3, type: 2, reason: 10, description: '送到时洒了一半' }), line(2302)]),
    past(2, '40', 5, [line(2308, { num: 2 }), withRefund(line(2310), { status: 2, refuse_reason: '商品已食用，不支持退款' })]),
    past(2, '40', 9, [line(2007)], { delivery_type: '2' }),
    past(1, '50', 12, reviewed, {
      shopReview: review('环境干净，服务热情，下次带朋友一起来。', [picture.goods('nuts', 2), picture.goods('rice', 3)]),
      goodsReviews: { 2012: review('代金券全场都能用，很划算。', [picture.goods('milk', 1)]) },
    }),
    // Reviewed, and the income is not settled yet.
    past(2, '50', 6, [line(2304, { num: 3 })], { shopReview: review('送得很快，还是热的。') }),
    past(1, '20', 2, [withRefund(line(2011)), line(2014)]),
    past(1, '0', 7, [withRefund(line(2012), { status: 1 })], { invalid_type: '8', payment_at: Math.round(now() - 7 * day) }),
    past(2, '0', 8, [line(2305)], { cancel_time: Math.round(now() - 8 * day + 300), refuse_reason: '不想买了' }),
    past(4, '40', 4, [fee('优惠买单', 186, picture.shop(1))], { amount: 176.7, credit_amount: 9.3, credit_mode: '2' }),
    past(3, '0', 15, [fee('本地生活入驻服务费（一年）', 599, picture.logo(3, 'store'))], {
      shop_id: 0,
      commission: 0,
      cancel_time: Math.round(now() - 14.9 * day),
    }),
    past(6, '20', 0.6, [line(2005)], { worker_id: 902 }),
    past(6, '30', 1.1, [line(2005, { num: 2 })], { worker_id: 903 }),
    past(8, '20', 0.7, [cleaning()], { shop_id: serviceShop }),
    past(8, '50', 10, [cleaning({ use_start_time: now() - 9 * day })], { shop_id: serviceShop, shopReview: review('阿姨做事很细心。') }),
    past(1, '20', 0.5, [line(2103)], hot),
    past(2, '30', 2.2, [line(2106)], hot),
    past(1, '11', 0.1, [line(2213)], { ...lucky, lucky: group(2, 4) }),
    past(2, '0', 11, [withRefund(line(2218), { status: 1 })], {
      ...lucky,
      payment_at: Math.round(now() - 11 * day),
      invalid_type: '7',
      lucky: group(4, 10),
      luckyUser: { is_win: '0', return_amount_type: '2' },
    }),
  ].sort((a, b) => b.created_at - a.created_at);
}

/** A goods line that a fan has ordered, in each state. */
export const fansLocalOrders = Array.from({ length: 12 }, (_, index) => {
  const item = line(2001 + index, { num: (index % 3) + 1 });
  return {
    id: 7001 + index,
    status: [1, 1, 3, 2, 0][index % 5] ?? 1,
    sn: `O17000000${100 + index}`,
    age: Math.round((index + 0.3) * 1.3 * day),
    line: item,
    income: index % 6 === 5 ? 0 : Math.round(item.price * item.num * 4) / 100,
    refund_status: index % 5 === 4 ? '1' : '0',
  };
});
