/*
 * Shows a text in a tinted band, which the caller can restyle from outside.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

export interface TopTipViewProps {
  text?: string;
  /**
   * Applied after the band's own style, so it wins; the text keeps its style. With a smaller
   * height, the overflowing text is cut off.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A full-width tip band. */
export function TopTipView({ text = '', containerStyle }: TopTipViewProps) {
  return (
    <View style={[styles.band, containerStyle]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    band: { width: '100%', overflow: 'hidden', backgroundColor: '#FDE6E1' },
    text: { padding: 20, fontSize: 15, lineHeight: 24, color: colors.theme },
  }),
);
