import type { CommissionKind } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import type { GoodsItem } from './goodsItem';

type Amount = number | string | null;

/** The leading number of an amount; 0 when there is none. */
export const toAmount = (value: Amount | undefined) => Number.parseFloat(String(value)) || 0;

/** After a membership upgrade the larger commission counts. */
const isUpgraded = ({ upgrade_earn, upgrade_share_commission }: GoodsItem, share: number) =>
  Number(upgrade_earn) === 1 && toAmount(upgrade_share_commission) > share;

/** The share commission on the picture, as the record holds it. */
export function shownCommission(goods: GoodsItem, type: string, isAudit: boolean) {
  if (isAudit || type === 'jd') return 0;
  const share = Number.parseFloat(String(goods.share_commission));
  return isUpgraded(goods, share) ? goods.upgrade_share_commission : goods.share_commission;
}

/** The commission inside best-seller and group-buy cells; nothing when none is paid. */
export function pillCommission(goods: GoodsItem, kind: CommissionKind) {
  if (kind === 'self') return toAmount(goods.self_buy_commission) > 0 ? goods.self_buy_commission : undefined;
  const share = toAmount(goods.share_commission);
  if (share <= 0 && toAmount(goods.upgrade_share_commission) <= 0) return undefined;
  return isUpgraded(goods, share) ? goods.upgrade_share_commission : share;
}

/** Whether the struck price has room beside the commission, told by the characters of both. */
export const hasRoomForOriginalPrice = (goods: GoodsItem, shareName: string) =>
  `${GetPrices(goods.zk_final_price)}${shareName}${GetPrices(goods.share_commission)}`.length <= 13;

/** Empty without a distance. */
export function distanceText(metres: GoodsItem['distance'] | null) {
  if (metres === undefined || metres === null || metres === '' || Number.isNaN(Number(metres))) return '';
  return `${(Number(metres) / 1000).toFixed(2)}km`;
}

const charWidth = (char: string) => {
  if (char >= '\u2e80') return 1;
  // Digits take 0.56 in the narrowest of the phones' fonts, and 0.7 in the widest.
  return char === '.' || char === ' ' || char === '\u00a0' ? 0.35 : 0.7;
};

/** About how wide a line of text is, in units of its type size. Spares long lists a layout pass to find out. */
export const textWidth = (text: string) => Array.from(text).reduce((width, char) => width + charWidth(char), 0);
