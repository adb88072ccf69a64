import Big from 'big.js';

/** As servers send it and users type it. */
export type Amount = Big | number | string | null | undefined;

/**
 * Amounts are reckoned in exact decimals: as floating-point numbers, cutting 39.8 to cents gives 39.79.
 * What is no number counts 0. Continue with `plus`, `minus`, `times` and `div`, the division last.
 */
export function money(value: Amount): Big {
  if (value instanceof Big) return value;
  const number = Number(value);
  return new Big(Number.isFinite(number) ? number : 0);
}

/** Whether there is an amount at all: a price that the server left out isn't 0. */
export const isAmount = (value: Amount) => value !== null && value !== '' && Number.isFinite(Number(value));

export const sumMoney = (amounts: readonly Amount[]) => amounts.reduce<Big>((sum, amount) => sum.plus(money(amount)), money(0));

/** 12.345 is drawn 12.34, and 12.50 as 12.5. */
export const cutMoney = (value: Amount, places = 2) => money(value).round(places, Big.roundDown).toFixed();

/** 12.345 is drawn 12.35, and 12.50 as 12.5. */
export const roundMoney = (value: Amount, places = 2) => money(value).round(places, Big.roundHalfUp).toFixed();

/** 12.345 is drawn 12.35, and 12.5 as 12.50. */
export const fixedMoney = (value: Amount) => money(value).round(2, Big.roundHalfUp).toFixed(2);

/** All its decimals: 12.345 is drawn 12.345, and 12.50 as 12.5. */
export const plainMoney = (value: Amount) => money(value).toFixed();
