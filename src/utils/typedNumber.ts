/**
 * What a field keeps of a number while it is typed: digits with at most one point and so many places after it. A text begun
 * with a point is dropped whole, and a leading zero swallows the digits after it.
 */
export function typedNumber(typed: string, places = 2) {
  if (typed.startsWith('.')) return '';
  const text = typed.replace(/^0+\d+/, '0');
  if (places === 0) return text.replace(/\D/g, '');
  const [whole = '', ...decimals] = text.replace(/[^\d.]/g, '').split('.');
  return decimals.length > 0 ? `${whole}.${decimals.join('').slice(0, places)}` : whole;
}
