import { twoDigits } from '~/utils/format';

const [minute, hour, day] = [60, 3600, 86400];
const [month, year] = [30.4375 * day, 365.25 * day];

/** Months and years are taken off at their mean length, and count 30 and 365 days. */
function wholeDays(seconds: number) {
  const years = Math.floor(seconds / year);
  const months = Math.floor((seconds % year) / month);
  return 365 * years + 30 * months + Math.floor(((seconds % year) % month) / day);
}

/** The time left: whole days such as "3", in the last one a clock such as "05:04:09". */
export function timeLeft(seconds: number) {
  const left = Math.max(0, seconds);
  const days = wholeDays(left);
  if (days > 0) return String(days);
  return [left / hour, (left % hour) / minute, left % minute].map(twoDigits).join(':');
}
