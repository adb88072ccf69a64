/** What the detail of a lucky group-buy says of it. */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { ProgressView } from '~/component/spec/ProgressView';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { LuckyState } from './activityState';

interface NormalCellProps {
  /** A number of people, or a text of its own under the title. */
  type?: 'buyNum' | 'afterSaleDes';
  title?: string;
  detail?: string | number;
}

/**
 * With buyNum the title and the detail stand at the two ends of one row, and 人 follows the detail
 * even when that is left empty. With afterSaleDes the detail goes below the title, where a long
 * text can wrap.
 */
export const NormalCell = ({ type = 'buyNum', title = '', detail = '' }: NormalCellProps) =>
  type === 'buyNum' ? (
    <View style={[styles.cell, styles.row]}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.title}>
        {detail}
        <Text style={styles.small}>人</Text>
      </Text>
    </View>
  ) : (
    <View style={styles.cell}>
      <Text style={styles.title}>{title}</Text>
      <Text style={[styles.small, styles.detail]}>{detail}</Text>
    </View>
  );

/**
 * The bar fills with the places taken: a total of 10 with 3 left gives 0.7. A total of 0 gives an
 * empty bar instead of a division by zero. To keep the share between 0 and 1, left must lie
 * between 0 and total.
 */
interface LuckyGroupProgressProps {
  total: number;
  left: number;
  /** Of the progress bar, in design units. */
  width?: number;
}

/** How many places of the group are taken. */
export const LuckyGroupProgress = ({ total, left, width = 660 }: LuckyGroupProgressProps) => (
  <View style={styles.progress}>
    <View style={[styles.row, styles.counts]}>
      <Text>
        共需<Text style={styles.red}>{total}</Text>人
      </Text>
      <Text>
        剩余<Text style={styles.red}>{left}</Text>人
      </Text>
    </View>
    <ProgressView
      percent={total > 0 ? (total - left) / total : 0}
      width={px2dp._px2dp(width)}
      height={10}
      activeColor={colors.theme}
      bgColor="#FFE7E1"
    />
  </View>
);

/**
 * Holds only the states with a text of their own. The lookup can miss although its type says
 * string, and the banner then falls back to the notice about an unpaid order.
 */
const statusTexts: Record<number, string> = {
  [LuckyState.failed]: '参团人数未达成所需总人数，活动已失效',
  [LuckyState.drawing]: '正在揭晓中，请耐心等待…',
};

export function LuckyStatusBanner({ status = 0 }: { status?: number }) {
  // Has to come before the lookup, as the fallback text would otherwise take in a status that has
  // nothing to tell. A missing status counts as 0.
  if (status === 0) return null;
  // A gradient needs at least two colours, so the failed state gives the same one twice and looks
  // flat. The const assertions keep the pairs as tuples instead of arrays of any length.
  const gradient = status === LuckyState.failed ? ([colors.content, colors.content] as const) : (['#F89168', colors.theme] as const);
  return (
    <LinearGradient colors={gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.status}>
      <Text style={styles.statusText}>{statusTexts[status] ?? '当前有用户提交订单暂未付款，请稍后...'}</Text>
    </LinearGradient>
  );
}

/**
 * The status has a radius of 18, half its least height of 36, so its ends are full half circles
 * while the text fits on one line.
 */
const styles = StyleSheet.create({
  cell: {
    padding: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineColor,
    backgroundColor: colors.elbg,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { fontSize: 14 },
  small: { fontSize: 12, color: colors.content },
  detail: { marginTop: 6, lineHeight: 18 },
  progress: { padding: 12, backgroundColor: colors.elbg },
  counts: { marginBottom: 10 },
  red: { color: colors.theme, fontWeight: 'bold' },
  status: {
    marginHorizontal: 12,
    marginTop: 10,
    minHeight: 36,
    padding: 8,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
  statusText: { fontSize: 13, color: '#fff', textAlign: 'center' },
});
