/** Formats a Unix time in seconds, in the phone's time zone. Only the first run of each letter is replaced. */
export function datefmt(seconds: number | string, pattern = 'yyyy-MM-dd hh:mm:ss') {
  const date = new Date(Number(seconds) * 1000);
  const parts: [RegExp, number][] = [
    [/M+/, date.getMonth() + 1],
    [/d+/, date.getDate()],
    [/h+/, date.getHours()],
    [/m+/, date.getMinutes()],
    [/s+/, date.getSeconds()],
    [/q+/, Math.floor(date.getMonth() / 3) + 1],
    [/S/, date.getMilliseconds()],
  ];
  const text = pattern.replace(/y{1,4}/, run => String(date.getFullYear()).slice(-run.length));
  return parts.reduce(
    (result, [letters, value]) => result.replace(letters, run => String(value).padStart(Math.min(run.length, 2), '0')),
    text,
  );
}

const localDateTime = /^\s*(\d{4})\/(\d{1,2})\/(\d{1,2})(?:\s+(\d{1,2}):(\d{1,2})(?::(\d{1,2})(?:\.(\d{1,3}))?)?)?\s*$/;

/** Seconds since the epoch of a local date and time such as "2021-03-05 10:00:00"; NaN when it can't be read. */
export function parserDateString(text: string) {
  const slashed = text.replace(/-/g, '/');
  const match = localDateTime.exec(slashed);
  if (!match) return Date.parse(slashed) / 1000;
  // Read by hand: the phones' script engine needn't know this form.
  const [year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0] = match.slice(1, 7).map(part => Number(part ?? 0));
  if (month < 1 || month > 12 || day < 1 || day > 31 || hour > 24 || minute > 59 || second > 59) return Number.NaN;
  return new Date(year, month - 1, day, hour, minute, second, Number((match[7] ?? '').padEnd(3, '0'))).getTime() / 1000;
}

/** 7.9 is drawn 07. */
export const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** From 10000 on a count is written with one decimal and "w". */
export function numfmt(value: unknown): number | string {
  const count = Number(value) || 0;
  return count < 10000 ? count : `${(count / 10000).toFixed(1)}w`;
}

/** Takes a rating up to the next half step. */
export function RateVlue(value: number | string = '0') {
  const rating = Number.parseFloat(String(value));
  const whole = Math.trunc(rating);
  if (rating === whole) return rating;
  return rating - whole > 0.5 ? whole + 1 : whole + 0.5;
}

export function getDoubleList<T>(list: readonly T[]) {
  const pairs: T[][] = [];
  for (let index = 0; index < list.length; index += 2) pairs.push(list.slice(index, index + 2));
  return pairs;
}
