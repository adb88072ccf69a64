import { parserDateString } from './format';

/**
 * The time between two date-time texts, less two seconds; without `end` up to now.
 * Once it is negative, every part but the seconds is rounded down to -1.
 */
export function timeCount(start: string, end = '') {
  const endSeconds = end === '' ? Date.now() / 1000 : parserDateString(end);
  const total = Math.round(endSeconds - parserDateString(start) - 2);
  return {
    day: Math.floor(total / 86400),
    hours: Math.floor((total % 86400) / 3600),
    minutes: Math.floor((total % 3600) / 60),
    seconds: total % 60,
  };
}
