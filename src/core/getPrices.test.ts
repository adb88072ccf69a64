/*
 * Runs the count formatter over a table, with a mocked store that holds only the switch.
 */
import { appStore } from './appStore';
import { GetPrices } from './getPrices';

jest.mock('./appStore', () => ({ appStore: { appConfig: {} } }));

// For 10099, 100.99 is cut to 100, giving 1 without decimals.
test.each([
  ['1', 8888, 8888],
  ['1', 9999, '0.99万'],
  ['1', '12345', '1.23万'],
  ['1', 15000, '1.5万'],
  ['1', 10099, '1万'],
  ['0', 9999, 9999],
  ['1', '', 0],
  ['1', 'many', Number.NaN],
])('with the switch at %p the count %p is written %p', (unit, value, text) => {
  Object.assign(appStore.appConfig, { goods_unit_conversion: unit });
  expect(GetPrices(value)).toBe(text);
});
