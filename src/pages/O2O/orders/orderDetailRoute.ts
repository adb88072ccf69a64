import type { RouteName } from '~/core/routeTypes';

type Code = number | string;

/** A screen of the stack with what it needs to know besides the order. */
export interface OrderDetailRoute {
  name: RouteName;
  /** Hot goods: 1 delivered, 2 used in the shop. */
  params?: { jumpType: 1 | 2 };
}

const hotOrder = (jumpType: 1 | 2): OrderDetailRoute => ({ name: 'HotOrder', params: { jumpType } });

/** By `source_type`: regular, hot, lucky group-buy. */
const goodsOrders: Record<Code, OrderDetailRoute[]> = {
  1: [{ name: 'Writedetails' }, hotOrder(2), { name: 'LuckyWritedetails' }],
  2: [{ name: 'Logdetails' }, hotOrder(1), { name: 'LuckyLogdetails' }],
};

const otherOrders: Record<Code, OrderDetailRoute> = {
  3: { name: 'EnterOtoOrder' },
  4: { name: 'BusinessOrder' },
  6: { name: 'ServiceDetailsOrder' },
  7: { name: 'ShareDetailOrder' },
  8: { name: 'ServiceOrder' },
};

/** The screen that shows a local-life order of this kind; some kinds have none. */
export function orderDetailRoute(category: Code, source_type: Code = 0): OrderDetailRoute | undefined {
  const ofGoods = goodsOrders[category];
  return ofGoods ? (ofGoods[Number(source_type)] ?? ofGoods[0]) : otherOrders[category];
}
