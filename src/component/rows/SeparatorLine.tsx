/*
 * Draws a text between two lines in two forms, a list footer and a heading. Both exported
 * components only choose the outer style and pass everything else to LinedText, which holds the
 * defaults and the layout.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface LinedTextProps {
  text?: string;
  lineColor?: string;
  /** In layout units. */
  lineHeight?: number;
  textStyle?: StyleProp<TextStyle>;
}

export interface SeparatorLineProps extends LinedTextProps {
  /** A spinner before the text. */
  needIndicator?: boolean;
}

/** The footer of paged lists: a text between two lines, with a spinner while the next page loads. */
export function SeparatorLine(props: SeparatorLineProps) {
  return <LinedText {...props} style={styles.footer} />;
}

/**
 * Has no needIndicator, so a heading falls back to the default false and shows no spinner.
 */
export interface SplitlineProps extends LinedTextProps {
  wrapStyle?: StyleProp<ViewStyle>;
}

/** A heading between two lines. */
export function Splitline({ wrapStyle, ...props }: SplitlineProps) {
  // wrapStyle comes last and so wins over the heading's own margins.
  return <LinedText {...props} style={[styles.heading, wrapStyle]} />;
}

/**
 * The defaults replace undefined only, so both callers can pass their props on unfilled.
 */
function LinedText({
  text,
  lineColor = colors.lineTip,
  lineHeight = px2dp._px2dp(1),
  textStyle,
  needIndicator = false,
  style,
}: SeparatorLineProps & { style: StyleProp<ViewStyle> }) {
  // One element serves on both sides. Height and colour come from props, so they are set here and
  // not in the sheet.
  const line = <View style={[styles.line, { height: lineHeight, backgroundColor: lineColor }]} />;
  return (
    <View style={[styles.row, style]}>
      {line}
      <View style={styles.middle}>
        {needIndicator && <ActivityIndicator size="small" color={colors.mainColor} style={styles.spinner} />}
        <Text style={[styles.text, textStyle]}>{text}</Text>
      </View>
      {line}
    </View>
  );
}

/**
 * Each line has flex 1, so the two share the free width equally and the middle stays centred. The
 * middle's padding remains even without a text, which leaves a gap between the lines.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { flexDirection: 'row', alignItems: 'center' },
    footer: { margin: 20 },
    heading: { marginVertical: 40 },
    line: { flex: 1 },
    middle: { paddingHorizontal: 66, flexDirection: 'row', alignItems: 'center' },
    spinner: { marginRight: 20 },
    text: { color: colors.lineTip },
  }),
);
