/*
 * Supplies the small parts around the sign-in form: a notice, the link for a forgotten password,
 * the agreement line and the other ways to sign in. The agreement tick isn't kept here.
 * `TreatyText` gets it as `value` and reports the wanted change, while `LoginMethod` only reads it
 * to decide whether WeChat sign-in may start. Navigation comes from the hook, so the parts that
 * navigate must be drawn inside a navigator's screen.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { agreementPages } from '~/config/agreementPages';
import { AuthPageName, QdzPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { loginByWechat, needTick } from './signInFlows';

export { RegisterButton } from './SignInHeader';

/**
 * Typed with the general parameter list, so that any route name with any parameters is accepted;
 * the compiler doesn't check them against the real routes.
 */
const useNavigator = () => useNavigation<NavigationProp<ParamListBase>>();

export function NoticeBar({ text }: { text: string }) {
  return (
    <View style={styles.notice}>
      <Text style={styles.noticeText}>{text}</Text>
    </View>
  );
}

export function ForgetButton() {
  const navigation = useNavigator();
  return (
    <Touchable
      accessibilityRole="link"
      hitSlop={10}
      onPress={() => navigation.navigate(AuthPageName.ForgetPwd)}
      containerStyle={styles.forget}
    >
      <Text style={styles.forgetText}>忘记密码</Text>
    </Touchable>
  );
}

/**
 * Follows the keyboard through its events and starts as hidden. It listens to the `Did` events, so
 * the value changes when the keyboard has finished moving and not when it begins.
 */
function useKeyboardShown() {
  const [shown, setShown] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ];
    // Both subscriptions end with the component; otherwise each mounted line would leave two
    // listeners behind that set the state of a component that is gone.
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return shown;
}

interface TreatyTextProps {
  /** The tick. */
  value: boolean;
  /**
   * Receives the wanted new value, not the current one. The tick changes only if the owner then
   * passes a new `value`.
   */
  onChange?: (ticked: boolean) => void;
}

/** The agreement line. It makes way for the keyboard, but keeps its place, so that nothing moves under the finger. */
export function TreatyText({ value, onChange = () => {} }: TreatyTextProps) {
  const navigation = useNavigator();
  const keyboardShown = useKeyboardShown();
  // Shared by the box and the sentence beside it, so a press on either has the same effect. The
  // document links have their own `onPress` and leave the tick alone.
  const toggle = () => onChange(!value);
  // The destructuring relies on the order of the array: the terms come first and the privacy
  // document second. They are built once here and placed separately below, because a word stands
  // between them.
  const [agreement, privacy] = [agreementPages.terms, agreementPages.privacy].map(({ label, title, link }) => (
    <Touchable
      key={label}
      accessibilityRole="link"
      hitSlop={10}
      onPress={() => navigation.navigate(QdzPageName.Linker, { title, link })}
      containerStyle={styles.document}
    >
      <Text style={[styles.treatyText, styles.documentText]}>{label}</Text>
    </Touchable>
  ));
  // The outer view is drawn in either case and has a minimum height of 44. It holds the space
  // while its content is gone, so the submit button below doesn't jump up when the keyboard
  // appears.
  return (
    <View style={styles.treaty}>
      {!keyboardShown && (
        <>
          <Touchable
            accessibilityRole="checkbox"
            accessibilityState={{ checked: value }}
            aria-checked={value}
            accessibilityLabel="同意协议"
            hitSlop={12}
            onPress={toggle}
            containerStyle={styles.tickArea}
          >
            <View style={[styles.tick, value && styles.ticked]}>
              {value && <ToviIcon name="xuanzhong" size={10} color={colors.font} />}
            </View>
          </Touchable>
          <Touchable onPress={toggle} containerStyle={styles.document}>
            <Text style={styles.treatyText}>登录即同意{hostApp.displayName}</Text>
          </Touchable>
          {agreement}
          <Text style={styles.treatyText}>和</Text>
          {privacy}
        </>
      )}
    </View>
  );
}

/**
 * `as const` keeps each `key` as its literal type, which lets `press[key]` be checked: a new
 * method without a handler in `press` is a type error. The order matters too, since the audit case
 * takes the first entry.
 */
const methods = [
  { key: 'password', title: '密码登录', icon: 'mima', color: colors.deepMainColor },
  { key: 'wechat', title: '微信登录', icon: 'wechat', color: '#09BB07' },
] as const;

/** The other ways to sign in. `value` is the agreement tick. */
export function LoginMethod({ value }: { value: boolean }) {
  const navigation = useNavigator();
  // In an audit version only the first entry remains, the password method. The choice is made once
  // when the component mounts, so a configuration that arrives later doesn't change the buttons on
  // a screen already shown.
  const [shown] = useState(() => (appStore.appConfig.is_audit_version ? methods.slice(0, 1) : methods));
  // The guard wraps only the WeChat call. Presses without the tick don't go through it and show
  // the hint each time.
  const askWechat = usePressGuard(1000, () => void loginByWechat());
  const press = {
    // Needs no tick, as it only opens another screen and signs nobody in.
    password: () => navigation.navigate(AuthPageName.PwdLogin),
    wechat: () => (value ? askWechat() : Toast.show(needTick)),
  };
  // The dividing line belongs to every method but the first. With a single method there is none,
  // and `flex: 1` gives that method the whole width.
  return (
    <View style={styles.methods}>
      {shown.map(({ key, title, icon, color }, index) => (
        <View key={key} style={[styles.method, index > 0 && styles.divided]}>
          <Touchable accessibilityRole="button" onPress={press[key]} containerStyle={styles.methodButton}>
            <ToviIcon name={icon} size={22} color={color} />
            <Text style={styles.methodText}>{title}</Text>
          </Touchable>
        </View>
      ))}
    </View>
  );
}

/**
 * The tick box is small, 15 by 15, so `tickArea` adds padding around it and the `hitSlop` of its
 * touchable widens the area further.
 */
const styles = StyleSheet.create({
  notice: { minHeight: 36, paddingHorizontal: 12, justifyContent: 'center', backgroundColor: '#F7F7F7' },
  noticeText: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: colors.textColor66 },

  forget: { alignSelf: 'flex-end', paddingVertical: 4 },
  forgetText: { fontSize: 13, lineHeight: 20, color: colors.textColor66 },

  treaty: { minHeight: 44, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  tickArea: { paddingVertical: 10, paddingRight: 6 },
  tick: { width: 15, height: 15, borderRadius: 8, borderWidth: 1, borderColor: '#BDBDBD', alignItems: 'center', justifyContent: 'center' },
  ticked: { backgroundColor: colors.mainColor, borderColor: colors.mainColor },
  treatyText: { fontSize: 12, lineHeight: 18, color: colors.content },
  document: { paddingVertical: 10 },
  documentText: { color: colors.font },

  methods: { flexDirection: 'row', paddingVertical: 14 },
  method: { flex: 1 },
  divided: { borderLeftWidth: 1, borderLeftColor: colors.divider },
  methodButton: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 12 },
  methodText: { fontSize: 14 },
});
