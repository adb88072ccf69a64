import { twoDigits } from '~/utils/format';

/** Where a timed sale stands. Far from its bounds it is told in days, near them by a running clock. */
export type SalePhase = 'before-days' | 'before-clock' | 'running-days' | 'running-clock' | 'over' | 'sold-out';

export interface Sale {
  /** Seconds since 1970, like `end`. */
  begin?: number | string;
  end?: number | string;
  /** 0 ends the sale at once; absent for sales without a stock. */
  stock?: number | string | null;
}

export interface SaleRules {
  /** From this many seconds before a bound on, a clock runs. */
  limit: number;
  /** In the very second of a bound, the time before it still counts. */
  boundCounts: boolean;
  /** The phases in which the clock goes on by itself. In any other phase it stands still until it is created anew. */
  ticking: readonly SalePhase[];
}

export interface SaleReading {
  phase: SalePhase;
  /** Until the start or the end; 0 when there is nothing left to wait for. */
  seconds: number;
}

const day = 86400;

/** Bars over goods pictures wait for the day count to run down to the clock. */
const bar = { boundCounts: true, ticking: ['before-days', 'before-clock', 'running-clock'] } as const;
export const hotSaleRules: SaleRules = { ...bar, limit: 2 * day };
export const groupSaleRules: SaleRules = { ...bar, limit: day };
/** Lucky group-buys tick only while a clock is shown. */
export const luckySaleRules: SaleRules = { limit: day, boundCounts: false, ticking: ['before-clock', 'running-clock'] };
/** On their own page they also end after days: it offers to join. */
export const luckyPageRules: SaleRules = { ...luckySaleRules, ticking: ['before-days', 'before-clock', 'running-days', 'running-clock'] };

const isSoldOut = (stock: Sale['stock']) => stock !== undefined && stock !== null && stock !== '' && Number(stock) === 0;

/** `now` in seconds, with its fraction. */
export function readSale({ begin = 0, end = 0, stock }: Sale, now: number, { limit, boundCounts }: SaleRules): SaleReading {
  if (isSoldOut(stock)) return { phase: 'sold-out', seconds: 0 };
  const isAhead = (seconds: number) => seconds > 0 || (boundCounts && seconds === 0);
  const toBegin = Number(begin) - now;
  if (isAhead(toBegin)) return { phase: toBegin > limit ? 'before-days' : 'before-clock', seconds: toBegin };
  const toEnd = Number(end) - now;
  if (isAhead(toEnd)) return { phase: toEnd > limit ? 'running-days' : 'running-clock', seconds: toEnd };
  return { phase: 'over', seconds: 0 };
}

export const wholeDays = (seconds: number) => Math.floor(seconds / day);

/** Hours, minutes and seconds. The hours go past 24. */
export const clockDigits = (seconds: number): [string, string, string] => [
  twoDigits(seconds / 3600),
  twoDigits((seconds % 3600) / 60),
  twoDigits(seconds % 60),
];
