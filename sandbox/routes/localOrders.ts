import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { finalPrice, goodsById } from '../data/goods';
import { shopById } from '../data/shops';
import type { Param } from '../protocol';
import { now } from '../time';
import type { LocalOrder } from '../user';
import { alipayOrder, cents, payByBalance, wechatOrder } from './wallet';

const member = (line: Param, name: string) => (typeof line === 'object' && !Array.isArray(line) ? String(line[name] ?? '') : '');

function requestedLines(call: Call) {
  const lines = call
    .list('goods_list')
    .map(line => ({ goods_id: Number(member(line, 'goods_id')), num: Number(member(line, 'num')) || 1, shop_id: member(line, 'shop_id') }));
  if (!lines.length) throw new Refusal(422, '请选择商品');
  return lines;
}

const amountOf = (lines: { goods_id: number; num: number }[]) =>
  cents(lines.reduce((sum, line) => sum + finalPrice(goodsById(line.goods_id)) * line.num, 0));

function confirm(call: UserCall) {
  const lines = requestedLines(call);
  const shopIds = [...new Set(lines.map(line => line.shop_id))];
  return {
    list: shopIds.map(id => {
      const ofShop = lines.filter(line => line.shop_id === id);
      const shop = shopById(id);
      return {
        shop_id: shop.id,
        shop_name: shop.name,
        express_amount: '0.00',
        credit_amount: '0.00',
        commission_amount: '0.00',
        total_amount: amountOf(ofShop).toFixed(2),
        goods_list: ofShop.map(line => {
          const item = goodsById(line.goods_id);
          return {
            id: item.id,
            sku_id: 0,
            title: item.title,
            image: item.image,
            sku_info: [],
            sales_price: finalPrice(item).toFixed(2),
            num: line.num,
            is_promotion: 0,
            credit: { credit: 0, use: 0 },
          };
        }),
      };
    }),
    total_amount: amountOf(lines).toFixed(2),
    use_credit: 0,
    credit_amount: '0.00',
    credit_number: 0,
  };
}

function create(call: UserCall) {
  const { localOrders } = call.user;
  const lines = requestedLines(call);
  const id = 8001 + localOrders.length;
  const order: LocalOrder = {
    id,
    sn: `O${now()}${id}`,
    status: '10',
    amount: amountOf(lines),
    category: call.text('category', '1'),
    source_type: call.text('source_type', '0'),
    created_at: now(),
    lines,
  };
  localOrders.unshift(order);
  // Hot goods are sold through a queue, which the app polls with this id.
  return order.source_type === '1' ? id : { order_sn: order.sn, order_id: id };
}

function orderOf(call: UserCall, field: string): LocalOrder {
  const wanted = call.text(field);
  const order = call.user.localOrders.find(item => item.sn === wanted || String(item.id) === wanted);
  if (!order) throw new Refusal(404, '订单不存在');
  return order;
}

function detail(call: UserCall, order: LocalOrder) {
  const shop = shopById(501);
  return {
    id: order.id,
    sn: order.sn,
    status: order.status,
    pay_status: order.status !== '10',
    category: order.category,
    source_type: order.source_type,
    shop_id: shop.id,
    shop: {
      name: shop.name,
      contact_mobile: '0731-88888888',
      show_address: shop.address,
      latitude: 28.19,
      longitude: 112.98,
      distance: shop.distance,
    },
    amount: order.amount.toFixed(2),
    express_amount: '0.00',
    coupon_amount: '0.00',
    credit_mode: '1',
    credit_amount: '0.00',
    commission_pre_amount: '0.00',
    user_remark: '',
    created_at: order.created_at,
    payable_time: order.created_at + 900,
    now: now(),
    has_evaluate: Boolean(order.rate),
    orderGoods: order.lines.map((line, index) => {
      const item = goodsById(line.goods_id);
      const amount = cents(finalPrice(item) * line.num).toFixed(2);
      return {
        id: index + 1,
        order_id: order.id,
        goods_id: item.id,
        goods_title: item.title,
        goods_image: item.image,
        goods_num: line.num,
        goods_amount: amount,
        pay_amount: amount,
        goods_type: order.category,
        source_type: order.source_type,
        is_service: '0',
      };
    }),
    receiver_address: call.user.addresses[0] ?? {},
  };
}

function pay(call: UserCall) {
  const order = orderOf(call, 'order_no');
  if (order.status !== '10') throw new Refusal(422, '订单已支付或已关闭');
  const method = call.text('pay_method');
  if (method === '3') payByBalance(call.user, order.amount, call.text('password'), '本地订单支付');
  order.status = '20';
  if (method === '1') return alipayOrder('本地订单', order.amount);
  return method === '2' ? wechatOrder() : true;
}

/** A renovation paid in three instalments, the first of which is paid. */
function project(id: number) {
  const day = 86400;
  return {
    id,
    order_no: `P${100000 + id}`,
    status: 1,
    pay_type: 2,
    price: '30000.00',
    period_data: [
      { price: '10000.00', payed_at: now() - 3 * day },
      { price: '12000.00', payed_at: 0 },
      { price: '8000.00', payed_at: 0 },
    ],
    payable_time: now() + day,
    bind_at: now() - 4 * day,
    finish_at: 0,
    cancel_at: 0,
    shop: { name: shopById(501).name, shop_id: 501 },
    is_pay: true,
    final_pay: false,
    current_price: '12000.00',
    final_num: 1,
    time: now(),
  };
}

export const localOrderRoutes: Routes = {
  signedIn: {
    'POST /o2o/order/confirm': confirm,
    'POST /o2o/order/create': create,
    'POST /o2o/pay/confirm': call => {
      const order = orderOf(call, 'order_no');
      return {
        pay_amount: order.amount.toFixed(2),
        remain_time: Math.max(0, order.created_at + 900 - now()),
        balance_amount: call.user.balance.user.toFixed(2),
        order_id: order.id,
        set_pay_password: call.user.payPassword ? 1 : 0,
      };
    },
    'POST /o2o/pay/submit': pay,
    'GET /o2o/order/detail': call => detail(call, orderOf(call, 'order_id')),
    'POST /o2o/order/evaluate': call => {
      const order = orderOf(call, 'order_id');
      order.rate = call.params;
      order.status = '50';
      return null;
    },
    'GET /o2o/order/get-rate': call => ({ shop_rate: orderOf(call, 'order_id').rate ?? null, goods_rate: [] }),
    'GET /o2o/order/delete-rate': call => {
      orderOf(call, 'order_id').rate = undefined;
      return null;
    },
    'GET /o2o/order/popular-order': call => {
      const order = orderOf(call, 'id');
      // The queue takes two seconds.
      if (order.status === '0') return { status: 2, handle_message: '已取消排队' };
      return now() - order.created_at < 2
        ? { status: 0, handle_message: '' }
        : { status: 1, handle_message: JSON.stringify({ order_sn: order.sn }) };
    },
    'GET /o2o/order/cancel-popular-order': call => {
      orderOf(call, 'id').status = '0';
      return null;
    },
    'GET /o2o/project/detail': call => project(call.number('order_id', 1)),
  },
};
