/*
 * Checks where a drag comes to rest, in both directions, slow and quick, and beyond either end.
 */
import { snapPage } from './snapPage';

/**
 * Offset 1170 lies on page 1.95: rounded up to 2, then turned back by the flick to 1.
 */
const height = 600;

test.each([
  ['a slow drag of less than half a page forward', 250, 5, 0.2, 0],
  ['a slow drag of more than half a page forward', 350, 5, 0.2, 1],
  ['a short flick forward', 30, 30, 1.5, 1],
  ['a short flick backward', 1170, -30, -1.5, 1],
  ['a slow drag of less than half a page backward', 950, -5, -0.2, 2],
  ['a slow drag of more than half a page backward', 850, -5, -0.2, 1],
  ['a backward drag that ends on a page', 600, -40, -1.5, 1],
  ['a drag that ends without a change', 650, 0, 0, 2],
  ['a drag before the first page', -40, -20, -1.5, 0],
  ['a drag past the last page', 2440, 20, 1.5, 4],
])('%s', (_, offset, change, velocity, page) => {
  expect(snapPage({ offset, change, velocity }, height, 5)).toBe(page);
});
