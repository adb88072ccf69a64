/*
 * Words a Unix time in seconds relative to now, in the phone's time zone. Both exported functions
 * take their figures from `compare` and go from the nearest case to the full date, so the order of
 * their tests matters.
 */
import { datefmt } from './format';

const weekdays = ['星期天', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'];
const day = 86400;

const clock = (seconds: number) => datefmt(seconds, 'hh:mm');

function compare(seconds: number) {
  const now = new Date();
  const date = new Date(seconds * 1000);
  const isSameYear = date.getFullYear() === now.getFullYear();
  const isSameMonth = isSameYear && date.getMonth() === now.getMonth();
  // Undefined outside the current month: it then equals neither 0 nor 1, and the callers' other
  // cases decide.
  const daysAgo = isSameMonth ? now.getDate() - date.getDate() : undefined;
  const fullDate = datefmt(seconds, `${isSameYear ? '' : 'yyyy年'}MM月dd日 hh:mm`);
  return { date, daysAgo, fullDate, age: Math.floor(now.getTime() / 1000) - seconds };
}

/** When a message came, as chats tell it. */
export function timestamp(seconds: number) {
  const { date, daysAgo, fullDate, age } = compare(seconds);
  if (daysAgo === 0) return clock(seconds);
  if (daysAgo === 1) return `昨天 ${clock(seconds)}`;
  return age < 8 * day ? (weekdays[date.getDay()] ?? '') : fullDate;
}

/** When something was posted. */
export function timestampFormat(seconds: number) {
  const { daysAgo, fullDate, age } = compare(seconds);
  // A time ahead of the phone's clock has a negative age and ends here too.
  if (age < 60) return '刚刚';
  if (age < 3600) return `${Math.floor(age / 60)}分钟前`;
  return daysAgo === 0 ? `今天${clock(seconds)}` : fullDate;
}
