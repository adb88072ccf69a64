/** The fields of the sign-in forms; each key is also the value's name on the wire. */
export const FIELD = {
  MOBILE: 'mobile',
  SMS_CODE: 'sms_code',
  PWD: 'password',
  INVITE_CODE: 'invite_code',
  USER_NAME: 'username',
} as const;

export type FieldKey = (typeof FIELD)[keyof typeof FIELD];
export type FieldValues = Record<FieldKey, string>;

interface FieldRule {
  /** Most fields accept the empty text: a form rules it out separately, so that nothing is blamed before it is typed. */
  validator: (value: string) => boolean;
  /** Shown under the field when its value fails. */
  tip: string;
}

const emptyOr = (pattern: RegExp) => (value: string) => value === '' || pattern.test(value);

export const fieldRules: Record<FieldKey, FieldRule> = {
  mobile: { validator: emptyOr(/\d{11}/), tip: '请输入正确的手机号' },
  sms_code: { validator: emptyOr(/^\d{4}$/), tip: '请输入有效的验证码' },
  password: { validator: emptyOr(/^[^\s\u4e00-\u9fff]{6,12}$/), tip: '密码必须是6-12位的数字、英文和符号组合' },
  username: { validator: value => value !== '', tip: '请输入正确的用户名' },
  invite_code: { validator: value => value.length >= 5, tip: '' },
};

export const getTip = (key: FieldKey, value: string) => (fieldRules[key].validator(value) ? '' : fieldRules[key].tip);

/** A mobile number as it is shown: 138 0000 0000. */
export function groupMobile(digits: string) {
  if (digits.length < 4 || digits.length > 11) return digits;
  return [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7)].filter(Boolean).join(' ');
}
