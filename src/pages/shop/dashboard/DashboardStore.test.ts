/*
 * Tests the dashboard's store against mocked services: what stays after a failure, what goes after
 * a change of session, and which source the sum is taken from. Rights succeed unless a test says
 * otherwise, while the figures are queued answer by answer, so their order must match the order of
 * the requests.
 */
import { merchantSession } from '~/core/merchantSession';
import { shopWalletApi } from '~/services/shopWalletApi';
import { shopStore } from '~/stores/shopStore';
import { type ShopGeneralRecord, shopLoginService } from '../login/shopLoginService';
import { DashboardStore } from './DashboardStore';

const rights = jest.spyOn(shopLoginService, 'user_get_right').mockResolvedValue({ id: 1 });
const figures = jest.spyOn(shopLoginService, 'getGeneral');
const recordOf = (shop_name: string) => ({ shop_name, money: '5.00' }) as ShopGeneralRecord;
// The wallet gives no sum, so the last test can set it by hand.
jest.spyOn(shopWalletApi, 'getShopWallet').mockRejectedValue(undefined);

function open() {
  const failed = jest.fn();
  const pulled = jest.fn();
  return { failed, pulled, dashboard: new DashboardStore(failed, pulled) };
}
beforeEach(() => merchantSession.begin('a'));

test('a failed refresh keeps the figures; a failed first load is told apart', async () => {
  const { dashboard, failed, pulled } = open();
  figures.mockRejectedValueOnce('late');
  await dashboard.refresh();
  // True, as there was no record to fall back on.
  expect(failed.mock.calls).toEqual([['late', true]]);

  figures.mockResolvedValueOnce(recordOf('A'));
  await dashboard.refresh();
  // The rights are asked first, so this pull fails before it reaches the figures.
  rights.mockRejectedValueOnce('late');
  await dashboard.pull();
  expect(failed).toHaveBeenLastCalledWith('late', false);
  expect(dashboard.record?.shop_name).toBe('A');
  expect(dashboard.isPulled).toBe(false);
  expect(pulled).not.toHaveBeenCalled();
});

test('after a switch nothing of the first shop is seen, nor its late answer', async () => {
  const { dashboard } = open();
  figures.mockResolvedValueOnce(recordOf('A'));
  await dashboard.refresh();
  let answerLate = (_: ShopGeneralRecord) => {};
  figures.mockReturnValueOnce(new Promise(resolve => (answerLate = resolve)));
  const late = dashboard.pull();
  // A timer fires after the settled promises have been worked off, so the pull is by now waiting
  // for the figures. Without this pause the switch could come first and the queued answers would
  // go to the wrong requests.
  await new Promise(resolve => setTimeout(resolve));

  merchantSession.begin('b');
  figures.mockResolvedValueOnce(recordOf('B'));
  const loading = dashboard.refresh();
  // Checked before the await: the old record must go as soon as the refresh begins.
  expect(dashboard.record).toBeUndefined();
  await loading;
  answerLate(recordOf('A'));
  await late;
  expect(dashboard.record?.shop_name).toBe('B');
});

test('a zero of the wallet gives way to the figures', async () => {
  const { dashboard } = open();
  figures.mockResolvedValueOnce(recordOf('A'));
  await dashboard.refresh();
  // '0.00' is a string that isn't empty, yet `Number` makes it 0, so the record's '5.00' is shown.
  shopStore.shopInfo = { ...shopStore.shopInfo, money: '0.00' };
  expect(dashboard.money).toBe('5.00');
  shopStore.shopInfo = { ...shopStore.shopInfo, money: '7.00' };
  expect(dashboard.money).toBe('7.00');
});
