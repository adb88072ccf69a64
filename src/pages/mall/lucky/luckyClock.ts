import { clockDigits, type SaleReading, wholeDays } from '~/component/goodsList/saleClock';
import { type LuckyCycle, LuckyCycleStatus } from '~/services/luckyApi';
import { twoDigits } from '~/utils/format';

/** The server may not have noticed yet that a period has begun or ended. `now` in seconds. */
export function statusAt({ status, start_time, stop_time }: Pick<LuckyCycle, 'status' | 'start_time' | 'stop_time'>, now: number) {
  const { waiting, running, revealing } = LuckyCycleStatus;
  const begun = status === waiting && start_time <= now ? running : status;
  return begun === running && stop_time <= now ? revealing : begun;
}

const units = ['小时', '分', '秒'] as const;

/** Without the leading units that are over: "2小时5分9秒", "9秒". */
function timeLeft(seconds: number) {
  const numbers = clockDigits(seconds).map(Number);
  const first = numbers.findIndex(number => number > 0);
  return first < 0 ? '' : numbers.map((number, index) => (index < first ? '' : `${number}${units[index]}`)).join('');
}

/** What the newest period of an activity is up to; nothing once it is over. */
export function newestPeriodText(cycle_num: number, { phase, seconds }: SaleReading) {
  const name = `第${cycle_num}期`;
  if (phase === 'before-days') return `${name} ${twoDigits(wholeDays(seconds))} 天后即将开始`;
  if (phase === 'before-clock') return `${name} ${timeLeft(seconds)} 后即将开始`;
  return phase.startsWith('running') ? `${name}  正在进行中` : undefined;
}
