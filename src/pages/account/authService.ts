import { LOGIN_TYPE, noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { signInWatch } from '~/core/signInWatch';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { apiClient } from '~/http/apiClient';
import type { RequestOptions } from '~/http/types';
import { getPushId } from '~/native/nativeBridge';
import { uploadRegistionId } from '~/services/pushRegistration';
import { userStore } from '~/stores/userStore';
import { serverFault } from '~/utils/failureText';

export interface LoginResult {
  /** The session token. */
  api_token: string;
}

export interface InviterInfo {
  avatar?: string;
  username?: string;
}

interface LoginOptions {
  /** Only ask the server: the caller completes the sign-in. */
  directed?: boolean;
}

export interface Registration {
  /** The way in that found no account; none on the registration form. */
  category?: 'sms' | 'wechat' | 'shanyan';
  mobile?: string;
  sms_code?: string;
  password?: string;
  invite_code?: string;
  /** Of the WeChat user. */
  open_id?: string;
  unionid?: string;
  /** Of the carrier's one-tap login. */
  access_token?: string;
}

interface NewPassword {
  mobile: string;
  sms_code: string;
  password: string;
}

const oneTap = 'shanyan';

/** What the login endpoints answer for credentials that have no account yet. */
export const noAccount = (error: unknown) => Number((error as { code?: number | string } | undefined)?.code) === 4001;

/** Tells the server where to push to. A phone without an id, and any failure, must not disturb the sign-in. */
async function reportPushId() {
  try {
    await uploadRegistionId(await getPushId());
  } catch {}
}

/** The newest login, until its way in has ended. */
let opened: { key: string; result: LoginResult } | undefined;

/** Goes on from the sign-in. Who has left it meanwhile stays where they are. */
export function leaveSignIn() {
  if (signInWatch.isOpen()) navigationService.resetMain();
}

/** How every way in ends, once the token is stored and the user's record loaded. */
export function enterSignedIn(message?: string) {
  opened = undefined; // it holds a code or a password
  void userStore.refreshUn_read_count();
  Toast.successShow(message);
  leaveSignIn();
}

/** An answer without a token must not count as a session. */
async function openSession(path: string, params: object, config?: RequestOptions): Promise<LoginResult> {
  const result = await apiClient.post<LoginResult | undefined>(path, params, config);
  if (!result?.api_token) throw { message: serverFault };
  return result;
}

type LoginParams = { category: string; [field: string]: string };

/** A code counts once: when only a later step has failed, the next press goes on with the session that this one opened. */
async function openOnce(params: LoginParams) {
  const key = JSON.stringify(params);
  if (opened?.key === key && opened.result.api_token === appStore.token) return opened.result;
  const result =
    params.category === oneTap
      ? await openSession('/auth/shanyan', { plantform: hostApp.os, ...params }, { loading: true })
      : await openSession('/auth/login', params, { loading: true });
  opened = { key, result };
  return result;
}

async function doLogin(params: LoginParams, { directed = false }: LoginOptions = {}) {
  const result = await openOnce(params);
  if (directed) return result;

  void reportPushId(); // asks the phone first, so that it goes out with the new token
  appStore.saveToken(result.api_token);
  await userStore.getUserCenter();
  appStore.doLoadAd();
  enterSignedIn();
  return result;
}

/** Resolves with nothing when it fails; the user has then seen why. */
async function doRegister(params: Registration): Promise<LoginResult | undefined> {
  try {
    const union = params.unionid === undefined ? {} : { union_id: params.unionid };
    const result = await openSession('/user/register', { ...params, ...union });
    appStore.saveToken(result.api_token);
    // The account exists from here on; the personal page loads the record again.
    await userStore.getUserCenter().catch(noop);
    enterSignedIn('注册成功');
    return result;
  } catch (error) {
    Toast.errorHandle(error);
    return undefined;
  }
}

async function setPassword(path: string, params: NewPassword, done: string) {
  const answer = await apiClient.post(path, params);
  Toast.show(done);
  return answer;
}

let inviteCheck: AbortController | undefined;

/** Signing in and registering. A success ends on the main route with the user's token stored. */
export const authService = {
  doLogin,
  doLoginBySms: (params: { mobile: string; sms_code: string; sms_code_category?: string }, options?: LoginOptions) =>
    doLogin({ category: LOGIN_TYPE.SMS, ...params }, options),
  doLoginByPwd: (params: { mobile: string; password: string }) => doLogin({ category: LOGIN_TYPE.PWD, ...params }),
  doLoginByWx: (params: { union_id: string }) => doLogin({ category: LOGIN_TYPE.WX, ...params }),
  doLoginBySy: (params: { access_token: string }) => doLogin({ category: oneTap, ...params }),
  doRegister,

  doSetPwdByForget: (params: NewPassword) => setPassword('/user/forget-password', params, '密码修改成功'),
  doSetPwdByReset: (params: NewPassword) => setPassword('/user/set-password', params, '密码设置成功'),
  doSendSms: (params: { category?: string; mobile: string }) => apiClient.post('/sms/send', params),

  /** Who owns an invite code. A newer check cancels the pending one. */
  checkInviteCode(code: string) {
    inviteCheck?.abort();
    inviteCheck = new AbortController();
    return apiClient.get<InviterInfo>('/invite-code/check', { invite_code: code }, { signal: inviteCheck.signal });
  },
};
