import { Card } from '~/component/views/Card';
import { FoldedOrderInfo } from '../FoldedOrderInfo';
import type { ShopOrder } from '../shopOrderTypes';
import { infoRows } from './infoRows';

/** An order's number and times, most of them on request. */
export const ShopOrderInfoBlock = ({ order }: { order: ShopOrder }) => (
  <Card title="订单信息">
    <FoldedOrderInfo sn={order.sn} {...infoRows(order)} />
  </Card>
);
