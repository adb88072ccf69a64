import { typedNumber } from '~/utils/typedNumber';

/** What a merchant's form takes as a number while it is typed. */
export interface NumberTextRules {
  isInteger?: boolean;
  /** Two decimals, else one. */
  isTwoDecimal?: boolean;
  nextMaxValue?: number;
}

/** The text as the field may show it; undefined when its value is too large, and the field keeps what it had. */
export function numberText(text: string, { isInteger = false, isTwoDecimal = true, nextMaxValue = 99999999 }: NumberTextRules = {}) {
  const clean = typedNumber(text, isInteger ? 0 : isTwoDecimal ? 2 : 1);
  return Number(clean) <= nextMaxValue ? clean : undefined;
}
