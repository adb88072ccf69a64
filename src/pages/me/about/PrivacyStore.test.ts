/*
 * Checks PrivacyStore against a mocked userCenterApi: what each flip sends, and what the switches
 * show after success, refusal or a lost answer. Each test opens a fresh, loaded store whose two
 * switches start on, except the one where the first read fails. In the requests 1 stands for
 * visible and 2 for hidden.
 */
import { userCenterApi } from '~/services/userCenterApi';
import { PrivacyStore } from './PrivacyStore';

const read = jest.spyOn(userCenterApi, 'privacy');
const edit = jest.spyOn(userCenterApi, 'privacyedit');
jest.useFakeTimers(); // toasts

const [mobile, wechat] = ['mobile_superior_visible', 'wechat_superior_visible'] as const;
const refusal = { message: '操作太频繁' };

async function open() {
  const store = new PrivacyStore();
  await store.load();
  return store;
}

// mockReset also drops recorded calls and unused one-time answers, so no test inherits them. One
// switch is '1' and the other 1, as both forms must read as on.
beforeEach(() => {
  edit.mockReset().mockResolvedValue(null);
  read.mockReset().mockResolvedValue({ [mobile]: '1', [wechat]: 1 } as never);
});

it('sends the first change alone, then all changes of the screen', async () => {
  const store = await open();
  await store.flip(mobile);
  await store.flip(wechat);
  expect(edit.mock.calls).toEqual([[{ [mobile]: 2 }], [{ [mobile]: 2, [wechat]: 2 }]]);
  expect(store.shown).toEqual({ [mobile]: false, [wechat]: false });
});

it('takes a refused change back, and never sends it again', async () => {
  const store = await open();
  edit.mockRejectedValueOnce(refusal);
  // Not awaited yet: the switch must move before the server answers, and go back only after the
  // refusal.
  const refused = store.flip(mobile);
  expect(store.shown?.[mobile]).toBe(false);
  await refused;
  expect(store.shown?.[mobile]).toBe(true);
  await store.flip(wechat);
  expect(edit).toHaveBeenLastCalledWith({ [wechat]: 2 });
});

it('shows what the server holds after quick changes, some of them refused', async () => {
  const store = await open();
  edit.mockResolvedValueOnce(null).mockRejectedValueOnce(refusal);
  // The second flip is queued behind the first. The first is accepted and saves false, the second
  // asks for true and is refused, so the switch settles on the saved false.
  void store.flip(mobile);
  await store.flip(mobile);
  expect(store.shown?.[mobile]).toBe(false);
});

it('asks what the server holds after a lost answer, and keeps to that', async () => {
  const store = await open();
  await store.flip(mobile);
  // Unlike the refusal, this error makes the store read again. The mocked read still says '1', so
  // mobile becomes visible and is sent as 1 with the next change.
  edit.mockRejectedValueOnce({ code: 500, message: '网络不佳' });
  await store.flip(mobile);
  expect(store.shown?.[mobile]).toBe(true);
  await store.flip(wechat);
  expect(edit).toHaveBeenLastCalledWith({ [mobile]: 1, [wechat]: 2 });
});

it('knows no switches before the server tells them', async () => {
  read.mockRejectedValueOnce(refusal);
  const store = await open();
  expect([store.shown, store.hasFailed]).toEqual([undefined, true]);
  await store.load();
  expect([store.shown?.[mobile], store.hasFailed]).toEqual([true, false]);
});
