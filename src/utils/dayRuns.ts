/** By their numbers from 1, Monday, to 7. */
const names = '一二三四五六日';
export const dayName = (day = 0) => names[day - 1] ?? '';

/** Days of the week as a list or a text with commas. */
export type DaysOfWeek = string | readonly (number | string)[];

export const daysOf = (days: DaysOfWeek = []) =>
  [...new Set((typeof days === 'string' ? days.split(',') : days).map(Number))].filter(dayName).sort();

/** The days of the week cut where one is missing: [[1, 2, 3], [5]] for "1,2,3,5". */
export function dayRuns(days?: DaysOfWeek) {
  const runs: number[][] = [];
  for (const day of daysOf(days)) {
    const run = runs.at(-1);
    if (run?.at(-1) === day - 1) run.push(day);
    else runs.push([day]);
  }
  return runs;
}
