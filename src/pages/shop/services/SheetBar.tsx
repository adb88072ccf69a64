/*
 * Draws the row at the top of a bottom sheet, with cancel on the left, an optional title and
 * confirm on the right. It keeps no state and closes nothing itself: each press goes straight to
 * the caller's function.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface SheetBarProps {
  title?: string;
  confirmText: string;
  onCancel: () => void;
  /**
   * Called without a check; whether the input is acceptable and the sheet may close is for the
   * caller to decide.
   */
  onConfirm: () => void;
}

/** The head of a sheet that can be left without a change. */
export const SheetBar = ({ title, confirmText, onCancel, onConfirm }: SheetBarProps) => (
  <View style={styles.bar}>
    <Touchable accessibilityRole="button" hitSlop={10} onPress={onCancel}>
      <Text style={styles.muted}>取消</Text>
    </Touchable>
    <Text style={styles.title}>{title}</Text>
    <Touchable accessibilityRole="button" hitSlop={10} onPress={onConfirm}>
      <Text style={styles.confirm}>{confirmText}</Text>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    height: 48,
    paddingHorizontal: 15,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  muted: { fontSize: 15, color: colors.color979797 },
  title: { fontSize: 16, fontWeight: 'bold' },
  confirm: { fontSize: 15, color: colors.theme },
});
