/*
 * Lists what a field keeps of typed text. The check for a leading point sees the raw text, so
 * 'a.5' keeps '.5' while '.5' is dropped.
 */
import { typedNumber } from './typedNumber';

test.each<[typed: string, kept: string, places: number]>([
  ['05', '0', 2],
  ['0012.5', '0.5', 2],
  ['.5', '', 2],
  ['a.5', '.5', 2],
  ['1.2.3', '1.23', 2],
  ['12..3', '12.3', 2],
  ['10.999', '10.99', 2],
  ['1 a2.', '12.', 2],
  ['3.75', '3.7', 1],
  ['1.5', '15', 0],
  ['-07', '07', 0],
])('%s is kept as %s', (typed, kept, places) => expect(typedNumber(typed, places)).toBe(kept));
