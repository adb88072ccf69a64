/*
 * Builds a form object once from the given options and wires it to the inputs, the auto-login
 * switch and the submit button. Typed values go from the inputs into that object, which switches
 * the button through its handle, and a press hands the submit callback to the object. The
 * agreement isn't drawn here: the owner of the screen reports its state through the ref.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { kitImages } from '~/component/kitImages';
import { FormScroll } from '~/component/views/FormScroll';
import { appStore } from '~/core/appStore';
import { merchantSession } from '~/core/merchantSession';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { FieldForm, type FieldFormOptions } from './FieldForm';
import { FormFields } from './FormFields';
import type { FieldValues } from './fieldRules';
import { GradientButton } from './submitButtons';

/**
 * Adds the agreement to the general form as one more condition for sending.
 */
class LoginFormState extends FieldForm {
  private checked = true;

  constructor(
    options: FieldFormOptions,
    readonly showTreaty: boolean,
  ) {
    // The initial value of checked and the showTreaty property are both assigned only after this
    // call returns, so nothing that runs in the base constructor can rely on them.
    super(options);
  }

  /**
   * False in just one case: the agreement applies and isn't accepted. With showTreaty false the
   * flag has no influence.
   */
  get allowed() {
    return this.checked || !this.showTreaty;
  }

  /**
   * The button holds its own disabled state, so the new flag has to be followed by a fresh check
   * to reach it.
   */
  changeCheck(flag: boolean) {
    this.checked = flag;
    this.checkActive();
  }
}

export interface LoginFormProps extends FieldFormOptions {
  /** Read-only fields by position. */
  fieldsDisabled?: readonly boolean[];
  /** The form can be sent only while the agreement is accepted, which it is at first. */
  showTreaty?: boolean;
  onSubmit?: (values: FieldValues) => unknown;
  /**
   * Receives the whole form object, though the type offers only these two methods.
   */
  ref?: Ref<Pick<LoginFormState, 'checkActive' | 'changeCheck'>>;
}

/** A login by the fields that it is given, with the switch that keeps a merchant signed in. */
export function LoginForm({ fieldsDisabled, showTreaty = true, onSubmit = () => {}, ref, ...options }: LoginFormProps) {
  // The initializer runs on the first render only. Later changes to the field options or
  // showTreaty don't reach the form; a new key on the component would.
  const [form] = useState(() => new LoginFormState(options, showTreaty));
  useImperativeHandle(ref, () => form, [form]);
  // The button starts disabled. By the time this effect runs its handle is attached, so the first
  // check can switch it.
  useEffect(() => form.checkActive(), [form]);
  return (
    <FormScroll>
      <View style={styles.body}>
        <FormFields form={form} fieldsDisabled={fieldsDisabled} />
        <AutoLogin />
        <GradientButton ref={form.submitButton} onPress={() => void form.submit(onSubmit)} />
      </View>
    </FormScroll>
  );
}

/**
 * An observer of its own, so a change of the setting redraws this row and not the inputs.
 */
const AutoLogin = observer(function AutoLogin() {
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityState={{ checked: appStore.isAutoLogin }}
      onPress={merchantSession.changeAutoLogin}
      containerStyle={styles.autoLogin}
      hitSlop={8}
    >
      <Image source={appStore.isAutoLogin ? kitImages.select_on : kitImages.select_off} style={styles.tick} />
      <Text style={styles.autoLoginText}>自动登录</Text>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  body: { paddingHorizontal: 30, paddingTop: 20, paddingBottom: 30 },
  autoLogin: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', paddingVertical: 8 },
  tick: { width: 15, height: 15 },
  autoLoginText: { marginLeft: 6, fontSize: 13 },
});
