/*
 * Checks what `preparePartner` sends to the servers, and what the returned opener passes on to
 * navigation or the host. Each test launches a partner by name, with the HTTP methods spied on and
 * host calls recorded by `hostControl`. Clock, session token, app config and user are set again
 * before each test, so signatures and addresses can be written out exactly.
 */
import { createHash } from 'node:crypto';
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import type { PartnerLink } from '~/core/jumpTypes';
import { navigationService } from '~/core/navigationService';
import { hostControl } from '~/host/control';
import { apiClient } from '~/http/apiClient';
import { preparePartner } from './partners';

const { fuel, cinema, rental, carService } = settings.partners;
/**
 * The empty implementation keeps tests from really navigating.
 */
const goToRoute = jest.spyOn(navigationService, 'goToRoute').mockImplementation();
const post = jest.spyOn(apiClient, 'post');
const get = jest.spyOn(apiClient, 'get');

/**
 * Uses Node's own hash rather than the app's `md5`, so the expected signatures don't depend on the
 * code under test.
 */
const md5 = (text: string) => createHash('md5').update(text).digest('hex');
/**
 * Runs both halves, preparing and opening; `?.` covers partners for which nothing is returned. The
 * opener's own result isn't awaited.
 */
const launchPartner = async (link: PartnerLink) => void (await preparePartner(link))?.();
/**
 * Waits for one timer turn, so promise callbacks already queued have run. Tests need it where the
 * opener reaches the page only after such a callback.
 */
const settled = () => new Promise(resolve => setTimeout(resolve));
const [mobile, userId, title] = ['13800000000', 42, '标题'];
const seconds = 1_700_000_000;

beforeEach(() => {
  jest.clearAllMocks();
  hostControl.reset();
  // The extra 789 ms show that timestamps are cut to whole seconds: 1700000000789 must be sent as
  // 1700000000, or as 1700000000000 where milliseconds are wanted.
  jest.spyOn(Date, 'now').mockReturnValue(seconds * 1000 + 789);
  appStore.token = 'session';
  appStore.appConfig = { ...appStore.appConfig, mini_app: 'gh_1', loadingAnimation: 2 };
  get.mockResolvedValue({ user: { mobile, userId, inviteCode: 'ABC' } });
});

it('opens the fuel page with the partner’s secret code', async () => {
  post.mockResolvedValue('secret-code');
  await launchPartner({ name: 'tuanyou' });
  await settled();
  const { appKey, appSecret, platformId } = fuel;
  // Names and values run together without separators, as in "phone13800000000". The literal 000
  // turns the seconds into milliseconds.
  const text = `app_key${appKey}phone${mobile}platformId${platformId}timestamp${seconds}000tokensession`;
  expect(post).toHaveBeenCalledWith(
    '/services/v3/begin/getSecretCode',
    { app_key: appKey, timestamp: seconds * 1000, platformId, phone: mobile, sign: md5(appSecret + text + appSecret), token: 'session' },
    { baseURL: fuel.apiUrl },
  );
  const page = `${fuel.redirectUrl}/redirection/todo/?platformType=${platformId}&authCode=secret-code`;
  // The 2 is the `loadingAnimation` set before each test.
  expect(hostControl.callsTo('nativeMethod.startGroupBuyOilPage')).toEqual([[page, 2]]);
});

it('never sends the session token to the fuel partner over an open line', async () => {
  // With the sandbox off the fuel address must be https, so this test holds only while the
  // configured one is not.
  const setting = jest.replaceProperty(settings, 'sandbox', false);
  await launchPartner({ name: 'tuanyou' });
  // Restored before the expectation, so that a failing one doesn't leave the changed setting to
  // later tests.
  setting.restore();
  expect(post).not.toHaveBeenCalled();
});

it('opens cinema tickets with the partner’s token', async () => {
  // The order matters: the user is asked for first, the partner's token second.
  get.mockResolvedValueOnce({ user: { mobile, userId } }).mockResolvedValueOnce({ accessToken: 'entry' });
  await launchPartner({ name: 'cinematicket', title });
  const { platformId } = cinema;
  const text = `mobile=${mobile}&nickname=${mobile}&platformId=${platformId}&platformUniqueId=${userId}&timestamp=${seconds}`;
  expect(get).toHaveBeenLastCalledWith(
    '/api/v2/platform/getToken',
    { platformUniqueId: userId, platformId, timestamp: seconds, nickname: mobile, mobile, sign: md5(text + cinema.salt) },
    { baseURL: cinema.apiUrl },
  );
  expect(goToRoute).toHaveBeenCalledWith('linker', { title, link: `${cinema.pageUrl}?token=entry&platformId=${platformId}` });
});

/**
 * Here the mobile number also serves as `platformUniqueId`, unlike the cinema tickets, which send
 * the user id. The empty `redirectUrl` is part of the signed text.
 */
const meal = `mobile=${mobile}&nickname=${mobile}&platformId=${cinema.platformId}&platformUniqueId=${mobile}&redirectUrl=&timestamp=${seconds}`;

it.each([
  ['KFC', { title, link: `${cinema.apiUrl}/api/v3/platform/login?${meal}&sign=${md5(meal + cinema.salt)}` }],
  ['4sbaoyang', { title, link: carService.pageUrl }],
])('opens the page of %s', async (name, page) => {
  await launchPartner({ name, title });
  await settled();
  expect(goToRoute).toHaveBeenCalledWith('linker', page);
});

it('opens the phone cards of a category', async () => {
  get.mockResolvedValueOnce({ user: { mobile } }).mockResolvedValueOnce({ code: 'https://cards.example' });
  await launchPartner({ name: 'phone_card', title, id: 3 });
  await settled();
  // The number goes out empty although the user has one; the link's id becomes the category.
  expect(get).toHaveBeenLastCalledWith('/poster/invite-code', { mobile: '', category: 3 });
  expect(goToRoute).toHaveBeenCalledWith('linker', { title, link: 'https://cards.example', type: 'phone_card' });
});

it.each([
  ['xiaochengxuzhibo', '/pages/pageA/live_list/index?isApp=app&inviteCode=ABC'],
  ['sutingche', '/pages/tab1/index?isSuting=1&inviteCode=ABC'],
  ['zuchongdian', '/pages/powerBank/index/index?isApp=app&inviteCode=ABC'],
])('opens the mini program of %s', async (name, path) => {
  await launchPartner({ name });
  const [call] = hostControl.callsTo('zarqPay.openMiniProgramUserName');
  // Compares only the first four arguments, since `partners.ts` also passes a callback.
  expect(call?.slice(0, 4)).toEqual(['gh_1', path, 0, '']);
});

it.each([
  [{ latitude: 28.2, longitude: 112.9 }, ['28.2', '112.9']],
  [{ latitude: null, longitude: null }, ['null', 'null']],
])('tells the charging service the position %j', async (position, texts) => {
  appStore.userLocalInfo = { name: '', id: 0, ...position };
  await launchPartner({ name: 'kuaidian' });
  expect(hostControl.callsTo('nativeMethod.fastChargeETC')).toEqual([[mobile, ...texts]]);
});

it('opens the rentals in Alipay, and nothing where Alipay is missing', async () => {
  await expect(launchPartner({ name: 'zulin' })).resolves.toBeUndefined();
  expect(hostControl.callsTo('app.openURL')).toEqual([[`alipays://platformapi/startapp?appId=${rental.alipayAppId}`]]);
});

it('does nothing for partners that the deployment or the app does not know', async () => {
  // The change reaches `partners.ts` because both files hold the same settings object, and `isOn`
  // reads the address at each call.
  const setting = jest.replaceProperty(carService, 'pageUrl', '');
  // A partner switched off by its empty address, an unknown name, a name that every object
  // inherits, and no name at all.
  for (const name of ['4sbaoyang', 'other', 'constructor', undefined]) await launchPartner({ name });
  setting.restore();
  // Refusal comes before the user is even asked for.
  expect(get).not.toHaveBeenCalled();
  expect(goToRoute).not.toHaveBeenCalled();
});
