import type { RouteEntry } from '~/core/routeTypes';
import type { ExpressCompany } from '~/services/o2oRefundService';
import type { ShopOrderReceiver } from './shopOrderTypes';

type OrderId = { orderId: number | string };

/** Of the screens on which a merchant handles orders. */
export interface ShopOrderRouteParams {
  /** `tab`: the place of the list that shows first. */
  OrderListPage: { tab?: number } | undefined;
  ShopOrderListPage: { tab?: number } | undefined;
  ShopServiceListPage: { tab?: number } | undefined;
  ShopAllOrderListPage: undefined;
  ShopSearchOrderPage: undefined;
  ShopOrderDetailPage: OrderId;
  ShopServiceDetailPage: OrderId;
  ShopSaleListPage: undefined;
  ShopSaleDetailPage: { id: number | string };
  ShopChooseLogisticsPage: { selectCoupon?: (company: ExpressCompany) => void } | undefined;
  /** 1 under way, 2 arrived. */
  BusinessLogisticsPage: { type: 1 | 2 };
  /** `express_no` as `waybillQuery` writes it. */
  BuyerLogisticsPage: { express_id: number | string; express_no: string };
  /** With `logisticsCallBack` the code goes back to the form that asks for it. */
  ShopQRCodePage: { orderId?: number | string; logisticsCallBack?: (code: string) => void };
  /** `type` 2 changes the express of an order that is under way. */
  ShopOrderLogisticsPage: OrderId & { type?: number; express_no?: string };
  ShopChangeAddress: OrderId & { receiver_address: ShopOrderReceiver };
  /** `isHot`: only the shop was reviewed, under this title. */
  ShopEvaluateDetailPage: OrderId & { isHot?: boolean; title?: string };
}

const orderTabs = () => import('./list/OrderListPage');

export const ShopOrderRouteMap = {
  OrderListPage: { load: orderTabs },
  ShopOrderListPage: { load: orderTabs },
  ShopServiceListPage: { load: async () => ({ default: (await orderTabs()).ShopServiceListPage }) },
  ShopAllOrderListPage: { load: () => import('./list/ShopAllOrderListPage') },
  ShopSearchOrderPage: { load: () => import('./list/ShopSearchOrderPage') },
  ShopChooseLogisticsPage: { load: () => import('~/pages/O2O/afterSale/SystemExpress') },
  BusinessLogisticsPage: { load: () => import('~/pages/O2O/orders/detail/BusinessLogistcs') },
  ShopQRCodePage: { load: () => import('./shipping/ShopQRCodePage') },
  ShopOrderLogisticsPage: { load: () => import('./shipping/ShopOrderLogisticsPage') },
  BuyerLogisticsPage: { load: () => import('./shipping/BuyerLogisticsPage') },
  ShopSaleDetailPage: { load: () => import('./afterSale/ShopSaleDetailPage') },
  ShopSaleListPage: { load: () => import('./afterSale/ShopSaleListPage') },
  ShopOrderDetailPage: { load: () => import('./detail/ShopOrderDetailPage') },
  ShopServiceDetailPage: { load: () => import('./detail/ShopServiceDetailPage') },
  ShopChangeAddress: { load: () => import('./shipping/ShopChangeAddress') },
  ShopEvaluateDetailPage: { load: () => import('./reviews/ShopEvaluateDetailPage') },
} satisfies Partial<Record<keyof ShopOrderRouteParams, RouteEntry>>;
