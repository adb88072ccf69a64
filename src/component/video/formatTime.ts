import { twoDigits } from '~/utils/format';

const parts = (seconds: number) => {
  const whole = Math.max(0, Math.trunc(Number(seconds) || 0));
  return [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60];
};

const joined = (numbers: number[]) => numbers.map(twoDigits).join(':');

/** 3725 seconds are 01:02:05, and 65 are 00:01:05. */
export const formatTime = (seconds: number) => joined(parts(seconds));

/** Without the hours while there are none: 65 seconds are 01:05. */
export const shortTime = (seconds: number) => joined(parts(seconds).filter((number, place) => place > 0 || number > 0));
