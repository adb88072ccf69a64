/*
 * Writes opening days as Chinese text, with consecutive days joined to a range and single days
 * named alone.
 */
import { type DaysOfWeek, dayName, dayRuns } from '~/utils/dayRuns';

const name = (day?: number) => `星期${dayName(day)}`;

/** "星期一至星期三, 星期五" for [1, 2, 3, 5] or "1,2,3,5". */
export const openDays = (range?: DaysOfWeek) =>
  dayRuns(range)
    .map(run => (run.length === 1 ? name(run[0]) : `${name(run[0])}至${name(run.at(-1))}`))
    .join(', ');
