/*
 * Works out what a merchant can do with an order from its status, category and way of delivery.
 * `buttonsOf` picks keys of the label table, in the order in which they are to stand, and
 * `ShopOrderAction` adds whether they are disabled. Both are plain functions of the order and keep
 * no state.
 */
import { isServiceOrder, OtoOrderCategory, OtoOrderStatus } from '~/services/otoOrderCodes';
import { refundStatusOf } from './orderTexts';
import type { ShopOrder } from './shopOrderTypes';

export const shopOrderButtons = {
  cannel: '取消订单',
  ksfw: '开始服务',
  jjjd: '拒绝接单',
  tkz: '退款中',
  tkcg: '退款成功',
  tksb: '退款失败',
  sjps: '商家配送',
  wlps: '物流配送',
  xgwl: '修改物流',
  ckwl: '查看物流',
  cksj: '商家配送信息',
  ckpj: '查看评价',
} as const;

export type ShopOrderButton = keyof typeof shopOrderButtons;

/** Those that tell of a refund do nothing. */
export const isRefundState = (button: ShopOrderButton) => button === 'tkz' || button === 'tkcg' || button === 'tksb';
export const isMainButton = (button: ShopOrderButton) => button === 'ksfw' || button === 'wlps';

const { invalid, unpaid, paid, underWay, received, completed } = OtoOrderStatus;
const { inStore, delivered, serviceGoods, homeService } = OtoOrderCategory;

/**
 * Keyed by what `refundStatusOf` returns. A missing status or one outside this table gives no
 * button.
 */
const refundStates: Record<string, ShopOrderButton> = { 0: 'tkz', 1: 'tkcg', 2: 'tksb' };

/**
 * Categories that are absent here get no buttons once paid. In-store orders are dealt with before
 * this table is read.
 */
const paidButtons: Record<string, ShopOrderButton[]> = {
  [delivered]: ['sjps', 'wlps'],
  [serviceGoods]: ['ksfw'],
  [homeService]: ['jjjd', 'ksfw'],
};

type Ruled = Pick<
  ShopOrder,
  'status' | 'category' | 'delivery_type' | 'delivery_status' | 'is_service' | 'orderGoods' | 'receiver_address'
>;

function buttonsOf(order: Ruled, place: 'list' | 'detail'): ShopOrderButton[] {
  const { status, category, is_service, receiver_address } = order;
  // The type is a string, and whatever isn't '1' counts as the merchant's own delivery.
  const isByExpress = order.delivery_type === '1';
  // The courier asks for the receiver's phone.
  const tracking: ShopOrderButton[] = isByExpress ? (receiver_address ? ['ckwl'] : []) : ['cksj'];
  switch (status) {
    case unpaid:
      return ['cannel'];
    case invalid:
    // Invalid and paid orders share this branch for the refund state of in-store ones. An invalid
    // order of another category gets nothing.
    case paid: {
      if (category !== inStore) return status === paid ? (paidButtons[category] ?? []) : [];
      // The detail has it beside the goods.
      const state = place === 'list' && is_service === '1' ? refundStates[refundStatusOf(order) ?? ''] : undefined;
      return state ? [state] : [];
    }
    case underWay:
      if (isServiceOrder(category)) return [];
      // By express with an address this gives xgwl and ckwl, without an address just xgwl; the
      // merchant's own delivery gives cksj.
      return isByExpress ? ['xgwl', ...tracking] : tracking;
    case received:
      return category === delivered ? tracking : [];
    case completed:
      if (category === inStore) return ['ckpj'];
      return category === delivered ? [...tracking, 'ckpj'] : [];
    default:
      return [];
  }
}

/** What a merchant can do with an order, from left to right. Before it may be shipped or served all is disabled. */
export const ShopOrderAction = (order: Ruled, place: 'list' | 'detail') => ({
  buttons: buttonsOf(order, place),
  isDisabled: order.status === paid && order.delivery_status === '0',
});
