/*
 * Names the state an order is in, with the time it got there where one is known. stateOf turns
 * status and category into a title and a time, and the card draws nothing when there is no title.
 */
import { DetailCard } from '~/component/orders/DetailCard';
import { OtoOrderCategory, OtoOrderStatus } from '~/services/otoOrderCodes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import type { ShopOrder } from '../shopOrderTypes';

const { invalid, paid, underWay, received, completed } = OtoOrderStatus;

function stateOf({ status, category, express_time, evaluate_time, payment_at, invalid_at }: ShopOrder): [title?: string, time?: number] {
  if (status === paid && category === OtoOrderCategory.serviceGoods) return ['等待商家开始服务'];
  if (status === underWay && category === OtoOrderCategory.delivered) return ['商家已发货', express_time];
  // An order that was never rated has an evaluate_time of 0, so the time of payment stands in.
  if (status === completed) return ['已完成', evaluate_time || payment_at];
  if (status === received) return ['等待买家评价'];
  return status === invalid ? ['已失效', invalid_at] : [];
}

/** How the order stands, where no deadline says so. */
export function ShopOrderStatusCard({ order }: { order: ShopOrder }) {
  // States without a time, such as 等待买家评价, get 0 here, which leaves the line with the date out.
  const [title, time = 0] = stateOf(order);
  if (!title) return null;
  return <DetailCard title={title}>{time > 0 && <Text style={timeStyle}>{datefmt(time)}</Text>}</DetailCard>;
}

const timeStyle = { marginTop: 8, fontSize: 13, color: colors.content };
