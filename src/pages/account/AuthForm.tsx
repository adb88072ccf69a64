/*
 * Builds a sign-in form from options and runs its submission. The props not used here go to an
 * `AuthFormState`, which lives as long as the component and supplies the fields, the invite
 * settings and the submit button's ref. A press goes from `submit` through `form.submit` to
 * `send`, which checks the agreement tick, awaits `onSubmit` and then reports success or shows the
 * error in the form. The tick is in `appStore`, so the agreement line, the other sign-in methods
 * and `send` all read the same value.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FormScroll } from '~/component/views/FormScroll';
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { Text } from '~/theme/Text';
import { AuthFormState } from './form/AuthFormState';
import type { FieldFormOptions } from './form/FieldForm';
import { FormFields } from './form/FormFields';
import { FIELD, type FieldValues } from './form/fieldRules';
import { InviterBox } from './form/InviterBox';
import { SubmitButton } from './form/submitButtons';
import { ForgetButton, LoginMethod, NoticeBar, TreatyText } from './LoginWidgets';
import { needTick } from './signInFlows';

export interface AuthFormProps extends FieldFormOptions {
  /** Read-only fields by position. */
  fieldsDisabled?: readonly boolean[];
  /**
   * An empty text, the default, draws no bar.
   */
  noticeText?: string;
  showTreaty?: boolean;
  needForgetPwdBtn?: boolean;
  showLoginMethod?: boolean;
  /** May return a promise. A value that it yields goes to `submitSuccess`. */
  onSubmit?: (values: FieldValues) => unknown;
  /**
   * Isn't called when `onSubmit` yields nothing or another falsy value. An `onSubmit` that
   * finishes the flow itself can therefore simply return nothing.
   */
  submitSuccess?: (result: unknown, values: FieldValues) => void;
}

/** The form behind every sign-in screen. */
export const AuthForm = observer(function AuthForm({
  fieldsDisabled,
  noticeText = '',
  showTreaty = true,
  needForgetPwdBtn = false,
  showLoginMethod = false,
  onSubmit = () => {},
  submitSuccess = () => {},
  ...options
}: AuthFormProps) {
  // The initializer runs once, so only the options of the first render count. A caller that needs
  // other options has to mount a new form, for example with another `key`.
  const [form] = useState(() => new AuthFormState(options));
  // `void` drops the result of `start`, since an effect may return only a cleanup function or
  // nothing.
  useEffect(() => void form.start(), [form]);

  // Not every action covers the screen while it runs.
  const [busy, setBusy] = useState(false);
  const send = async (values: FieldValues) => {
    // Stands before `setBusy`, because this return is outside the `try` and no `finally` would
    // clear the flag.
    if (!appStore.isCheck) return Toast.show(needTick);
    setBusy(true);
    try {
      // `await` takes plain values and promises alike, so `onSubmit` need not be async. The button
      // stays dimmed until the promise settles.
      const result = await onSubmit(values);
      if (result) submitSuccess(result, values);
    } catch (error) {
      // Also receives what `submitSuccess` throws directly, because it is called within the same
      // `try`.
      form.showFormErrors(error);
    } finally {
      // Runs after success and failure alike, so a refused attempt doesn't leave the button
      // dimmed.
      setBusy(false);
    }
  };
  const submit = () => {
    Keyboard.dismiss(); // it hides the agreement line
    void form.submit(send);
  };

  return (
    <FormScroll>
      {noticeText ? <NoticeBar text={noticeText} /> : null}
      <View style={styles.body}>
        <FormFields
          form={form}
          fieldsDisabled={fieldsDisabled}
          accent={colors.mainColor}
          require_invite_code={form.require_invite_code}
          hidden={form.hasInviteField ? undefined : FIELD.INVITE_CODE}
          inviter={<InviterBox inviteOb={form.inviteOb} />}
        />
        {needForgetPwdBtn && <ForgetButton />}
        {showTreaty && <TreatyText value={appStore.isCheck} onChange={form.changeCheck} />}
        <SubmitButton ref={form.submitButton} onPress={submit} style={[styles.submit, busy && styles.busy]} />
        {form.hasInviteField && (
          <View style={styles.tip}>
            <ToviIcon name="Tips" size={13} color={colors.content} />
            <Text style={styles.tipText}>{form.require_invite_code ? '未填写邀请码将会使用户系统指定邀请码' : '邀请码填写后不可更改'}</Text>
          </View>
        )}
      </View>
      {showLoginMethod && <LoginMethod value={appStore.isCheck} />}
    </FormScroll>
  );
});

/**
 * `flexGrow` lets the body take the free height, which pushes the other sign-in methods to the
 * bottom of a tall screen.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 16, paddingBottom: 24 },
  submit: { marginTop: 8, height: 46, borderRadius: 23 },
  busy: { opacity: 0.5 },
  tip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 14, gap: 5 },
  tipText: { flexShrink: 1, fontSize: 12, lineHeight: 17, color: colors.content },
});
