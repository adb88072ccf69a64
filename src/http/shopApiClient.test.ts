/*
 * Runs the merchant client against a fake server and checks what goes out and what a reply does to
 * the session, the screen and the toasts. The stores, the merchant session and the navigation
 * reference are shared, so a value set by one test lasts until another replaces it. The cases
 * around code 401 change the token or the screen while a call is under way, because the client
 * compares the state at sending with the state on arrival.
 */
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import { merchantSession } from '~/core/merchantSession';
import { navigationRef } from '~/core/navigationRef';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from './fakeServer';
import { shopApiClient } from './shopApiClient';

jest.mock('~/host/files', () => ({ files: {} }));
jest.mock('~/core/navigationService', () => ({ navigationService: { goToRoute: jest.fn() } }));

const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
const onScreen = (name: string) => ({ isReady: () => true, getRootState: () => ({ routes: [{ name }] }) }) as never;

beforeEach(() => {
  jest.clearAllMocks();
  navigationRef.current = null;
});

it.each([
  [true, 'kept'],
  [false, 'run'],
])('sends the merchant token (auto sign-in %s), unsigned', async (isAutoLogin, token) => {
  // With auto sign-in the stored token is sent, otherwise the one held for this run; the two
  // differ here so that a mix-up shows.
  Object.assign(appStore, { isAutoLogin, shopToken: 'kept' });
  merchantSession.ofRun = 'run';
  const sent = fakeServer(() => reply(1));
  await shopApiClient.post('/api/goods/list', { ids: [], page: 1, sku: [{ id: 2 }] });
  expect(sent[0]).toMatchObject({ url: `${settings.shopUrl}/api/goods/list`, headers: { 'X-Api-Key': token } });
  // The empty list `ids` leaves nothing in the body, and the record in `sku` becomes a key with
  // its index and field in brackets.
  expect(decodeURIComponent(String(sent[0]?.body))).toBe('page=1&sku[0][id]=2');
  expect(sent[0]?.headers).not.toHaveProperty('sign');
});

it.each([
  ['code 10000', { code: 10000, data: 1, message: 'm' }],
  ['a result with a failing code', { code: 500, result: 1, message: 'm' }],
])('rejects %s', async (_, body) => {
  fakeServer(() => ({ body }));
  await expect(shopApiClient.get('/api/any')).rejects.toEqual(body);
});

it("refuses a gateway's page", async () => {
  fakeServer(() => ({ body: '<html>' }));
  await expect(shopApiClient.get('/api/any')).rejects.toEqual({ code: '500', message: '服务器异常' });
});

it('keeps a merchant session that began while a call of the earlier one ran', async () => {
  Object.assign(appStore, { isAutoLogin: true, shopToken: 'old' });
  fakeServer(() => {
    // The call left with 'old', so its 401 is refused as late before the envelope is read, and
    // can't end the session of 'new'.
    appStore.shopToken = 'new';
    return { body: { code: 401, message: '登录已失效' } };
  });
  await expect(shopApiClient.get('/api/wallet')).rejects.toEqual({ message: '' });
  expect(appStore.shopToken).toBe('new');
  expect(navigationService.goToRoute).not.toHaveBeenCalled();
});

it.each([
  ['keeps the app session', 'session', '登录已失效'],
  ['asks a signed-out user to sign in', '', '您当前未登陆，请前往登陆'],
])('opens the merchant login once when the merchant session has ended, and %s', async (_, token, message) => {
  Object.assign(appStore, { token, shopToken: 'kept' });
  navigationRef.current = onScreen('App');
  // Navigating has to change the screen here: the client shows its message only if the login is
  // open afterwards.
  jest.mocked(navigationService.goToRoute).mockImplementationOnce(() => {
    navigationRef.current = onScreen('ShopAuthLogin');
  });
  // Both places of the token are filled, so that the last check proves that both are emptied.
  merchantSession.ofRun = 'run';
  fakeServer(() => ({ body: { code: 401, message: '登录已失效' } }));
  await expect(shopApiClient.get('/api/wallet')).rejects.toMatchObject({ code: 401, message });
  // Sent without a token now, as a login is, and it opens nothing.
  await expect(shopApiClient.get('/api/rights')).rejects.toMatchObject({ code: 401, message });
  expect(toast.mock.calls).toMatchObject([[{ message }]]);
  expect(navigationService.goToRoute).toHaveBeenCalledTimes(1);
  expect(navigationService.goToRoute).toHaveBeenCalledWith('ShopAuthLogin');
  expect([appStore.token, appStore.shopToken, merchantSession.ofRun]).toEqual([token, '', '']);
});

it('brings no merchant back to a login that they have closed', async () => {
  Object.assign(appStore, { isAutoLogin: true, shopToken: '' });
  navigationRef.current = onScreen('ShopAuthLogin');
  // The call leaves while the login is open and is answered after it was closed. Without what was
  // noted before sending, this 401 would look like a reason to open the login again.
  fakeServer(() => {
    navigationRef.current = onScreen('App');
    return { body: { code: 401, message: '登录已失效' } };
  });
  await expect(shopApiClient.get('/api/wallet')).rejects.toMatchObject({ code: 401 });
  expect(navigationService.goToRoute).not.toHaveBeenCalled();
});
