/*
 * Turns a route name into the props of one shared AuthForm. The forms table holds a builder per
 * route, which gets the route's params and the screen handle and returns the fields, the SMS type
 * and the submit action. A registration begun elsewhere travels in reqParam, so that the
 * invite-code and mobile-binding forms can complete it with what the user types.
 */
import { SMS_TYPE } from '~/config/constants';
import type { ScreenProps } from '~/core/routeTypes';
import { type Screen, useScreen } from '~/core/useScreen';
import type { WxUser } from '~/native/wxGrant';
import { AuthForm, type AuthFormProps } from './AuthForm';
import { authService, type Registration } from './authService';
import { FIELD } from './form/fieldRules';
import { bindMobile, loginBySms, registerOrAskInvite } from './signInFlows';

const { MOBILE, SMS_CODE, PWD, INVITE_CODE } = FIELD;

/**
 * A mobile that isn't empty both fills and locks the field of the password forms; without one the
 * field starts empty and editable.
 */
interface FormParams {
  /** Of a registration that has begun on another screen. */
  reqParam?: Registration;
  wxInfo?: WxUser;
  mobile?: string;
}

/** For a signed-in user: the mobile number is the account's own. */
const newPassword = ({ mobile = '' }: FormParams, screen: Screen): AuthFormProps => ({
  fields: [MOBILE, SMS_CODE, PWD],
  fieldsValue: [mobile],
  fieldsDisabled: [mobile !== ''],
  smsType: SMS_TYPE.RESET_PWD,
  onSubmit: authService.doSetPwdByReset,
  submitSuccess: () => screen.close(),
});

/** What each screen asks for, and what it does with the answer. */
const forms = {
  phoneLogin: () => ({
    fields: [MOBILE, SMS_CODE],
    smsType: SMS_TYPE.LOGIN,
    noticeText: '首次用手机号登录将自动为您注册',
    showLoginMethod: true,
    onSubmit: loginBySms,
  }),
  pwdLogin: () => ({ fields: [MOBILE, PWD], needForgetPwdBtn: true, onSubmit: authService.doLoginByPwd }),
  register: () => ({
    fields: [MOBILE, SMS_CODE, PWD, INVITE_CODE],
    smsType: SMS_TYPE.REGISTER,
    onSubmit: authService.doRegister,
  }),
  inviteCode: ({ reqParam }) => ({
    fields: [INVITE_CODE],
    // The values hold just the invite code; reqParam brings the rest and wins on a shared key. A
    // refusal doesn't reject here, because doRegister has already shown it and resolves with
    // undefined.
    onSubmit: async values => void (await authService.doRegister({ ...values, ...reqParam })),
  }),
  forgetPwd: (_, screen) => ({
    fields: [MOBILE, SMS_CODE, PWD],
    smsType: SMS_TYPE.FORGET_PWD,
    onSubmit: authService.doSetPwdByForget,
    submitSuccess: () => screen.close(),
  }),
  settingPwd: newPassword,
  ChangingPwdPage: newPassword,
  bindMobile: ({ reqParam, wxInfo = {} }) => ({
    fields: [MOBILE, SMS_CODE],
    smsType: SMS_TYPE.BIND_PHONE,
    noticeText: '为了您的账号安全，请先绑定手机号码',
    onSubmit: async ({ mobile, sms_code }) => {
      const isNew = await bindMobile({ mobile, sms_code }, wxInfo);
      // Here the typed number and code come after reqParam and so replace older ones in it. For a
      // user who isn't new, binding is the last step.
      if (isNew) await registerOrAskInvite({ ...reqParam, mobile, sms_code, category: 'wechat', unionid: wxInfo.unionid });
    },
  }),
} satisfies Record<string, (params: FormParams, screen: Screen) => AuthFormProps>;

export type FormRoute = keyof typeof forms;

/** Every sign-in screen that is a form; the route's name tells which. */
export default function SignInFormScreen({ route }: ScreenProps<Record<FormRoute, FormParams | undefined>, FormRoute>) {
  const screen = useScreen();
  const form: (params: FormParams, screen: Screen) => AuthFormProps = forms[route.name];
  // A route opened without params gets an empty object, since several builders destructure their
  // first argument.
  return <AuthForm {...form(route.params ?? {}, screen)} />;
}
