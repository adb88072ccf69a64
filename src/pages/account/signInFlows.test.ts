/*
 * Runs the sign-in flows through the real services and stores against a fake server and a fake
 * host. Only navigation and toasts are replaced by spies, so a test reads the outcome from the
 * requests sent, the routes opened and the words shown. Code 4001 from the login stands for a
 * number or WeChat user without an account; the other codes are plain refusals.
 */
import { appStore } from '~/core/appStore';
import { navigationRef } from '~/core/navigationRef';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { hostControl } from '~/host/control';
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { failureText } from '~/utils/failureText';
import { bindMobile, loginBySms, loginByWechat, registerOrAskInvite } from './signInFlows';

jest.spyOn(navigationService, 'resetMain').mockImplementation();
const openRoute = jest.spyOn(navigationService, 'goToRoute').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
// Errors end in the same spy as plain messages, so counting the calls of show covers both.
jest.spyOn(Toast, 'errorHandle').mockImplementation(error => Toast.show(failureText(error)));

const onSignIn = {
  isReady: () => true,
  getCurrentRoute: () => undefined, // of `topScreen`
  getRootState: () => ({ routes: [{ name: 'phoneLogin' }] }),
} as never;

const pathOf = ({ url }: SentRequest) => new URL(url).pathname;
/**
 * Reads the form fields of the first request to a path. If there was none, the text "undefined" is
 * parsed and holds none of the expected fields, so the comparison fails.
 */
const fieldsOf = (requests: SentRequest[], path: string) =>
  Object.fromEntries(new URLSearchParams(String(requests.find(request => pathOf(request) === path)?.body)));

/** Every path succeeds but those given here with the code that they are refused with. */
const serve = (refused: Record<string, number> = {}) =>
  fakeServer(request => {
    // A refusal carries its code in the body. Each other path gets the same answer, with a token
    // and an empty user, which is enough for every step of the flows.
    const code = refused[pathOf(request)];
    return code ? { body: { code, message: '不行' } } : reply({ api_token: 't-1', user: {} });
  });

const entry = { mobile: '13900000009', sms_code: '1234' };
const wxUser = { unionid: 'wx-2', nickname: '禾' };

beforeEach(() => {
  // Forgets the recorded calls but keeps the replaced implementations, which are set only once
  // above.
  jest.clearAllMocks();
  hostControl.reset();
  appStore.clearLocal();
  navigationRef.current = onSignIn;
  // With type 1 an invite code is asked for. The tests that register at once set 2 themselves, and
  // this puts it back.
  appStore.appConfig.register_invitation_type = 1;
});

describe('a mobile without an account', () => {
  it('is asked for an invite code', async () => {
    const sent = serve({ '/auth/login': 4001 });
    await loginBySms(entry);
    expect(openRoute).toHaveBeenCalledWith('inviteCode', { reqParam: { ...entry, category: 'sms' } });
    // Only the login was sent: the registration has to wait for the invite code, so mobile and SMS
    // code travel on as route parameters.
    expect(sent).toHaveLength(1);
  });

  // The type can arrive as a number or as text, and both must count the same.
  it.each([2, '2'])('registers at once with type %p', async type => {
    appStore.appConfig.register_invitation_type = type as number;
    const sent = serve({ '/auth/login': 4001 });
    await loginBySms(entry);
    expect(fieldsOf(sent, '/user/register')).toMatchObject({ ...entry, category: 'sms', invite_code: '' });
    expect(navigationService.resetMain).toHaveBeenCalledTimes(2);
    expect(openRoute).not.toHaveBeenCalled();
  });

  it('starts signing in anew after a refused registration', async () => {
    appStore.appConfig.register_invitation_type = 2;
    serve({ '/user/register': 422 });
    // doRegister has to resolve even when it is refused; if it threw, registerOrAskInvite would
    // never reach leaveSignIn and the user would stay on a used-up form.
    await registerOrAskInvite({ access_token: 'sy-9', category: 'shanyan' });
    expect(navigationService.resetMain).toHaveBeenCalledTimes(1);
  });
});

// The first try passes the login and fails at "/ucenter". In the second the login would be
// refused, so success proves that it wasn't asked again. The code 6789 appears in no other test,
// so a remembered login can't help one of them.
it('repeats a failed step after the login without the code, which counts once', async () => {
  const login = { mobile: '13900000009', sms_code: '6789' };
  serve({ '/ucenter': 422 });
  await expect(loginBySms(login)).rejects.toMatchObject({ message: '不行' });
  serve({ '/auth/login': 422 });
  await loginBySms(login);
  expect(navigationService.resetMain).toHaveBeenCalled();
});

it('leaves every other refusal to the form', async () => {
  serve({ '/auth/login': 422 });
  await expect(loginBySms(entry)).rejects.toMatchObject({ message: '不行' });
  await expect(bindMobile(entry, wxUser)).rejects.toMatchObject({ message: '不行' });
});

describe('binding a mobile to a WeChat user', () => {
  it('signs in first, so that the binding is the account’s', async () => {
    const sent = serve();
    // False means that the number has an account and the binding is done; true would send the user
    // on to register.
    await expect(bindMobile(entry, wxUser)).resolves.toBe(false);
    expect(fieldsOf(sent, '/auth/login')).toMatchObject({ sms_code_category: 'bind_phone' });
    expect(fieldsOf(sent, '/weixin/bind')).toMatchObject({ union_id: 'wx-2', nickname: '禾' });
    // The header shows that the token was saved between the login and the binding. Without that
    // order the binding would go out without the user's key.
    expect(sent.find(request => pathOf(request) === '/weixin/bind')?.headers['X-Api-Key']).toBe('t-1');
    expect(navigationService.resetMain).toHaveBeenCalled();
  });

  // The same code 4001 means "no account" only when the login gives it. From the binding it is an
  // error like others, as that call stands outside the try block, and the token saved before it
  // remains.
  it('tells a new number from a failed binding', async () => {
    serve({ '/auth/login': 4001 });
    await expect(bindMobile(entry, wxUser)).resolves.toBe(true);
    serve({ '/weixin/bind': 4001 });
    await expect(bindMobile(entry, wxUser)).rejects.toMatchObject({ message: '不行' });
    expect(appStore.token).toBe('t-1');
  });

  // Here the login succeeded and the binding failed. The repeat skips the login, which would now
  // be refused, and sends just the binding again.
  it('repeats a failed binding without the code, which counts once', async () => {
    serve({ '/weixin/bind': 500 });
    await expect(bindMobile({ mobile: '13900000009', sms_code: '5678' }, wxUser)).rejects.toMatchObject({ message: '不行' });
    serve({ '/auth/login': 422 });
    await expect(bindMobile({ mobile: '13900000009', sms_code: '5678' }, wxUser)).resolves.toBe(false);
  });
});

describe('signing in with WeChat', () => {
  // Both cases end before the first request. The second sets no answer for isInstall and so relies
  // on the fake host saying that WeChat is there.
  it.each<[string, string, unknown, string]>([
    ['is missing', 'toviShare.isInstall', false, '您当前未安装微信'],
    ['is left', 'toviShare.auth', [2, {}], '已取消微信登录'],
  ])('ends with a word when WeChat %s', async (_, call, answer, message) => {
    hostControl.answer(call, answer);
    const sent = serve();
    await loginByWechat();
    expect(toast.mock.calls).toEqual([[message]]);
    expect(sent).toHaveLength(0);
  });

  // The number form opens only if the login answers 4001 and the profile is then accepted. In the
  // other rows one toast is shown and no route is opened.
  it.each([
    ['goes on to the mobile number', { '/auth/login': 4001 }, true],
    ['stops when the profile is refused', { '/auth/login': 4001, '/weixin/oauth': 500 }, false],
    ['stops when the login is refused', { '/auth/login': 500 }, false],
  ])('%s', async (_, refused, opens) => {
    hostControl.answer('toviShare.auth', [0, { openid: 'o-1', unionid: 'wx-2', name: '禾' }]);
    serve(refused);
    await loginByWechat();
    // The host's openid and name have become open_id and nickname by the time they reach the next
    // form.
    const wxInfo = expect.objectContaining({ open_id: 'o-1', unionid: 'wx-2', nickname: '禾' });
    expect(openRoute.mock.calls).toEqual(opens ? [['bindMobile', { reqParam: { open_id: 'o-1' }, wxInfo }]] : []);
    expect(toast).toHaveBeenCalledTimes(opens ? 0 : 1);
  });
});
