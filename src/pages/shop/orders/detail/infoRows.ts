/*
 * Builds the rows of an order's information and says how many of them show before it is unfolded.
 * The rows run from the buyer's remark over the terms of a timed sale to the times of the order.
 * Rows without a value are dropped by shown.
 */
import { type DetailRow, shown } from '~/component/orders/detailRow';
import { isServiceOrder, OtoOrderCategory, OtoSourceType } from '~/services/otoOrderCodes';
import { datefmt } from '~/utils/format';
import type { ShopOrder } from '../shopOrderTypes';

type Informed = Pick<
  ShopOrder,
  'category' | 'orderGoods' | 'user_remark' | 'created_at' | 'payment_at' | 'express_time' | 'confirm_time' | 'cancel_time'
>;

const { hot, lucky } = OtoSourceType;

/**
 * A time of 0 gives an empty text, so a period with just a start reads as the date, 至 and nothing
 * after it.
 */
const day = (time: number) => (time > 0 ? datefmt(time, 'yyyy-MM-dd') : '');

/** What buyers were told when they bought goods of a timed sale. */
function saleRows({ category, orderGoods: [line] }: Informed): DetailRow[] {
  // An order without lines ends here too, since undefined is neither source.
  if (line?.source_type !== hot && line?.source_type !== lucky) return [];
  const terms = line.source_type === lucky ? '售后说明' : '退款说明';
  const { use_start_time, use_end_time, delivery_expire_day, return_info } = line;
  if (category === OtoOrderCategory.inStore)
    return shown([
      [use_start_time > 0 || use_end_time > 0, '使用时间', `${day(use_start_time)} 至 ${day(use_end_time)}`],
      [true, terms, return_info || '下单成功后，不支持退改，敬请见谅'],
    ]);
  return [
    ['发货时间', `下单付款后${delivery_expire_day}天内发货`],
    [terms, return_info || '超时未发货自动退款\n下单成功后，发货期内不支持退改，敬请见谅'],
  ];
}

/** What is known of an order besides its number, and how many of the rows show at first. */
export function infoRows(order: Informed) {
  const { category, user_remark, created_at, payment_at, express_time, confirm_time, cancel_time } = order;
  const isService = isServiceOrder(category);
  const ofSale = saleRows(order);
  // The same confirm_time means a voucher used, a service ended or a parcel received, depending on
  // the category.
  const confirmed = category === OtoOrderCategory.inStore ? '核销时间' : isService ? '结束服务时间' : '收货时间';
  const times: [number, string][] = [
    [created_at, '下单时间'],
    [payment_at, '付款时间'],
    [express_time, isService ? '开始服务时间' : '发货时间'],
    [confirm_time, confirmed],
    [cancel_time, '取消时间'],
  ];
  // With 3 at first, a shipped sale shows its two terms and the order time, or the remark and the
  // two terms if there is a remark. A bill shows none of its rows, other orders one.
  return {
    rows: [
      ...shown([[user_remark, '买家备注', user_remark]]),
      ...ofSale,
      ...shown(times.map(([time, label]) => [time > 0, label, datefmt(time)])),
    ],
    atFirst: ofSale.length > 0 ? 3 : category === OtoOrderCategory.bill ? 0 : 1,
  };
}
