/*
 * Draws one row of the audit's log: time and date on the left, a vertical line with a marker in
 * the middle, title and reason on the right. The index decides the emphasis, and `type` matters
 * only for entry 0, as older ones get a plain dot. Rows stacked without gaps make their line
 * pieces look like one line.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface AuditStepsProps {
  /** 0 is the newest entry: it alone is dark and tells the state. */
  index: number;
  titletext: string;
  /** Why the application was refused. */
  contentext?: string;
  /**
   * Stands above `days`; both are kept to one line and shrink to fit.
   */
  hours: string;
  days: string;
  /** 1 passed, 2 rejected, 3 waiting. */
  type?: number;
  /** The least height of the row: a long reason makes it higher. */
  lineHeight?: number;
}

/**
 * Only outcomes have a stamp. Type 3, like any number not listed, falls through to the yellow
 * ring.
 */
const pictures: Record<number, number> = { 1: Images.ziying_pass, 2: Images.ziying_not };

/**
 * Used for the newest entry alone. It compares with `undefined` and not for truthiness, so a
 * picture whose number is 0 would still be drawn.
 */
function Marker({ type }: { type: number }) {
  const picture = pictures[type];
  return picture === undefined ? <View style={styles.waiting} /> : <Image source={picture} style={styles.stamp} />;
}

/** One entry of the audit's log. */
export function AuditSteps({ index, titletext, contentext, hours, days, type = 1, lineHeight = 90 }: AuditStepsProps) {
  const color = index === 0 ? colors.title : colors.content;
  return (
    <View style={[styles.row, { minHeight: px2dp._px2dp(lineHeight, 375) }]}>
      <View style={styles.when}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.title, { color }]}>
          {hours}
        </Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.small, { color }]}>
          {days}
        </Text>
      </View>
      <View style={styles.line}>{index === 0 ? <Marker type={type} /> : <View style={styles.dot} />}</View>
      <View style={styles.what}>
        <Text style={[styles.title, { color }]}>{titletext}</Text>
        {contentext ? <Text style={[styles.small, styles.reason, { color }]}>{contentext}</Text> : null}
      </View>
    </View>
  );
}

/**
 * The markers are positioned absolutely so that they don't widen the line's column, and each
 * `left` centres its marker on the line: the stamp at -17 + 34 / 2 = 0, the ring at -9 + 19 / 2 =
 * 0.5, the dot at -3.5 + 8 / 2 = 0.5. A change of width needs a new `left`. Their background is
 * the page's colour, which hides the line behind them.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      row: { flexDirection: 'row' },
      // A date must fit on a narrow phone too.
      when: { width: dp(66), alignItems: 'flex-end' },
      line: { width: px2dp._not(1), marginHorizontal: 20, backgroundColor: '#E3E2E2' },
      stamp: { position: 'absolute', top: -8, left: -17, width: 34, height: 34, backgroundColor: colors.elbg },
      waiting: {
        position: 'absolute',
        top: 0,
        left: -9,
        width: 19,
        height: 19,
        borderRadius: 9.5,
        borderWidth: 5,
        borderColor: '#FFE000',
        backgroundColor: colors.elbg,
      },
      dot: {
        position: 'absolute',
        top: 5,
        left: -3.5,
        width: 8,
        height: 8,
        borderRadius: 4,
        borderWidth: 1,
        borderColor: colors.content,
        backgroundColor: colors.elbg,
      },
      what: { flex: 1, paddingBottom: 20 },
      title: { fontSize: 15 },
      small: { fontSize: 12, marginTop: 4 },
      reason: { lineHeight: 18 },
    },
    { uiWidthPx: 375 },
  ),
);
