/*
 * Draws the amount and the remark of a refund request. Both inputs are controlled: their texts
 * live with the caller, and a change is checked here before it is reported. An amount goes through
 * `typedAmount`, which tidies or refuses it; a remark is cut to its greatest length.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { typedAmount } from './refundAmount';

interface RefundAmountCardProps {
  /** Above the amount. */
  children?: ReactNode;
  /**
   * Text rather than a number, so that a half-typed "12." keeps its point between two keystrokes.
   */
  amount: string;
  /** The most that can be asked for. */
  most?: number | string;
  /** Without it the amount can't be edited. */
  onAmount?: (amount: string) => void;
  /** Below the amount. */
  hint?: string;
  remarkLabel: string;
  /**
   * Counted as `slice` counts, in UTF-16 units: many an emoji takes two.
   */
  mostLetters: number;
  remark: string;
  onRemark: (remark: string) => void;
}

/** How much a request for a refund asks for, and what the buyer says about it. */
export function RefundAmountCard({ children, amount, most, onAmount, hint, ...texts }: RefundAmountCardProps) {
  const { remarkLabel, mostLetters, remark, onRemark } = texts;
  const change = (text: string) => {
    // With a most of '500.00', "12.345" becomes "12.34" and "600" gives undefined. An emptied
    // field gives '', which is a valid answer, so the check below must compare with undefined and
    // not test for a falsy value.
    const typed = typedAmount(text, most);
    // A refused text is not passed on, so `amount` stays as it was and the field falls back to it.
    if (typed === undefined) Toast.show('不可大于最多退款金额');
    else onAmount?.(typed);
  };
  return (
    <View style={styles.card}>
      {children}
      <View style={styles.row}>
        <Text>退款金额：</Text>
        <TextInput
          value={amount}
          onChangeText={change}
          editable={onAmount !== undefined}
          keyboardType="numeric"
          accessibilityLabel="退款金额"
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          style={[styles.input, styles.money]}
        />
      </View>
      {hint ? <Text style={styles.hint}>{hint}</Text> : null}
      <View style={[styles.row, styles.remark]}>
        <Text>{remarkLabel}</Text>
        <TextInput
          value={remark}
          onChangeText={text => onRemark(text.slice(0, mostLetters))}
          maxLength={mostLetters}
          placeholder="(选填)"
          placeholderTextColor={colors.content}
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          style={styles.input}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ...px2dp({
    card: { marginHorizontal: 20, marginTop: 20, paddingHorizontal: 24, borderRadius: 12, backgroundColor: colors.elbg },
    row: { minHeight: px2dp._px2dp(88), flexDirection: 'row', alignItems: 'center' },
    hint: { marginTop: -10, marginBottom: 20, fontSize: 12, color: colors.content },
    remark: { borderTopWidth: 1, borderTopColor: colors.divider },
  }),
  // A browser's input has a width of its own.
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 14, color: colors.title },
  money: { color: colors.theme },
});
