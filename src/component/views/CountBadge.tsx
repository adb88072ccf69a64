import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

interface CountBadgeProps {
  text: string | number;
  isShow?: boolean;
  backgroundColor?: string;
  color?: string;
  fontSize?: number;
  /** Its height, and its width at least. */
  defaultWidth?: number;
  /** Grows over its icon, since beside it the screen ends. */
  isAtEdge?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How much a cart holds, over the right edge of its icon. */
export function CountBadge({
  text,
  isShow = true,
  backgroundColor = colors.theme,
  color = '#ffffff',
  fontSize = 10,
  defaultWidth = 14,
  isAtEdge = false,
  style,
}: CountBadgeProps) {
  if (!isShow) return null;
  const size = { height: defaultWidth, minWidth: defaultWidth, borderRadius: defaultWidth / 2 };
  return (
    <View style={[styles.bubble, size, { backgroundColor }, isAtEdge && styles.atEdge, style]}>
      <Text style={{ color, fontSize, lineHeight: defaultWidth }}>{text}</Text>
    </View>
  );
}

export const countText = (count: number) => (count > 99 ? '99+' : String(count));

const styles = StyleSheet.create({
  // Grows to the right, from the middle of its parent's edge.
  bubble: { position: 'absolute', left: '55%', top: -4, paddingHorizontal: 5, alignItems: 'center', pointerEvents: 'none' },
  atEdge: { left: 'auto', right: -4 },
});
