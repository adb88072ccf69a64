/*
 * Builds label and value rows for showing one voucher use: the order's remark and times, the use
 * counts with shop and operator, and the points spent.
 */
import { type DetailRow, shown } from '~/component/orders/detailRow';
import type { VoucherUseRecord } from '~/services/shopDataService';
import { datefmt } from '~/utils/format';

/** Below the order's number. */
export function verifiedOrderRows({ order, use_time: ownTime }: VoucherUseRecord): DetailRow[] {
  // The record's own time steps in only when the order's `use_time` is undefined; a null or 0
  // there is kept.
  const { user_remark, created_at, payment_at, use_time = ownTime } = order;
  const times = [
    ['下单时间', created_at],
    ['付款时间', payment_at],
    ['核销时间', use_time],
  ] as const;
  // A time of 0 or null counts as unset and makes its row's condition false.
  return shown([
    [user_remark, '买家备注', user_remark],
    ...times.map(([label, time]): [boolean, string, string] => [Number(time) !== 0, label, datefmt(time)]),
  ]);
}

export const timesRows = ({ destroy_goods_num, remain_goods_num, shop, operate }: VoucherUseRecord): DetailRow[] => [
  ['本次核销次数', `${destroy_goods_num}次`],
  ['剩余核销次数', `${remain_goods_num}次`],
  ['核销门店', shop.name],
  ['核销人', operate.nickname],
];

/** The points spent on the goods, when there were some. */
export function pointsRow(
  { credit_num, credit_amount }: Pick<VoucherUseRecord['orderGoods'], 'credit_num' | 'credit_amount'>,
  credit_mode: number,
  name: string,
): DetailRow | undefined {
  const points = Math.trunc(credit_num);
  // A fraction below one point truncates to 0 and gives no row.
  if (points <= 0) return undefined;
  return credit_mode === 2 ? [`使用${name}数`, `${credit_num}个`] : [`${name}抵扣${points}个`, `-¥${Number(credit_amount) || 0}`];
}
