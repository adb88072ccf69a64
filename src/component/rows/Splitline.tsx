/*
 * Draws a heading with a line on either side. The caller may change the text, the lines' colour
 * and thickness, and the styles of text and row.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '../Text';
import { hairline } from './SeparatorLine';

export interface SplitlineProps {
  text?: string;
  lineColor?: string;
  /** In layout units. */
  lineHeight?: number;
  textStyle?: StyleProp<TextStyle>;
  wrapStyle?: StyleProp<ViewStyle>;
}

/** A heading between two lines. */
export function Splitline({ text, lineColor = colors.lineTip, lineHeight = hairline, textStyle, wrapStyle }: SplitlineProps) {
  // The same element is placed before and after the text, so both sides look alike.
  const line = <View style={[styles.line, { height: lineHeight, backgroundColor: lineColor }]} />;
  return (
    <View style={[styles.row, wrapStyle]}>
      {line}
      <Text style={[styles.text, textStyle]}>{text}</Text>
      {line}
    </View>
  );
}

/**
 * The lines share equally what the text and its padding leave; wrapStyle and textStyle are applied
 * after these and override them.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { marginVertical: 40, flexDirection: 'row', alignItems: 'center' },
    line: { flex: 1 },
    text: { paddingHorizontal: 66, color: colors.lineTip },
  }),
);
