import { AuthPageName } from '~/config/pageNames';
import { hasInviteCodes } from '~/core/appConfig';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { topScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { isAppInstalled } from '~/native/ToviShare';
import { type WxUser, wxGrant } from '~/native/wxGrant';
import { wxBindApi } from '~/services/wxBindApi';
import { userStore } from '~/stores/userStore';
import { authService, enterSignedIn, leaveSignIn, noAccount, type Registration } from './authService';

export const needTick = '请勾选协议～';

/** New users register without an invite code; the server also sends the number as text. */
export const registersAtOnce = () => !hasInviteCodes(appStore.appConfig);

/** Goes on from a login that found no account. `atOnce` is sent only where no invite code is asked for. */
export async function registerOrAskInvite(reqParam: Registration, atOnce: Registration = {}) {
  if (!registersAtOnce()) return navigationService.goToRoute(AuthPageName.InviteCode, { reqParam });
  await authService.doRegister({ ...reqParam, ...atOnce });
  // After a refusal this leads back to the start of signing in.
  leaveSignIn();
}

export interface MobileAndCode {
  mobile: string;
  sms_code: string;
}

export async function loginBySms({ mobile, sms_code }: MobileAndCode) {
  try {
    await authService.doLoginBySms({ mobile, sms_code });
  } catch (error) {
    if (!noAccount(error)) throw error;
    await registerOrAskInvite({ mobile, sms_code, category: 'sms' }, { invite_code: '' });
  }
}

/** Ties a WeChat user to the account of a mobile number. Resolves true when the number has none. */
export async function bindMobile({ mobile, sms_code }: MobileAndCode, { unionid, nickname }: WxUser) {
  try {
    const login = { mobile, sms_code, sms_code_category: 'bind_phone' };
    const { api_token } = await authService.doLoginBySms(login, { directed: true });
    appStore.saveToken(api_token); // the binding is the signed-in user's
  } catch (error) {
    if (!noAccount(error)) throw error;
    return true;
  }
  await wxBindApi.bindWx({ union_id: unionid, nickname });
  await userStore.getUserCenter();
  enterSignedIn('微信绑定成功');
  return false;
}

/** Signs in with the phone's WeChat user. One without an account goes on to give a mobile number. */
export async function loginByWechat() {
  if (!(await isAppInstalled('wechat'))) return Toast.show('您当前未安装微信');
  const screen = topScreen();
  try {
    const wxInfo = await wxGrant();
    try {
      await authService.doLoginByWx({ union_id: wxInfo.unionid ?? '' });
    } catch (error) {
      if (!noAccount(error)) throw error;
      await wxBindApi.postWxInfo(wxInfo);
      if (screen.isOnTop()) navigationService.goToRoute(AuthPageName.BindMobile, { reqParam: { open_id: wxInfo.open_id }, wxInfo });
    }
  } catch (error) {
    Toast.errorHandle(error);
  }
}
