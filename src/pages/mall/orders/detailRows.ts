/*
 * Builds the label and value rows of an order's screen. Each builder lists candidates as
 * condition, label and value, and `shown` keeps those whose condition holds, in the order written.
 * The values are worked out for hidden rows as well, so the formatting has to cope with missing
 * fields. The state text `des` comes from the caller and is matched by its exact wording.
 */
import { type DetailRow, shown } from '~/component/orders/detailRow';
import { isEntryOrder, type MallOrderDetail, ZyOrderType } from '~/services/mallOrderTypes';
import { datefmt } from '~/utils/format';
import { money, plainMoney } from '~/utils/money';

const isAbove0 = (amount: Parameters<typeof money>[0]) => money(amount).gt(0);

/**
 * Decides both the payment time and whether the income is called final or expected. 1, 3 and 22
 * are left out on purpose of the rows: those orders show no payment time.
 */
const paidStates = [2, 21, 6, 7, 8, 4, 5];
const isPaid = ({ status }: MallOrderDetail) => paidStates.includes(status);

/** Within the shop's card, below the goods. */
export function shopRows(order: MallOrderDetail): DetailRow[] {
  const { post_fee, is_upgrade, type, coupon_money, predict_fee } = order;
  if (isEntryOrder(order)) return [];
  return shown([
    [isAbove0(post_fee), '快递费用', `¥${plainMoney(post_fee)}`],
    [is_upgrade !== 1 && type !== ZyOrderType.groupBuy && isAbove0(coupon_money), '店铺优惠', `¥-${plainMoney(coupon_money)}`],
    [isAbove0(predict_fee), isPaid(order) ? '本单收益' : '预估收益', `¥${plainMoney(predict_fee)}`],
  ]);
}

/** What lowers the price; `pointsName` is how the app calls its points. */
export function discountRows(order: MallOrderDetail, pointsName: string): DetailRow[] {
  const { rebate_mode, platform_deduction, platform_coupon, is_upgrade, type } = order;
  if (isEntryOrder(order) || is_upgrade === 1) return [];
  // Mode 1 takes the points off the price, hence the minus. In other modes they come back later as
  // money, so the amount has no sign.
  const [label, sign] = rebate_mode === 1 ? ['抵扣', '-￥'] : ['返现(用的越多返现越多)', '￥'];
  // The points are printed as sent, so "3.00" stays "3.00", while plainMoney makes "10.00" of a
  // coupon into "10".
  return shown([
    [isAbove0(platform_deduction), pointsName + label, `${sign}${platform_deduction}`],
    [type !== ZyOrderType.groupBuy && !money(platform_coupon).eq(0), '活动优惠', `-￥${plainMoney(platform_coupon)}`],
  ]);
}

/** What the paid amount is called. `des` is what the order's state is called. */
export function paymentLabel(order: MallOrderDetail, des?: string) {
  // The told state goes first: an unpaid entry order is "待支付" and not "已支付".
  if (des === '待付款') return '待支付';
  if (des === '已取消') return '应支付';
  return isEntryOrder(order) ? '已支付' : '实付款';
}

export function timeRows(order: MallOrderDetail, des?: string): DetailRow[] {
  const { status, type, created_at, pay_time, express_time, receipt_time, cancel_time, group_buy } = order;
  const time = (seconds?: number) => (seconds ? datefmt(seconds) : '');
  // Stays undefined unless a group-buy has a time above 0, so that neither of the two group rows
  // below can match.
  const grouped = type === ZyOrderType.groupBuy && Number(group_buy?.time) > 0 ? group_buy?.status : undefined;
  return shown([
    [true, '创建时间', time(created_at)],
    [isPaid(order), '付款时间', time(pay_time)],
    [express_time, '发货时间', time(express_time)],
    [(status === 7 || status === 8) && !isEntryOrder(order) && Number(receipt_time) > 0, '成交时间', time(receipt_time)],
    [des === '已取消', '取消时间', time(cancel_time)],
    [grouped === 3, '拼团成功', time(group_buy?.time)],
    [grouped === 2, '拼团失败', time(group_buy?.time)],
  ]);
}
