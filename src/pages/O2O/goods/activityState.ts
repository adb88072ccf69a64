import type { OtoLuckyInfo } from '~/services/otoGoodsTypes';

/** Of a hot goods' sale. */
export const HotState = { before: -1, soon: 0, running: 1, over: 2 } as const;

/** Of a lucky group-buy. Up to `failed` these are the server's codes. */
export const LuckyState = {
  /** Its countdown has ended, and what follows is being asked. */
  changing: -1,
  before: 1,
  running: 2,
  drawing: 3,
  drawn: 4,
  failed: 5,
  /** Over, but somebody has yet to pay. */
  unpaid: 6,
} as const;

interface LuckySale {
  publish_start_at: number;
  publish_end_at: number;
  lucky_info: Pick<OtoLuckyInfo, 'process_status' | 'group_num_total' | 'pay_num'>;
}

/** The server may lag behind the times of the sale. `now` in seconds. */
export function luckyState({ publish_start_at, publish_end_at, lucky_info }: LuckySale, now = Date.now() / 1000): number {
  const { process_status, group_num_total, pay_num } = lucky_info;
  if (process_status === LuckyState.before && publish_start_at <= now) return LuckyState.running;
  if (process_status === LuckyState.running && publish_end_at <= now)
    return group_num_total === pay_num ? LuckyState.drawing : LuckyState.unpaid;
  return process_status;
}

/** Whether the winners may return what they got. `type`: an `OtoGoodsType`. */
export function afterSaleText(type: number, after_sale: number) {
  if (after_sale === 1) return '当前活动商品抢购成功后若需要申请售后，可在订单详情发起售后申请';
  return type === 1
    ? '当前活动商品抢购成功后不可申请售后，请在有效期内使用，过期未使用将自动失效，不再退还订单实付款'
    : '当前活动商品抢购成功后不可申请售后，如有质量问题请电话联系商家';
}
