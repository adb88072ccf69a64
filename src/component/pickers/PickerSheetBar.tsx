/*
 * Lays out the title, or a head in its place, beside the button that confirms. It holds no choice
 * itself: `onConfirm` runs without arguments, so the owner must know what was picked.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface PickerSheetBarProps {
  title?: string;
  /** In place of the title. */
  head?: ReactNode;
  confirmColor?: string;
  onConfirm: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The head of a picker's sheet: its title and "确定". */
export function PickerSheetBar({ title, head, confirmColor = colors.font, onConfirm, style }: PickerSheetBarProps) {
  // Only a null or undefined `head` lets the title show. `style` comes last and so overrides the
  // bar's own.
  return (
    <View style={[styles.bar, style]}>
      {head ?? (
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      )}
      <Touchable accessibilityRole="button" hitSlop={10} onPress={onConfirm} containerStyle={styles.confirm}>
        <Text style={[styles.confirmText, { color: confirmColor }]}>确定</Text>
      </Touchable>
    </View>
  );
}

/**
 * `flex` on the title pushes the button to the far edge, and `stretch` makes the button as tall as
 * the bar.
 */
const styles = StyleSheet.create(
  px2dp({
    bar: { height: 90, paddingLeft: 30, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
    title: { flex: 1, fontSize: 15, fontWeight: 'bold', color: 'rgba(55,55,55,0.5)' },
    confirm: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 30 },
    confirmText: { fontSize: 15 },
  }),
);
