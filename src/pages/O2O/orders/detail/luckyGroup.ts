import { OtoInvalidType, OtoOrderStatus } from '~/services/otoOrderCodes';
import type { OtoOrder } from '~/services/otoOrderTypes';
import type { storedPicture } from '../../storedPictures';

type Order = Pick<OtoOrder, 'status' | 'invalid_type' | 'lucky' | 'luckyUser'>;

/** Stages of a lucky group-buy. */
const Stage = { joining: 2, drawing: 3, drawn: 4, failed: 5 } as const;
const drawStates: string[] = [OtoOrderStatus.invalid, OtoOrderStatus.held, OtoOrderStatus.paid];

export const hasWon = ({ luckyUser }: Pick<OtoOrder, 'luckyUser'>) => luckyUser?.is_win === '1';

/** The order's screen shows how the group stands until the goods are on their way. */
export const showsGroup = ({ status, invalid_type, lucky }: Order) =>
  lucky !== undefined && drawStates.includes(status) && invalid_type !== OtoInvalidType.withoutResult;

/** It says how many the group needs, where the group's own card doesn't. */
export const showsPeriod = ({ status, invalid_type, lucky }: Order) =>
  lucky !== undefined &&
  (lucky.process_status !== Stage.joining || invalid_type === OtoInvalidType.withoutResult || status === OtoOrderStatus.unpaid);

export interface GroupResult {
  picture: Parameters<typeof storedPicture>[0];
  text?: string;
  /** The goods stand on the picture. */
  hasGoods?: boolean;
}

/** What the group's card shows: that it is still filling, a result, or nothing. */
export function groupState({ invalid_type, lucky, luckyUser }: Order): 'joining' | GroupResult | undefined {
  const refund = `\n钱款已返还至您的${luckyUser?.return_amount_type === '2' ? '余额' : '支付账户'}。`;
  const stage = lucky?.process_status;
  if (invalid_type === OtoInvalidType.groupWasFull) return { picture: 'lucky_qiangwan', text: `拼团人数已满，参与拼团失败，${refund}` };
  if (stage === Stage.joining) return 'joining';
  if (stage === Stage.drawing) return { picture: 'lucky_loading' };
  if (stage === Stage.failed) return { picture: 'lucky_invalid', text: `未达到抢购参与人数，活动已失效，${refund}` };
  if (stage === Stage.drawn && luckyUser?.is_win === '0')
    return { picture: 'lucky_fail', text: `很遗憾抢购失败，${refund}`, hasGoods: true };
  if (hasWon({ luckyUser })) return { picture: 'lucky_success', text: '恭喜您，抢购成功！', hasGoods: true };
  return undefined;
}
