import type { PromoteRewardTier } from '~/pages/task/promotion/tiers';
import { fromJson, listOf, recordOf } from '~/utils/replies';

/** A step of the reward, as typed: so many copies promoted in all, and the whole red packet in yuan for them. */
export type TypedTier = Record<keyof PromoteRewardTier, string>;

export const fewestTiers = 3;
export const mostTiers = 5;
export const emptyTier: TypedTier = { goods_num: '', red_packet: '' };

/** With empty ones up to the fewest that a task may have. */
export const enoughTiers = (tiers: readonly TypedTier[]) => [
  ...tiers,
  ...Array<TypedTier>(Math.max(0, fewestTiers - tiers.length)).fill(emptyTier),
];

/** From a saved task, which may hold numbers, or from a draft. */
export const readTiers = (rules: unknown): TypedTier[] =>
  listOf(fromJson(rules)).map(rule => {
    const { goods_num, red_packet } = recordOf<TypedTier>(rule, emptyTier);
    return { goods_num: String(goods_num), red_packet: String(red_packet) };
  });

/** What the fields keep of a typed text: all of it or nothing. */
export const goodsNumText = (text: string) => (/^\d+$/.test(text) ? text : '');
export const redPacketText = (text: string) => (/^(0|[1-9]\d*)(\.\d{0,2})?$/.test(text) ? text : '');

type Tiers = readonly TypedTier[];

const isFilled = (tiers: Tiers, field: keyof TypedTier) => tiers.every(tier => tier[field] !== '');
const isRising = (tiers: Tiers, field: keyof TypedTier) =>
  tiers.every((tier, index) => index === 0 || Number(tiers[index - 1]?.[field]) < Number(tier[field]));

/** Why the tiers can't be saved yet. */
export function tierFault(tiers: Tiers) {
  if (!isFilled(tiers, 'goods_num')) return '请输入推广份数！';
  if (!isRising(tiers, 'goods_num')) return '输入推广份数不正确！';
  if (!isFilled(tiers, 'red_packet')) return '请输入累计推广红包！';
  if (!isRising(tiers, 'red_packet')) return '输入推广红包不正确！';
  return undefined;
}
