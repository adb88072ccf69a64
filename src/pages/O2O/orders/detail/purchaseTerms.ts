import { type DetailRow, shown } from '~/component/orders/detailRow';
import type { OtoOrderGoodsItem } from '~/services/otoOrderTypes';
import { datefmt } from '~/utils/format';

type Terms = Pick<OtoOrderGoodsItem, 'delivery_expire_day' | 'return_info' | 'use_start_time' | 'use_end_time'>;

const day = (time: number) => datefmt(time, 'yyyy-MM-dd');

/** What buyers of hot goods and lucky group-buys agree to. `event` is what the days until shipping count from. */
export function purchaseTerms({ delivery_expire_day, return_info, ...period }: Terms, isInStore: boolean, event: string): DetailRow[] {
  const { use_start_time, use_end_time } = period;
  if (isInStore)
    return shown([
      [use_start_time && use_end_time, '使用时间', `${day(use_start_time)} 至 ${day(use_end_time)}`],
      [true, '退款说明', return_info || '下单成功后，不支持退改，敬请见谅'],
    ]);
  return [
    ['发货时间', `${event}后${delivery_expire_day}天内发货`],
    ['退款说明', return_info || '超时未发货自动退款\n下单成功后，发货期内不支持退改，敬请见谅'],
  ];
}
