import { observable } from 'mobx';
import { createRef } from 'react';
import type { SmsCodeButtonHandle } from '~/component/sms/SmsCodeButton';
import { Toast } from '~/feedback/Toast';
import { withAsyncLock } from '~/utils/asyncLock';
import { isRecord } from '~/utils/checks';
import { authService } from '../authService';
import { FIELD, type FieldKey, type FieldValues, fieldRules, getTip } from './fieldRules';
import type { FieldError } from './loginInputs';

/** A button that the form switches on. */
export interface SubmitButtonHandle {
  active(): void;
  inactive(): void;
}

export interface FieldFormOptions {
  fields?: readonly FieldKey[];
  /** Initial values by position; read once. */
  fieldsValue?: readonly string[];
  /** The SMS category of its code button. */
  smsType?: string;
}

/** What a sign-in form holds: the values, their errors, and when its buttons can be pressed. */
export class FieldForm {
  readonly fields: readonly FieldKey[];
  readonly smsType?: string;
  readonly values = {} as FieldValues;
  readonly errors = {} as Record<FieldKey, FieldError>;
  readonly smsButton = createRef<SmsCodeButtonHandle>();
  readonly submitButton = createRef<SubmitButtonHandle>();

  constructor({ fields = [], fieldsValue = [], smsType }: FieldFormOptions) {
    this.fields = fields;
    this.smsType = smsType;
    fields.forEach((key, index) => {
      this.values[key] = fieldsValue[index] ?? '';
      this.errors[key] = observable({ error: '' });
    });
  }

  /** The fields that must hold a valid value before the form can be sent. */
  get requiredFields() {
    return this.fields;
  }

  /** Another condition on sending the form. */
  get allowed() {
    return true;
  }

  private isFilled(key: FieldKey) {
    return this.values[key] !== '' && fieldRules[key].validator(this.values[key]);
  }

  /** Switches the buttons. The submit button stays on once it was: a press then tells what is missing. */
  checkActive() {
    const required = this.requiredFields;
    if (required.includes(FIELD.MOBILE)) this.smsButton.current?.setupDisabled(!this.isFilled(FIELD.MOBILE));
    if (this.allowed && required.every(key => this.isFilled(key))) this.submitButton.current?.active();
  }

  change(key: FieldKey, value: string) {
    this.values[key] = value;
    this.checkActive();
  }

  /** The invite code has a preview in place of an error line. */
  leave(key: FieldKey) {
    if (key !== FIELD.INVITE_CODE) this.errors[key].error = getTip(key, this.values[key]);
  }

  /** Resolves true when a code is on its way. */
  sendCode = async () => {
    try {
      await authService.doSendSms({ category: this.smsType, mobile: this.values.mobile });
      Toast.show('验证码发送成功');
      return true;
    } catch (error) {
      this.showFormErrors(error);
      return false;
    }
  };

  /** Shows a failure. A server may refuse with one text for each field at fault. */
  showFormErrors(error: unknown) {
    const { message } = (error ?? {}) as { message?: unknown };
    if (!isRecord(message)) {
      Toast.errorHandle(error);
      return;
    }
    for (const [key, text] of Object.entries(message as Partial<FieldValues>)) {
      if (key === FIELD.INVITE_CODE) Toast.show(text);
      else if (this.errors[key as FieldKey]) this.errors[key as FieldKey].error = text;
    }
  }

  /** Hands the values to an action, unless the last one still runs. */
  submit = withAsyncLock((action: (values: FieldValues) => unknown) =>
    action(Object.fromEntries(this.fields.map(key => [key, this.values[key]])) as FieldValues),
  );
}
