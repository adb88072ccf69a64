/*
 * Builds the route table of the sign-in pages. The forms share one screen, loaded when first
 * needed, and differ in route name, title and header; the one-tap login and the user agreement
 * have entries of their own.
 */
import { linkedRoute } from '~/component/browser/webPageRoutes';
import { settings } from '~/config/settings';
import type { RouteEntry } from '~/core/routeTypes';
import type { FormRoute } from './SignInFormScreen';
import { signInHeader, withRegisterButton } from './SignInHeader';

/**
 * The options are spread last, so a route can override the common header and even its title.
 */
const form = (title: string, options = {}): RouteEntry => ({
  load: () => import('./SignInFormScreen'),
  options: { ...signInHeader, title, ...options },
});

/**
 * Typed by FormRoute, so a form without a route doesn't compile.
 */
const forms: Record<FormRoute, RouteEntry> = {
  phoneLogin: form('手机验证码登录', withRegisterButton),
  pwdLogin: form('密码登录', withRegisterButton),
  register: form('新用户注册'),
  inviteCode: form('填写邀请码'),
  forgetPwd: form('忘记密码'),
  settingPwd: form('设置密码'),
  ChangingPwdPage: form('修改密码'),
  bindMobile: form('绑定手机号'),
} satisfies Record<string, RouteEntry>;

/** No address in a browser may ever stand for these routes: their parameters hold codes and tokens. */
export const SignInRouteMap = {
  ...forms,
  sxLogin: { load: () => import('./OneTapLogin'), options: { ...signInHeader, title: '' } },
  userAgreement: linkedRoute({ title: '用户协议', link: settings.webPages.userAgreement }),
} satisfies Record<string, RouteEntry>;
