const weekdays = ['星期天', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'];
const day = 86400;

const pad = (value: number) => String(value).padStart(2, '0');
const clock = (date: Date) => `${pad(date.getHours())}:${pad(date.getMinutes())}`;

function compare(seconds: number) {
  const now = new Date();
  const date = new Date(seconds * 1000);
  const isSameYear = date.getFullYear() === now.getFullYear();
  const isSameMonth = isSameYear && date.getMonth() === now.getMonth();
  const daysAgo = isSameMonth ? now.getDate() - date.getDate() : undefined;
  const fullDate = `${isSameYear ? '' : `${date.getFullYear()}年`}${pad(date.getMonth() + 1)}月${pad(date.getDate())}日 ${clock(date)}`;
  return { date, daysAgo, fullDate, age: Math.floor(now.getTime() / 1000) - seconds };
}

/** When a message came, as chats tell it. */
export function timestamp(seconds: number) {
  const { date, daysAgo, fullDate, age } = compare(seconds);
  if (daysAgo === 0) return clock(date);
  if (daysAgo === 1) return `昨天 ${clock(date)}`;
  return age < 8 * day ? (weekdays[date.getDay()] ?? '') : fullDate;
}

/** When something was posted. */
export function timestampFormat(seconds: number) {
  const { date, daysAgo, fullDate, age } = compare(seconds);
  if (age < 60) return '刚刚';
  if (age < 3600) return `${Math.floor(age / 60)}分钟前`;
  return daysAgo === 0 ? `今天${clock(date)}` : fullDate;
}
