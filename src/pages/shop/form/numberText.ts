/** What a merchant's form takes as a number while it is typed. */
export interface NumberTextRules {
  isInteger?: boolean;
  /** Two decimals, else one. */
  isTwoDecimal?: boolean;
  nextMaxValue?: number;
}

/** A text begun with a dot is dropped whole; a leading zero swallows the digits after it. */
const withoutLeading = (text: string) => (text.startsWith('.') ? '' : text.replace(/^0+\d+/, '0'));

const integerText = (text: string) => withoutLeading(text).replace(/\D/g, '');

function decimalText(text: string, decimals: number) {
  const [whole = '', ...rest] = withoutLeading(text)
    .replace(/[^\d.]/g, '')
    .split('.');
  return rest.length > 0 ? `${whole}.${rest.join('').slice(0, decimals)}` : whole;
}

/** The text as the field may show it; undefined when its value is too large, and the field keeps what it had. */
export function numberText(text: string, { isInteger = false, isTwoDecimal = true, nextMaxValue = 99999999 }: NumberTextRules = {}) {
  const clean = isInteger ? integerText(text) : decimalText(text, isTwoDecimal ? 2 : 1);
  return Number(clean) <= nextMaxValue ? clean : undefined;
}
