/*
 * Checks how the fee is added up and how long a chosen plan survives as plans and goods change.
 */
import type { InstalmentOption } from '~/services/mallOrderTypes';
import { InstalmentStore, instalmentFee } from './instalmentStore';

const plan = (number: number, fields: Partial<InstalmentOption> = {}): InstalmentOption => ({
  number,
  pay_price: 10,
  principal_price: 9,
  poundage_price: 1,
  ...fields,
});
const [three, six] = [plan(3), plan(6, { is_interest_free: 1 })];

test.each([
  [plan(6, { poundage_price: 1.255 }), '7.53'],
  [plan(3, { poundage_price: '0.00' }), '0'],
])('the fee is that of all periods', (option, fee) => expect(instalmentFee(option)).toBe(fee));

test('a choice holds for the same goods and ends with other goods or when its plan is gone', () => {
  const store = new InstalmentStore();
  store.changeInstalment([three, six], [12, 15]);
  expect(store.isFree).toBe(false);
  store.changeIndex(1);
  // The ids are now texts and the plan is a copy, yet the choice holds: goods are compared by
  // their joined ids and the plan is found by index.
  store.changeInstalment([three, { ...six }], ['12', '15']);
  expect(store.item?.number).toBe(6);
  expect(store.freeInfo.number).toBe(6);

  store.changeInstalment([three], [12, 15]);
  expect(store.item).toBeUndefined();
  // The plan is back, but the dropped choice does not return.
  store.changeInstalment([three, six], [12, 15]);
  expect(store.item).toBeUndefined();

  store.changeIndex(0);
  store.changeInstalment([three, six], [12]);
  expect(store).toMatchObject({ index: undefined, isFree: false, freeInfo: {} });
});
