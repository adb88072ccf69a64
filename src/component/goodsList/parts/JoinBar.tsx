/*
 * Builds the foot of a lucky group-buy cell from a few shared pieces: prices, counts, a progress
 * bar and a button face. `JoinBar` prepares each piece once and then places it in one of two
 * arrangements, chosen by `isWide`. `status` decides which pieces appear, and `groupFill` turns
 * the two counts into the progress. All values come in as props and no state is kept.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ProgressView } from '~/component/spec/ProgressView';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

type Amount = number | string;

/** The filled part of a group, 0 to 1. */
export const groupFill = (joined: Amount = 0, total: Amount = 0) =>
  Number(total) > 0 ? Math.min(1, Math.max(0, Number(joined) / Number(total) || 0)) : 0;

/**
 * The default text applies only when `text` is undefined, which `JoinBar` relies on for an open
 * group.
 */
export const JoinButton = ({ text = '立即参团' }: { text?: string }) => (
  <LinearGradient colors={['#FFA25C', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
    <Text style={styles.buttonText}>{text}</Text>
  </LinearGradient>
);

/**
 * Every prop may be left out: counts and prices then read as 0 and the group counts as open.
 */
export interface JoinBarProps {
  /** Progress and counts over the whole width, under the button. */
  isWide?: boolean;
  /**
   * Members who have joined so far.
   */
  group_num?: Amount;
  /**
   * Members needed to complete the group.
   */
  group_num_total?: Amount;
  /**
   * The price within the group, shown large.
   */
  coupon_after_price?: Amount;
  /**
   * The full price, shown struck through.
   */
  zk_final_price?: Amount;
  /** Before the start one can only wait; after the end the prices stand alone. */
  status?: 'waiting' | 'open' | 'over';
}

/** The foot of a lucky group-buy: prices, how full the group is, and what looks like a button: the whole cell takes the touch. */
export const JoinBar = observer(function JoinBar({
  isWide = false,
  group_num = 0,
  group_num_total = 0,
  coupon_after_price = 0,
  zk_final_price = 0,
  status = 'open',
}: JoinBarProps) {
  // Once over, the button, the counts and the progress all go, in both arrangements.
  const isOver = status === 'over';
  const needed = <Text style={styles.count}>{group_num_total}人成团</Text>;
  const joined = <Text style={styles.count}>已参团：{group_num}人</Text>;
  // 3 of 4 gives 0.75. 5 of 4 is held at 1, and a total of 0 gives 0 instead of a division by
  // zero. A count that isn't a number also gives 0.
  const progress = <ProgressView percent={groupFill(group_num, group_num_total)} />;
  // Waiting changes the wording only; there is no press handler here to switch off. When over,
  // this is `false`, which React renders as nothing, so both arrangements can place it
  // unconditionally.
  const button = !isOver && <JoinButton text={status === 'waiting' ? '等待开始' : undefined} />;
  // The currency sign is a nested `Text`: it stays on the line of the amount and inherits its
  // weight, while its own style makes it smaller.
  const price = (
    <View style={styles.together}>
      <Text style={styles.tag}>团购价</Text>
      <Text style={styles.price}>
        <Text style={styles.sign}>¥</Text>
        {GetPrices(coupon_after_price)}
      </Text>
    </View>
  );
  const fullPrice = <Text style={styles.fullPrice}>¥{GetPrices(zk_final_price)}</Text>;

  // Wide: the prices are stacked with the button beside them, and the progress stands between the
  // two counts on a row of its own.
  if (isWide)
    return (
      <>
        <View style={styles.row}>
          <View>
            {price}
            {fullPrice}
          </View>
          {button}
        </View>
        {!isOver && (
          <View style={styles.row}>
            {needed}
            {progress}
            {joined}
          </View>
        )}
      </>
    );
  // Narrow: the prices share one line, and below them the counts sit above the progress, with the
  // button at the right.
  return (
    <>
      <View style={styles.together}>
        {price}
        {fullPrice}
      </View>
      {!isOver && (
        <View style={styles.row}>
          <View style={styles.column}>
            <View style={styles.together}>
              {needed}
              {joined}
            </View>
            {progress}
          </View>
          {button}
        </View>
      )}
    </>
  );
});

/**
 * The sizes belong to a design width of 375, so they can't be compared with or copied from sheets
 * that call `px2dp` without that option. `labelSize` and `dp` values are worked out separately,
 * before the sheet is scaled.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', marginTop: 6 },
      together: { flexDirection: 'row', alignItems: 'center', columnGap: dp(6) },
      column: { rowGap: dp(4) },
      tag: {
        paddingHorizontal: 4,
        borderRadius: 3,
        overflow: 'hidden',
        fontSize: 10,
        lineHeight: 15,
        color: '#fff',
        backgroundColor: '#FF8A3D',
      },
      price: { fontSize: 22, lineHeight: 28, fontWeight: '600', color: colors.theme },
      sign: { fontSize: 14, color: colors.theme },
      fullPrice: { fontSize: 12, lineHeight: 16, color: colors.content, textDecorationLine: 'line-through' },
      count: { fontSize: labelSize(11), lineHeight: 15, color: colors.content },
      button: { width: 100, height: 30, borderRadius: 15, justifyContent: 'center', alignItems: 'center' },
      buttonText: { fontSize: 14, lineHeight: 18, color: '#fff' },
    },
    { uiWidthPx: 375 },
  ),
);
