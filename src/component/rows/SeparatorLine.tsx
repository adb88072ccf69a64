import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '../Text';

export interface SeparatorLineProps {
  text?: string;
  lineColor?: string;
  /** In layout units. */
  lineHeight?: number;
  textStyle?: StyleProp<TextStyle>;
  /** A spinner before the text. */
  needIndicator?: boolean;
}

export const hairline = px2dp._px2dp(1);

/** The footer of paged lists: a text between two lines, with a spinner while the next page loads. */
export function SeparatorLine({
  text,
  lineColor = colors.lineTip,
  lineHeight = hairline,
  textStyle,
  needIndicator = false,
}: SeparatorLineProps) {
  const line = <View style={[styles.line, { height: lineHeight, backgroundColor: lineColor }]} />;
  return (
    <View style={styles.row}>
      {line}
      <View style={styles.middle}>
        {needIndicator && <ActivityIndicator size="small" color={colors.mainColor} style={styles.spinner} />}
        <Text style={[styles.text, textStyle]}>{text}</Text>
      </View>
      {line}
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    row: { margin: 20, flexDirection: 'row', alignItems: 'center' },
    line: { flex: 1 },
    middle: { paddingHorizontal: 66, flexDirection: 'row', alignItems: 'center' },
    spinner: { marginRight: 20 },
    text: { color: colors.lineTip },
  }),
);
