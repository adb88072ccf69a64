/*
 * Draws lucky group-buys: a picture with a countdown and perhaps a reward over it, then the title
 * and a bar for joining. One cell serves two businesses, whose differences in fields, wording and
 * status sit in the mall and local objects. CountDown follows the clock and reports a new phase
 * upwards, where LuckyCell turns it into the status of the bar. The layout key decides whether the
 * countdown lies at the top or the bottom; the reward takes the other place.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { twoDigits } from '~/utils/format';
import { cellLayouts } from '../cellLayouts';
import type { GoodsItem } from '../goodsItem';
import { JoinBar, type JoinBarProps } from '../parts/JoinBar';
import { GoodTitle } from '../parts/Titles';
import { clockDigits, luckySaleRules, readSale, type SalePhase, wholeDays } from '../saleClock';
import { useSaleClock } from '../useSaleClock';
import type { CellProps } from './cellProps';

interface Business {
  /**
   * Begin and end in seconds since the epoch, the unit in which the clock is read.
   */
  sale: (data: GoodsItem) => { begin: number; end: number };
  /**
   * The name of the record's field that counts those who have joined.
   */
  joined: 'group_num' | 'pay_num';
  beforeLabel: string;
  runningLabel: string;
  /** Under the picture after the end. */
  overText?: string;
  /** Those who win nothing get a red envelope. */
  hasReward?: boolean;
  /**
   * What the bar shows for each phase of the sale.
   */
  joinStatus: (phase: SalePhase) => JoinBarProps['status'];
}

const mall: Business = {
  // A missing time becomes 0, so a sale without an end counts as ending in 1970.
  sale: ({ start_time, stop_time }) => ({ begin: Number(start_time ?? 0), end: Number(stop_time ?? 0) }),
  joined: 'group_num',
  beforeLabel: '距开抢',
  runningLabel: '距离结束',
  hasReward: true,
  // The bar of the mall stays open in every phase, even after the end; only the countdown changes.
  joinStatus: () => 'open',
};

const local: Business = {
  sale: ({ publish_start_at, publish_end_at }) => ({ begin: Number(publish_start_at ?? 0), end: Number(publish_end_at ?? 0) }),
  joined: 'pay_num',
  beforeLabel: '距离开抢',
  runningLabel: '预计揭晓仅剩',
  overText: '活动已结束',
  // Phases that begin with "before" come in more than one form, so the prefix is tested. Whatever
  // is neither over nor before counts as running.
  joinStatus: phase => (phase === 'over' ? 'over' : phase.startsWith('before') ? 'waiting' : 'open'),
};

/** A lucky group-buy of the mall. */
export const GoodItemZyLuckyItem = (props: CellProps) => <LuckyCell {...props} business={mall} />;
/** A lucky group-buy of local life. */
export const GoodItemOtoLuckyItem = (props: CellProps) => <LuckyCell {...props} style={undefined} business={local} />;

/**
 * Only goods of the mall take the caller's style; the wrapper for local life clears it.
 */
function LuckyCell({ data, type, style, business }: CellProps & { business: Business }) {
  const layout = cellLayouts[type];
  const isBottom = layout?.countdown === 'bottom';
  // Made anew at each drawing, so the key of the countdown is built from the two times and not
  // from the object.
  const sale = business.sale(data);
  // Read at once, so that the bar has the right status in its first drawing. The initial reading
  // is taken only on mounting; later phases arrive from CountDown through onPhase.
  const [phase, setPhase] = useState(() => readSale(sale, Date.now() / 1000, luckySaleRules).phase);
  // The reward gets the opposite of isBottom, so that the two never cover each other. A layout
  // without a countdown place puts the countdown at the top.
  return (
    <View style={[styles.card, style]}>
      <View>
        <GoodsImage source={data.pict_url} style={styles.picture} />
        {business.hasReward && <Reward amount={data.reward_amount} isBottom={!isBottom} />}
        {/* A countdown in days stands still: other times make it a new one. */}
        <CountDown key={`${sale.begin}-${sale.end}`} sale={sale} isBottom={isBottom} business={business} onPhase={setPhase} />
      </View>
      <View style={styles.texts}>
        <GoodTitle title={data.title} needIcon={false} numberOfLines={1} />
        <JoinBar
          isWide={layout?.joinBar === 'wide'}
          group_num={data[business.joined]}
          group_num_total={data.group_num_total}
          coupon_after_price={data.coupon_after_price}
          zk_final_price={data.zk_final_price}
          status={business.joinStatus(phase)}
        />
      </View>
    </View>
  );
}

const Reward = observer(function Reward({ amount = 0, isBottom }: { amount?: number | string; isBottom: boolean }) {
  // Nothing is drawn for a missing amount, for 0 in either number or text form, or for text that
  // is no number.
  if (!Number(amount)) return null;
  const text = '未抢购成功奖励红包';
  if (isBottom)
    return (
      <BottomBar>
        <Text style={styles.label}>
          {text}￥{GetPrices(amount)}
        </Text>
      </BottomBar>
    );
  // The tag is narrow, so the text is split over two lines of 13 units, which fit into its height
  // of 32.
  return (
    <TopTag isReward>
      <Text style={styles.rewardText}>{text}</Text>
      <Text style={styles.rewardText}>￥{GetPrices(amount)}</Text>
    </TopTag>
  );
});

interface CountDownProps {
  sale: { begin: number; end: number };
  isBottom: boolean;
  business: Business;
  onPhase: (phase: SalePhase) => void;
}

function CountDown({ sale, isBottom, business, onPhase }: CountDownProps) {
  // Only a new phase is passed up. The ticking seconds redraw this component alone and leave the
  // picture and the bar untouched.
  const { phase, seconds } = useSaleClock(sale, luckySaleRules, (reading, isNew) => isNew && onPhase(reading.phase));
  // After the end the mall shows nothing here, while local life has its closing text.
  if (phase === 'over') return business.overText ? <Text style={styles.over}>{business.overText}</Text> : null;

  // In the top tag the digits take the purple in which the tag's gradient begins.
  const box = [styles.digits, !isBottom && styles.purple];
  // Numbers, with what stands between or after them.
  const pieces = phase.endsWith('clock')
    ? clockDigits(seconds).flatMap((number, place) => (place > 0 ? [':', number] : [number]))
    : [twoDigits(wholeDays(seconds)), '天'];
  // Numbers stand at even places and separators or the unit at odd ones, so the remainder decides
  // which piece gets a box. Three clock numbers make five pieces with boxes at 0, 2 and 4; a count
  // of days makes two, with one box.
  const time = (
    <View style={styles.time}>
      <Text style={styles.label}>{phase.startsWith('before') ? business.beforeLabel : business.runningLabel}</Text>
      {pieces.map((piece, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a number stays in its place
        <Text key={place} style={place % 2 === 0 ? box : styles.label}>
          {piece}
        </Text>
      ))}
    </View>
  );
  // Only the bottom bar spans the whole card and so has room for the hint about details.
  if (!isBottom) return <TopTag>{time}</TopTag>;
  return (
    <BottomBar>
      {time}
      <Text style={styles.more}>了解活动详情</Text>
    </BottomBar>
  );
}

/**
 * Runs a gradient from left to right; both bars share it.
 */
const right = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

const BottomBar = ({ children }: { children: ReactNode }) => (
  <LinearGradient colors={[colors.theme, '#FF9A4D']} {...right} style={styles.bottomBar}>
    {children}
  </LinearGradient>
);

/**
 * The tag is as wide as its content, except for a reward, which has a fixed width.
 */
const TopTag = ({ isReward = false, children }: { isReward?: boolean; children: ReactNode }) => (
  <LinearGradient colors={['#7A45E5', '#B07BFF']} {...right} style={[styles.topTag, isReward && styles.reward]}>
    {children}
  </LinearGradient>
);

/**
 * Sizes here are for a design 375 units wide, unlike those of the half-width cards. The bottom bar
 * ends exactly with the picture: 313 + 42 = 355. Change the three together. The closing text has a
 * line height equal to its box of 42, which centres it vertically.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      card: { width: 355, marginTop: 10, marginLeft: 10, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.elbg },
      picture: { width: 355, height: 355, backgroundColor: colors.minebg },
      texts: { padding: 10 },
      bottomBar: {
        position: 'absolute',
        left: 0,
        right: 0,
        top: 313,
        height: 42,
        paddingHorizontal: 10,
        flexDirection: 'row',
        justifyContent: 'space-between',
        alignItems: 'center',
      },
      topTag: {
        position: 'absolute',
        left: 0,
        top: 10,
        height: 32,
        paddingHorizontal: 10,
        borderTopRightRadius: 16,
        borderBottomRightRadius: 16,
        justifyContent: 'center',
      },
      reward: { width: 140 },
      rewardText: { fontSize: 10, lineHeight: 13, color: '#fff' },
      time: { flexDirection: 'row', alignItems: 'center', columnGap: dp(4) },
      label: { fontSize: 13, lineHeight: 18, color: '#fff' },
      digits: {
        minWidth: 22,
        paddingHorizontal: 2,
        borderRadius: 4,
        overflow: 'hidden',
        textAlign: 'center',
        fontSize: 13,
        lineHeight: 20,
        fontWeight: '600',
        fontVariant: ['tabular-nums'],
        color: colors.theme,
        backgroundColor: colors.elbg,
      },
      purple: { color: '#7A45E5' },
      more: { fontSize: 12, lineHeight: 18, color: '#fff' },
      over: {
        height: 42,
        textAlign: 'center',
        fontSize: 14,
        lineHeight: px2dp._px2dp(42, 375),
        color: '#fff',
        backgroundColor: '#9A9A9A',
      },
    },
    { uiWidthPx: 375, props: ['minWidth'] },
  ),
);
