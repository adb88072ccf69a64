/** What a typed amount becomes: digits with one point and at most two places. */
function cleanAmount(typed: string) {
  if (typed.startsWith('.')) return '';
  const [whole = '', ...places] = typed
    .replace(/^0+\d+/, '0')
    .replace(/[^\d.]/g, '')
    .split('.');
  return places.length > 0 ? `${whole}.${places.join('').slice(0, 2)}` : whole;
}

/** The amount that a user has typed, or nothing when it is more than the most. Without a known most there is no limit. */
export function typedAmount(text: string, most: number | string | undefined) {
  const typed = text.replace('¥', '');
  const amount = cleanAmount(typed);
  return [typed, amount].some(value => Number(value) > Number(most)) ? undefined : amount;
}
