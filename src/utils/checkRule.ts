const rules = {
  MobileLength: /^\d{11}$/,
  Mobile: /^1\d{10}$/,
  codeLength: /^\d{6}$/,
  RealName: /^[\u4e00-\u9fa5 ]{2,10}$/,
  Mail: /^[A-Za-z\d_.-]+@([A-Za-z\d-]+\.)+[A-Za-z\d]{2,}$/,
  /** By its form and date alone; `checkIdCard` also checks its last character. */
  IdCard: /^[1-9]\d{5}(19\d\d|20[01]\d)(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/,
  Chinese: /^[\u4e00-\u9fff]$/,
  Number: /^[\d-]\d*(\.\d+)?$/,
  /** A mobile number or a mail address. */
  ZfbAccount: /^(1[3-9]\d{9}|[A-Za-z\d._-]*@[A-Za-z\d.-]{1,10}\.[A-Za-z\d]{1,20})$/,
  Price: /^(0|[1-9]\d*)(\.\d{0,2})?$/,
  BankAccount: /^[1-9]\d{14,18}$/,
};

export type RuleName = keyof typeof rules;

/** Whether a form's value is what the rule asks for. Nothing passes no rule. */
export const checkRule = (value: string | number | null | undefined, rule: RuleName) => rules[rule].test(String(value ?? ''));
