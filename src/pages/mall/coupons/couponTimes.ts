import type { SaleRules } from '~/component/goodsList/saleClock';
import { datefmt } from '~/utils/format';

const day = 86400;

/** Until a coupon can be taken: told in days, and by a running clock in the last one. */
export const receiveRules: SaleRules = { limit: day, boundCounts: false, ticking: ['before-clock'] };

/** When a coupon ends, by the phone's calendar. Times in Unix seconds. */
export function expiryText(end: number, now: number) {
  const left = end - now;
  const dayOf = (seconds: number) => datefmt(seconds, 'yyyy-MM-dd');
  if (left >= 3 * day) return `到期时间：${dayOf(end)}`;
  const today = new Date(now * 1000);
  const tomorrow = new Date(today.getFullYear(), today.getMonth(), today.getDate() + 1).getTime() / 1000;
  const time = datefmt(end, 'hh:mm');
  if (dayOf(end) === dayOf(tomorrow)) return `明日：${time} 即将到期`;
  if (left > day) return '距到期仅剩2天';
  return dayOf(end) === dayOf(now) ? `今日：${time} 即将到期` : '';
}
