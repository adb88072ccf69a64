import { type DetailRow, shown } from '~/component/orders/detailRow';
import { type LuckyOrderState, LuckyCycleStatus as Period } from '~/services/luckyApi';
import type { MallOrderDetail } from '~/services/mallOrderTypes';
import { datefmt } from '~/utils/format';
import type { OrderAction } from '../orders/orderActions';

/** Of the buyer in the draw. */
const lost = 2;
const won = 3;

/** How the draw stands, or why it failed; nothing when it can't be told. */
export function drawState({ fail_fully, active_status, status }: LuckyOrderState) {
  if (fail_fully === 1) return 'full';
  if (active_status === Period.running) return 'running';
  if (active_status === Period.revealing) return 'revealing';
  if (active_status === Period.invalid) return 'invalid';
  return status === lost ? 'lost' : status === won ? 'won' : undefined;
}

/** Why the money came back: 1 the winner has cancelled, 2 the period was invalid, 3 the draw was lost, 4 the group was full. */
export function refundType({ fail_fully, active_status, status }: Partial<LuckyOrderState>) {
  if (fail_fully === 1) return 4;
  if (active_status === Period.invalid) return 2;
  return status === won ? 1 : status === lost ? 3 : 2;
}

export function luckyActions({ status, is_settlement }: Pick<MallOrderDetail, 'status' | 'is_settlement'>): OrderAction[] {
  switch (status) {
    case 1:
      return ['修改地址', '取消订单', '付款'];
    case 3:
    case 5:
      return ['删除订单'];
    case 6:
      return ['查看物流', '确认收货'];
    case 8:
      return is_settlement === 1 ? [] : ['删除订单'];
    default:
      return [];
  }
}

const paidStates = [2, 21, 22, 6, 7, 8, 4, 5];

/** `des` is what the order's state is called. */
export function luckyTimeRows(order: MallOrderDetail, group?: LuckyOrderState, des?: string): DetailRow[] {
  const { status, pay_type, order_no, created_at, pay_time, express_time, receipt_time, cancel_time } = order;
  const time = (seconds?: number) => (seconds ? datefmt(seconds) : '');
  return shown([
    [pay_type, '支付方式', pay_type ?? ''],
    [true, '订单编号', order_no],
    [true, '创建时间', time(created_at)],
    [paidStates.includes(status), '付款时间', time(pay_time)],
    [group?.active_status === Period.revealed, '揭晓时间', time(group?.time)],
    [express_time, '发货时间', time(express_time)],
    [status === 7 || status === 8, '成交时间', time(receipt_time)],
    [status === 3 || des === '已取消', '取消时间', time(cancel_time)],
    [group?.active_status === Period.invalid, '失效时间', time(group?.cancel_time)],
  ]);
}
