import { type DaysOfWeek, dayName, dayRuns } from '~/utils/dayRuns';

const name = (day?: number) => `周${dayName(day)}`;

/** "周一,周二, 周六,周日" for [1, 2, 6, 7]; from four days on a run is written "周一至周四". */
export const weekText = (week?: DaysOfWeek) =>
  dayRuns(week)
    .map(run => (run.length > 3 ? `${name(run[0])}至${name(run.at(-1))}` : run.map(name).join(',')))
    .join(', ');
