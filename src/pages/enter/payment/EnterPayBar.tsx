/*
 * Draws the bar with the total and the pay button, coloured by subject. It holds no state: a press
 * calls `submit`, and the cashier behind it does the rest. The count is fixed at one, as an entry
 * order holds a single package.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { EnterSubject } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { Amount } from '~/utils/money';

interface EnterPayBarProps {
  /**
   * Printed as it came, without rounding or padding. Within the component this name is the amount,
   * not the `money` helper that other files import.
   */
  money: Amount;
  subject: EnterSubject;
  /**
   * Called on each press; the bar neither disables the button nor waits for an answer.
   */
  submit: () => void;
}

/**
 * Has an entry for each subject, so the lookup below needs no fallback; a further subject would
 * need its own entry here.
 */
const looks = {
  zy: { color: subjectTheme.zyColor, gradient: subjectTheme.zyBottomColor },
  oto: { color: subjectTheme.otoColor, gradient: subjectTheme.otoBottomColor },
};

export function EnterPayBar({ money, subject, submit }: EnterPayBarProps) {
  const { color, gradient } = looks[subject];
  return (
    <View style={styles.bar}>
      <Text style={styles.count}>共1件</Text>
      <Text style={styles.label}>合计：</Text>
      <Text style={[styles.money, { color }]}>{`¥ ${money}`}</Text>
      <Touchable accessibilityRole="button" onPress={submit}>
        <LinearGradient colors={gradient} style={styles.button}>
          <Text style={styles.buttonText}>确认支付</Text>
        </LinearGradient>
      </Touchable>
    </View>
  );
}

/**
 * The negative vertical offset of the shadow casts it upwards, onto the content above the bar.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      bar: {
        height: 50,
        paddingRight: 15,
        flexDirection: 'row',
        justifyContent: 'flex-end',
        alignItems: 'center',
        backgroundColor: colors.elbg,
        boxShadow: '0 -1px 4px rgba(0,0,0,0.08)',
      },
      count: { fontSize: 12, color: colors.content },
      label: { marginLeft: 8, fontSize: 14 },
      money: { fontSize: 16, fontWeight: 'bold' },
      button: { marginLeft: 12, width: 100, height: 36, borderRadius: 18, justifyContent: 'center', alignItems: 'center' },
      buttonText: { fontSize: 14, color: '#fff' },
    },
    { uiWidthPx: 375 },
  ),
);
