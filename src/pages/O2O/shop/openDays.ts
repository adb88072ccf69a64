const names = '一二三四五六日';

/** "星期一至星期三, 星期五" for [1, 2, 3, 5] or "1,2,3,5". */
export function openDays(range?: string | readonly (number | string)[]) {
  const days = (typeof range === 'string' ? range.split(',') : (range ?? [])).map(Number).filter(day => names[day - 1]);
  const runs: [first: number, last: number][] = [];
  for (const day of days.sort()) {
    const run = runs.at(-1);
    if (run && day - run[1] <= 1) run[1] = day;
    else runs.push([day, day]);
  }
  const name = (day: number) => `星期${names[day - 1]}`;
  return runs.map(([first, last]) => (first === last ? name(first) : `${name(first)}至${name(last)}`)).join(', ');
}
