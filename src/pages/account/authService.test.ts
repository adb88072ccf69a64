/*
 * Checks authService from the request to the end of the sign-in, with a fake server in place of
 * the network. Toasts and the reset to the main route are mocked to write into one shared list,
 * done, so a test can compare what happened and in which order. Each test starts from an emptied
 * list, no token and a sign-in route on screen, then compares the requests, the stored state and
 * that list.
 */
import { appStore } from '~/core/appStore';
import { navigationRef } from '~/core/navigationRef';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { hostControl } from '~/host/control';
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { userStore } from '~/stores/userStore';
import { failureText } from '~/utils/failureText';
import { authService } from './authService';

const done: string[] = [];
jest.spyOn(Toast, 'show').mockImplementation(text => void done.push(`toast ${text}`));
// Goes through the mocked show, so a handled error lands in done as a "toast" entry.
jest.spyOn(Toast, 'errorHandle').mockImplementation(error => Toast.show(failureText(error)));
jest.spyOn(Toast, 'successShow').mockImplementation((text = '登录成功') => void done.push(`success ${text}`));
jest.spyOn(navigationService, 'resetMain').mockImplementation(() => void done.push('reset'));

/**
 * Stands for the navigator with a single route: with "phoneLogin" the sign-in counts as open, with
 * "App" as left.
 */
const onScreen = (name: string) => ({ isReady: () => true, getRootState: () => ({ routes: [{ name }] }) }) as never;
const pathOf = ({ url }: SentRequest) => new URL(url).pathname;
const bodyOf = (request?: SentRequest) => Object.fromEntries(new URLSearchParams(String(request?.body)));
/**
 * A timer runs after the pending promise callbacks. The push id report isn't awaited by the login,
 * so tests that look at it must wait here.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));

/** Answers everything but the refused paths. */
const serve = (...refused: string[]) =>
  fakeServer(request => {
    // 4001 is also the code that noAccount recognises.
    if (refused.includes(pathOf(request))) return { body: { code: 4001, message: '不行' } };
    return reply(pathOf(request) === '/ucenter' ? { user: { mobile: '13800000001' } } : { api_token: 't-1' });
  });

const sms = { mobile: '13800000001', sms_code: '1234' };

beforeEach(() => {
  // Emptied in place, because the mocks write to this same array.
  done.length = 0;
  hostControl.reset();
  // Without a stored token, openOnce can't reuse a session remembered from an earlier test, as it
  // compares the two tokens.
  appStore.clearLocal();
  navigationRef.current = onScreen('phoneLogin');
  appStore.isLoadAd = false;
});

it('completes a login: token, user, push id, message, main route', async () => {
  const sent = serve();
  await expect(authService.doLoginBySms(sms)).resolves.toEqual({ api_token: 't-1' });
  await settle();
  expect(bodyOf(sent[0])).toMatchObject({ ...sms, category: 'sms_code' });
  expect([appStore.token, appStore.isLoadAd, userStore.userinfo.user.mobile]).toEqual(['t-1', true, '13800000001']);
  expect(done).toEqual(['success 登录成功', 'reset']);
  const push = sent.find(request => pathOf(request) === '/tbk/jpush/registerid');
  // Proves the order in doLogin: the report starts before the token is saved, but asks the phone
  // first and so is sent with the new token.
  expect(push?.headers['X-Api-Key']).toBe('t-1');
});

it('leaves a user who has gone on from the sign-in where they are', async () => {
  serve();
  const login = authService.doLoginByPwd({ mobile: '13800000001', password: 'abc123' });
  // The route changes while the login is still running. The token and the message still come, but
  // leaveSignIn makes no reset.
  navigationRef.current = onScreen('App');
  await login;
  expect([appStore.token, done]).toEqual(['t-1', ['success 登录成功']]);
});

it('only asks when the caller completes the login', async () => {
  const sent = serve();
  await expect(authService.doLoginBySms(sms, { directed: true })).resolves.toEqual({ api_token: 't-1' });
  await settle();
  // A directed login ends after its one request: nothing is stored, loaded or shown.
  expect([appStore.token, sent.length, done]).toEqual(['', 1, []]);
});

it('tells the one-tap endpoint the system, in its own spelling', async () => {
  const sent = serve();
  await authService.doLoginBySy({ access_token: 'sy-1' });
  expect(pathOf(sent[0] as SentRequest)).toBe('/auth/shanyan');
  expect(bodyOf(sent[0])).toMatchObject({ plantform: 'android', category: 'shanyan', access_token: 'sy-1' });
});

// The token differs because it is saved between the two requests: a refused login leaves it empty,
// a refused user record comes after "t-1" was stored. Both reject before any message or reset.
it.each([
  ['no account', '/auth/login', ''],
  ['no user record', '/ucenter', 't-1'],
])('rejects a login with %s and stays on the screen', async (_, refused, token) => {
  serve(refused);
  await expect(authService.doLoginByPwd({ mobile: '1', password: 'abc123' })).rejects.toMatchObject({ message: '不行' });
  expect([appStore.token, done]).toEqual([token, []]);
});

it.each([
  ['a phone without a push id', null, []],
  ['a refused push id', 'id', ['/tbk/jpush/registerid']],
])('signs in on %s without a word about it', async (_, id, refused) => {
  hostControl.answer('push.registrationId', id);
  const sent = serve(...refused);
  await authService.doLoginByWx({ union_id: 'wx-1' });
  await settle();
  expect(done).toEqual(['success 登录成功', 'reset']);
  // With a null id no report is sent at all; with "id" it is sent, refused and swallowed.
  expect(sent.map(pathOf).includes('/tbk/jpush/registerid')).toBe(id !== null);
});

describe('registering', () => {
  it('ends like a login, but leaves the splash ad due', async () => {
    const sent = serve();
    await expect(authService.doRegister({ ...sms, invite_code: 'A1B2C3', unionid: 'wx-2' })).resolves.toEqual({ api_token: 't-1' });
    // The id goes out under both spellings; without a unionid the union_id key is left out
    // altogether, as the next test checks.
    expect(bodyOf(sent[0])).toMatchObject({ invite_code: 'A1B2C3', unionid: 'wx-2', union_id: 'wx-2' });
    expect([appStore.token, appStore.isLoadAd, done]).toEqual(['t-1', false, ['success 注册成功', 'reset']]);
  });

  it('shows a refusal and resolves with nothing', async () => {
    const sent = serve('/user/register');
    await expect(authService.doRegister(sms)).resolves.toBeUndefined();
    expect(bodyOf(sent[0])).not.toHaveProperty('union_id');
    expect([appStore.token, done]).toEqual(['', ['toast 不行']]);
  });

  // Unlike in a login, a failed load of the record is swallowed here, since the account already
  // exists.
  it('stays a success when the user record cannot be loaded', async () => {
    serve('/ucenter');
    await expect(authService.doRegister(sms)).resolves.toEqual({ api_token: 't-1' });
    expect(done).toEqual(['success 注册成功', 'reset']);
  });
});

it('keeps only the newest invite-code check', async () => {
  serve();
  const first = authService.checkInviteCode('TEST0');
  const second = authService.checkInviteCode('TEST01');
  // The second call aborts the first one's request, so the first must reject even though the
  // server would answer it.
  await expect(first).rejects.toBeDefined();
  await expect(second).resolves.toBeDefined();
});
