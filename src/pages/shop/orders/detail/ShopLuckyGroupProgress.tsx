import { JoiningPanel, ResultPanel } from '~/component/orders/DrawPanel';
import { storedPicture } from '~/pages/O2O/storedPictures';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import type { ShopOrder } from '../shopOrderTypes';

/** Of a lucky group-buy. */
const stages = { joining: '2', drawing: '3' };

/** How the group of a paid order fills, until its draw is over. */
export function ShopLuckyGroupProgress({ order }: { order: ShopOrder }) {
  const { activityLucky, status, orderGoods } = order;
  const [line] = orderGoods;
  if (!activityLucky || !line || status !== OtoOrderStatus.held) return null;
  const { process_status, group_num_total, pay_num } = activityLucky;
  if (process_status === stages.drawing) return <ResultPanel picture={storedPicture('lucky_loading')} />;
  return process_status === stages.joining && <JoiningPanel goods={line.goods_image} needed={group_num_total} joined={pay_num} />;
}
