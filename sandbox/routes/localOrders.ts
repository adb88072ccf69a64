import { Refusal, type Routes, type UserCall } from '../call';
import type { LocalOrder } from '../data/localOrders';
import { dueOf } from '../data/projects';
import { shopById } from '../data/shops';
import { now } from '../time';
import { cents } from './wallet';

function orderOf(call: UserCall, field: string): LocalOrder {
  const wanted = call.text(field);
  const order = call.user.localOrders.find(item => item.sn === wanted || String(item.id) === wanted);
  if (!order) throw new Refusal(404, '订单不存在');
  return order;
}

function detail(order: LocalOrder) {
  const shop = shopById(order.shop_id);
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
    express_amount: order.express_amount.toFixed(2),
    coupon_amount: order.coupon_amount.toFixed(2),
    credit_mode: '1',
    credit_amount: order.credit_amount.toFixed(2),
    commission_pre_amount: order.commission.toFixed(2),
    user_remark: order.remark,
    created_at: order.created_at,
    payable_time: order.created_at + 900,
    now: now(),
    has_evaluate: Boolean(order.rate),
    orderGoods: order.lines.map((line, index) => {
      const amount = cents(line.price * line.num).toFixed(2);
      return {
        id: index + 1,
        order_id: order.id,
        goods_id: line.goods_id,
        goods_sku_id: line.sku_id,
        goods_title: line.title,
        goods_image: line.image,
        goods_sku_spec: line.spec,
        goods_num: line.num,
        goods_amount: amount,
        pay_amount: amount,
        goods_type: order.category,
        source_type: order.source_type,
        is_promotion: line.is_promotion,
        credit_num: line.credit_num,
        is_service: '0',
      };
    }),
    receiver_address: order.address ? { ...order.address, show_address: order.address.info } : {},
  };
}

/** The latest project when none is named. */
function project(call: UserCall) {
  const { projects } = call.user;
  const found = projects.find(({ id }) => id === call.number('order_id')) ?? projects[0];
  if (!found) throw new Refusal(404, '订单不存在');
  const { shop_id, created_at, period_data, price, ...rest } = found;
  const due = dueOf(found);
  const paid = period_data.filter(({ payed_at }) => payed_at).length;
  return {
    ...rest,
    price: price.toFixed(2),
    period_data: period_data.map(period => ({ ...period, price: period.price.toFixed(2) })),
    payable_time: now() + 86400,
    bind_at: created_at,
    finish_at: due ? 0 : now(),
    cancel_at: 0,
    shop: { name: shopById(shop_id).name, shop_id },
    is_pay: paid > 0,
    final_pay: false,
    current_price: (due?.price ?? 0).toFixed(2),
    final_num: paid,
    time: now(),
  };
}

export const localOrderRoutes: Routes = {
  signedIn: {
    'GET /o2o/order/detail': call => detail(orderOf(call, 'order_id')),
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
    'GET /o2o/project/detail': project,
  },
};
