import type { Amount } from '~/services/userCenterTypes';
import { twoDigits } from '~/utils/format';
import { money } from '~/utils/money';

/** A step of the reward. Both are totals from the first copy on, and rise from step to step. */
export interface PromoteRewardTier {
  goods_num: number | string;
  red_packet: Amount;
}

/** How far a bar is filled whose steps stand at equal distances, whatever they ask for. */
export function getProgress(tiers: readonly PromoteRewardTier[], value: number) {
  const goals = tiers.map(({ goods_num }) => Number(goods_num));
  const next = goals.findIndex(goal => value < goal);
  if (next < 0) return 1;
  const from = goals[next - 1] ?? 0;
  return (next + (value - from) / ((goals[next] ?? 0) - from)) / goals.length;
}

/** What each step adds to the ones before it, in yuan. */
export const tierGains = (tiers: readonly PromoteRewardTier[]) =>
  tiers.map(({ red_packet }, index) =>
    money(red_packet)
      .minus(money(tiers[index - 1]?.red_packet))
      .round(2)
      .toNumber(),
  );

const day = 86400;

/** Below two days the hours go on counting. */
export function splitTime(seconds: number) {
  const whole = Math.floor(seconds / day);
  const days = whole < 2 ? 0 : whole;
  const rest = seconds - days * day;
  const time = [rest / 3600, (rest % 3600) / 60, rest % 60].map(twoDigits).join(':');
  return { days, time };
}
