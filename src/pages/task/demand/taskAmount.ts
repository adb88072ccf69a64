import { type Amount, cutMoney, money, sumMoney } from '~/utils/money';

const limit = 1_000_000;

/** What is wrong with an amount while it is typed; nothing when it may stand. */
export function amountFault(text: string) {
  if (text === '' || (/^(0|[1-9]\d*)(\.\d{0,2})?$/.test(text) && Number(text) < limit)) return undefined;
  return Number.parseFloat(text) >= limit ? '金额不可大于等于一百万' : '金额错误请重新输入';
}

/** The rewards with the platform's `rate` percent on top, cut to cents. */
export const totalPayable = (amounts: readonly Amount[], rate: Amount) => cutMoney(sumMoney(amounts).times(money(rate).plus(100)).div(100));
