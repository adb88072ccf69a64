import { colors } from '~/theme/colors';
import { typed } from '~/utils/replies';
import type { ProjectInstalment, ProjectOrder } from './projectOrderApi';

const open = 1;
const done = 2;
const lapsed = 3;
const inInstalments = 2;

export const payTypes = ['一次性付款', '分期付款'] as const;
export const payTypeText = (pay_type: number) => payTypes[pay_type === 1 ? 0 : 1];

/** As the shop reads it: whatever isn't open or done has lapsed. */
export const shopStatusText = (status: number) => (status === open ? '待付款' : status === done ? '已完成' : '已失效');

/** By its place among so many. */
export const instalmentLabel = (index: number, count: number) => (index === 0 ? '首期款' : index === count - 1 ? '尾款' : '中期款');

const isPaid = (instalment?: ProjectInstalment) => (instalment?.payed_at ?? 0) > 0;

/** The place of the first unpaid instalment; -1 when all are paid. */
const currentInstalment = ({ period_data }: Pick<ProjectOrder, 'period_data'>) => period_data.findIndex(entry => !isPaid(entry));

/** How far the payment of an open plan has come. */
export function progressText(order: Pick<ProjectOrder, 'status' | 'pay_type' | 'period_data'>) {
  const current = currentInstalment(order);
  if (order.status !== open || order.pay_type !== inInstalments || current < 0) return undefined;
  return instalmentLabel(current, order.period_data.length);
}

export type ShopAction = '取消订单' | '提前结束' | '修改尾款' | '确认竣工' | '查看项目';

type ShopOrder = Pick<ProjectOrder, 'status' | 'pay_type' | 'period_data' | 'confirm_at' | 'has_confirm_complete'>;

/** What the shop can do with an order, in the list's order. */
export function shopActions({ status, pay_type, period_data, confirm_at, has_confirm_complete }: ShopOrder): ShopAction[] {
  const isOpenPlan = pay_type === inInstalments && status === open;
  const hasPayment = period_data.some(isPaid);
  const isLastDue = isPaid(period_data.at(-2)) && !isPaid(period_data.at(-1));
  const rows: [isOffered: boolean, action: ShopAction][] = [
    [pay_type === inInstalments ? isOpenPlan && !hasPayment : status !== done && status !== lapsed, '取消订单'],
    [isOpenPlan && hasPayment, '提前结束'],
    [isOpenPlan && isLastDue && confirm_at === 0, '修改尾款'],
    [status === done && !has_confirm_complete, '确认竣工'],
    [true, '查看项目'],
  ];
  return rows.filter(([isOffered]) => isOffered).map(([, action]) => action);
}

const barOrder: readonly ShopAction[] = ['取消订单', '修改尾款', '提前结束', '确认竣工', '查看项目'];

/** The same in the order of the detail's bar. */
export function shopBarActions(order: ShopOrder) {
  const offered = shopActions(order);
  return barOrder.filter(action => offered.includes(action));
}

/** The shop sees how long the first payment can still be made. */
export const awaitsFirstPayment = ({ status, pay_type, period_data }: Pick<ProjectOrder, 'status' | 'pay_type' | 'period_data'>) =>
  status === open && (pay_type !== inInstalments || !isPaid(period_data[0]));

export type CustomerAction = '删除订单' | '取消订单' | '付款' | '查看项目';

export function customerActions({ status, is_pay, final_pay }: Pick<ProjectOrder, 'status' | 'is_pay' | 'final_pay'>): CustomerAction[] {
  const rows: [isOffered: boolean, action: CustomerAction][] = [
    [status >= done, '删除订单'],
    [status === open && !is_pay, '取消订单'],
    [status === open && !final_pay, '付款'],
    [true, '查看项目'],
  ];
  return rows.filter(([isOffered]) => isOffered).map(([, action]) => action);
}

export const amountDue = ({ pay_type, price, current_price }: Pick<ProjectOrder, 'pay_type' | 'price' | 'current_price'>) =>
  pay_type === 1 ? price : current_price;

/** How many instalments the server holds for paid, by its record as it comes. */
export function paidInstalments(answer: Record<string, unknown>) {
  const { status, pay_type, final_pay, final_num, is_pay } = typed(answer, { final_pay: 'flag', is_pay: 'flag' });
  if (Number(status) === done || final_pay) return Number.POSITIVE_INFINITY;
  return Number(pay_type) === inInstalments ? Number(final_num) || 0 : Number(is_pay);
}

export type Side = 'shop' | 'customer';

const paidColour = '#676767';
const dull = '#CCCCCC';

/** Of an instalment's dot and amount. */
export function instalmentColours(order: Pick<ProjectOrder, 'status' | 'period_data' | 'final_num'>, index: number, side: Side) {
  const { status, period_data, final_num } = order;
  const isOpen = status === open;
  if (side === 'customer') {
    const isDue = isOpen && index === final_num;
    return {
      dot: isPaid(period_data[index]) ? paidColour : isDue ? colors.theme : dull,
      amount: isDue ? colors.theme : colors.font,
    };
  }
  const isDue = index === currentInstalment(order) && status !== done;
  const colour = status === lapsed ? dull : isPaid(period_data[index]) ? paidColour : isDue ? colors.theme : dull;
  return { dot: colour, amount: colour };
}
