import { typedNumber } from '~/utils/typedNumber';

/** The amount that a user has typed, or nothing when it is more than the most. Without a known most there is no limit. */
export function typedAmount(text: string, most: number | string | undefined) {
  const typed = text.replace('¥', '');
  const amount = typedNumber(typed);
  return [typed, amount].some(value => Number(value) > Number(most)) ? undefined : amount;
}
