/*
 * Lists the remark, the number and then the times that infoRows works out for an order. The titles
 * from infoRows serve as React keys, so no two rows of one order may share a title.
 */
import { OrderInfoRow } from '~/component/orders/orderRows';
import { Card } from '~/component/views/Card';
import { OtoOrderCategory } from '~/services/otoOrderCodes';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { infoRows } from './infoRows';

const { inStore, delivered, serviceGoods } = OtoOrderCategory;
/**
 * Other categories get no remark row at all, while these show a fallback text when the remark is
 * empty.
 */
const remarked: string[] = [inStore, delivered, serviceGoods];

/** An order's number and times. */
export const OrderInfoCard = ({ order }: { order: OtoOrder }) => (
  <Card title="订单信息">
    {remarked.includes(order.category) && (
      <OrderInfoRow title="订单备注" des={order.user_remark || '此订单没有备注'} lines={3} desColor={colors.title} />
    )}
    <OrderInfoRow title="订单编号" des={order.sn} copied="复制成功" desColor={colors.title} />
    {infoRows(order).map(([title, des]) => (
      <OrderInfoRow key={title} title={title} des={des} desColor={colors.title} />
    ))}
  </Card>
);
