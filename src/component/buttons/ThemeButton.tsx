/*
 * Draws a pressable gradient bar with a centred title. The gradient comes from the shared
 * enterModal store, not from a prop, so the bars on screen agree on the colours without their
 * pages passing them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { noop } from '~/config/constants';
import { enterModal } from '~/stores/enterModal';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface ThemeButtonProps {
  title?: string;
  onPress?: () => void;
  borderRadius?: number;
  /**
   * Laid over the gradient's own styles and borderRadius, so it wins where both set a property.
   */
  style?: StyleProp<ViewStyle>;
}

/** The button at the foot of a page, in the colours of the kind of shop that the user applies for. */
export const ThemeButton = observer(function ThemeButton({ title = '', onPress = noop, borderRadius = 0, style }: ThemeButtonProps) {
  // Any value but 'zy', an unset one included, gets the oto gradient. The read stays inside the
  // render because observer tracks what is read there.
  const gradient = enterModal.subjectType === 'zy' ? subjectTheme.zyBottomColor : subjectTheme.otoBottomColor;
  return (
    <Touchable accessibilityRole="button" onPress={onPress}>
      <LinearGradient colors={gradient} style={[styles.bar, { borderRadius }, style]}>
        <Text style={styles.title}>{title}</Text>
      </LinearGradient>
    </Touchable>
  );
});

/**
 * The base width is passed here, so check it before copying sizes to or from another px2dp sheet.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      bar: { height: 50, justifyContent: 'center', alignItems: 'center' },
      title: { fontSize: 15, color: '#fff' },
    },
    { uiWidthPx: 375 },
  ),
);
