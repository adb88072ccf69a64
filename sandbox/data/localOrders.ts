/** Orders of local life. Each user's lie in `user.localOrders`, newest first, whichever way they were placed. */
import { now } from '../time';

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
  /** What the buyer earns by it. */
  commission: number;
  remark: string;
  address?: { name: string; phone: string; info: string };
  worker_id: number;
  created_at: number;
  payment_at: number;
  rate?: Record<string, unknown>;
}

let lastId = 8000;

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
    commission: 0,
    remark: '',
    worker_id: 0,
    created_at,
    payment_at: 0,
    ...fields,
  };
}

/** What a payment changes. Lucky group-buys wait for their draw, and a bill needs nothing more. */
export function markLocalPaid(order: LocalOrder) {
  const status = order.source_type === '2' ? '11' : order.category === '4' ? '40' : '20';
  Object.assign(order, { status, payment_at: now() });
}
