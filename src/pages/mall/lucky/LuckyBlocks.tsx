/** What the screen of a lucky group-buy says of its period, from top to bottom. */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { memo, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { clockDigits, luckyPageRules, wholeDays } from '~/component/goodsList/saleClock';
import { useSaleClock } from '~/component/goodsList/useSaleClock';
import { Image } from '~/component/image/Image';
import { LuckyResult } from '~/component/lucky/LuckyResult';
import { ProgressView } from '~/component/spec/ProgressView';
import { GetPrices } from '~/core/getPrices';
import { Diment } from '~/host/metrics';
import { type LuckyCycle, LuckyCycleStatus, type LuckyUser } from '~/services/luckyApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { twoDigits } from '~/utils/format';

/**
 * LuckyBanner is memoised, so these are compared by identity: pass the same array while the
 * pictures are the same, or each render of the parent draws the carousel again.
 */
interface LuckyBannerProps {
  /**
   * Their number is also the total shown in the corner.
   */
  banners: readonly string[];
  /** For those who don't get the goods. */
  unbuyMoney: number | string;
}

export const LuckyBanner = memo(function LuckyBanner({ banners, unbuyMoney }: LuckyBannerProps) {
  // The slide that the carousel last settled on, from 0. Held here, so a swipe redraws the banner
  // and not the screen around it.
  const [index, setIndex] = useState(0);
  // The place counts from 1 and is capped in case the list has shrunk: index 4 with three pictures
  // reads 3/3, and no pictures read 0/0. The reward tag needs an amount above 0.
  return (
    <View style={styles.banner}>
      <BannerCarousel
        data={banners}
        loop={false}
        sliderWidth={Diment.size.width}
        onSnapToItem={setIndex}
        renderItem={({ item }) => <Image source={item} placeholder={Images.sou_photo} resizeMode="cover" style={styles.picture} />}
      />
      {Number(unbuyMoney) > 0 && <RewardTag amount={unbuyMoney} />}
      <Text style={styles.place}>{`${Math.min(index, banners.length - 1) + 1}/${banners.length}`}</Text>
    </View>
  );
});

/**
 * Declared below its user, which works because LuckyBanner reads it only while rendering, after
 * the module has been evaluated.
 */
const RewardTag = observer(({ amount }: { amount: number | string }) => (
  <View style={styles.reward}>
    <Text style={styles.rewardText}>未抢购成功奖励红包</Text>
    <Text style={styles.rewardAmount}>￥{GetPrices(amount)}</Text>
  </View>
));

/**
 * `as const` keeps a pair of colours. Without it the type would be string[], which the `ground` of
 * Band doesn't accept.
 */
const warm = ['#FF8A3D', colors.theme] as const;
/**
 * For periods that are invalid, both in LuckyStateText and in the heading of LuckyProgress.
 */
const grey = ['#A8A8A8', colors.content] as const;
/**
 * Two equal stops make a flat ground, so the time before the start can use Band too.
 */
const white = ['#fff', '#fff'] as const;

/**
 * The colours run from left to right: x goes from 0 to 1 while y stays.
 */
const Band = ({ ground, children }: { ground: readonly [string, string]; children: ReactNode }) => (
  <LinearGradient colors={ground} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.band}>
    {children}
  </LinearGradient>
);

/**
 * The parent is told through actStatusChange and has to bring the new state itself; the countdown
 * loads nothing.
 */
interface LuckyPeriodCountdownProps {
  startTime: number;
  endTime: number;
  /** A clock has run out. */
  actStatusChange: () => void;
}

/** Key it by its times. */
export function LuckyPeriodCountdown({ startTime, endTime, actStatusChange }: LuckyPeriodCountdownProps) {
  // The clock's first report tells the phase found on mounting, which is no change. Without this
  // flag, a first report marked as new would call actStatusChange at once. A new key mounts the
  // component again and so sets the flag back to true. It is a ref because changing it must not
  // cause a render.
  const isFirst = useRef(true);
  const { phase, seconds } = useSaleClock({ begin: startTime, end: endTime }, luckyPageRules, (_, isNew) => {
    if (isNew && !isFirst.current) actStatusChange();
    isFirst.current = false;
  });
  // Stands after the hooks, so that their order holds when the period ends while the band is on
  // show.
  if (phase === 'over') return null;
  // Phase names are read in two parts: the start tells whether the sale is still to begin, the end
  // whether a clock or whole days are shown. Renaming a phase must keep both.
  const isBefore = phase.startsWith('before');
  const look = { color: isBefore ? colors.title : '#fff' };
  // Numbers take the even places and the text between them the odd ones. Three clock numbers a, b,
  // c become a, ':', b, ':', c at places 0 to 4; the days become a number at 0 and their unit at
  // 1.
  const pieces = phase.endsWith('clock')
    ? clockDigits(seconds).flatMap((number, place) => (place > 0 ? [':', number] : [number]))
    : [twoDigits(wholeDays(seconds)), '天'];
  // The parity of the place picks the style: boxed digits for even, plain band text for odd. Only
  // the plain text takes `look`, dark on the white ground and white on the warm one.
  return (
    <Band ground={isBefore ? white : warm}>
      <Text style={[styles.bandText, look]}>{isBefore ? '距离开抢' : '距离结束仅剩'}</Text>
      {pieces.map((piece, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a number stays in its place
        <Text key={place} style={place % 2 === 0 ? styles.digits : [styles.bandText, look]}>
          {piece}
        </Text>
      ))}
    </Band>
  );
}

/**
 * Any status but `invalid` reads as being revealed, so the caller must mount this only when one of
 * the two texts is true.
 */
export const LuckyStateText = ({ status }: { status: number }) => (
  <Band ground={status === LuckyCycleStatus.invalid ? grey : warm}>
    <Text style={[styles.bandText, styles.white]}>
      {status === LuckyCycleStatus.invalid ? '参团人数未达成所需总人数，活动已失效' : '正在揭晓中，请耐心等待…'}
    </Text>
  </Band>
);

/** How joining by itself went. */
const autoJoinTexts: Record<number, string> = {
  1: '本次已自动为您续期',
  2: '扣费失败，已关闭自动参团设置',
  3: '本期参团人数已满，自动参团失败',
  4: '本期已手动参团,自动参团失效',
};

/**
 * luckBuyers and showAll matter only once the period is revealed; they go on to LuckyResult.
 */
interface LuckyProgressProps {
  goodsData: LuckyCycle;
  luckBuyers: readonly LuckyUser[];
  showAll?: boolean;
}

export const LuckyProgress = observer(function LuckyProgress({ goodsData, luckBuyers, showAll }: LuckyProgressProps) {
  const { cycle_num, status, group_num_total, total_join_num, buy_num, reward_amount, auto_payment_status } = goodsData;
  // Without a period number the heading would have nothing to name, so the card is left out.
  if (!cycle_num) return null;
  // A code that has no text gives undefined, and the line is not drawn.
  const autoJoin = autoJoinTexts[auto_payment_status];
  // A revealed period shows its result, the others rows of facts, and a running one also its
  // counts. With 10 places and 4 joined, 6 are left and the bar stands at 0.4; with 12 joined, the
  // limits keep it at 0 left and 1. A total of 0 gives an empty bar instead of a division by zero.
  // In the result, 10 places with a buy_num of 3 leave 7 without luck. The bar's sizes are props
  // and not styles, so they are converted by hand.
  return (
    <View style={styles.card}>
      <LinearGradient
        colors={status === LuckyCycleStatus.invalid ? grey : warm}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.heading}
      >
        <Text style={styles.headingText}>{`${status === LuckyCycleStatus.waiting ? '即将开始' : '当前'}第 ${cycle_num} 期`}</Text>
      </LinearGradient>
      {status === LuckyCycleStatus.revealed ? (
        <LuckyResult
          buyers={luckBuyers}
          showAll={showAll}
          unLuckNum={Math.max(0, group_num_total - Number(buy_num))}
          reward_amount={GetPrices(reward_amount)}
        />
      ) : (
        <View style={styles.rows}>
          {status === LuckyCycleStatus.running && (
            <>
              <View style={styles.row}>
                <Text style={styles.text}>
                  共需<Text style={styles.red}>{group_num_total}</Text>人
                </Text>
                <Text style={styles.text}>
                  剩余<Text style={styles.red}>{Math.max(0, group_num_total - total_join_num)}</Text>人
                </Text>
              </View>
              <ProgressView
                width={px2dp._px2dp(662)}
                height={px2dp._px2dp(16)}
                percent={group_num_total > 0 ? Math.min(1, total_join_num / group_num_total) : 0}
                activeColor={colors.theme}
                bgColor="#FFE3DB"
              />
            </>
          )}
          <Fact label="可抢购成功人数" value={`${buy_num}人`} />
          {Number(reward_amount) !== 0 && <Fact label="未抢购成功奖励红包" value={`${GetPrices(reward_amount)}元`} />}
          {autoJoin && <Text style={[styles.text, styles.red]}>{autoJoin}</Text>}
        </View>
      )}
    </View>
  );
});

/**
 * The value comes with its unit already in it; the row only sets label and value at opposite
 * edges.
 */
const Fact = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.row}>
    <Text style={styles.text}>{label}</Text>
    <Text style={[styles.text, styles.red]}>{value}</Text>
  </View>
);

/**
 * The whole card takes the press, not just the arrow.
 */
export const LuckyEntryRow = ({ title, onClick }: { title: string; onClick: () => void }) => (
  <SingleTouchable onPress={onClick} style={[styles.card, styles.entry]}>
    <Text style={styles.text}>{title}</Text>
    <Image source={Images.right_arrow} style={styles.arrow} />
  </SingleTouchable>
);

/**
 * The ternary turns an empty sku into null. With && the bare value would land in a View, and React
 * Native wants text inside a Text.
 */
export const LuckyGoodsSpec = observer(({ goodsData: { price, title, description, sku } }: { goodsData: LuckyCycle }) => (
  <View style={[styles.card, styles.goods]}>
    <Text style={styles.price}>￥{GetPrices(price)}</Text>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.hint}>{description}</Text>
    {sku ? <Text style={styles.hint}>规格:{sku}</Text> : null}
  </View>
));

/**
 * minHeight, minWidth and gap are converted by hand, the other lengths are passed as they are; a
 * key that px2dp converts itself must not be wrapped again, or it is scaled twice. `place` and
 * `digits` hide their overflow because iOS otherwise doesn't clip a Text's background to its round
 * corners.
 */
const styles = StyleSheet.create(
  px2dp({
    banner: { width: 750, height: 710, backgroundColor: colors.minebg },
    picture: { width: 750, height: 710 },
    place: {
      position: 'absolute',
      right: 20,
      bottom: 20,
      paddingVertical: 6,
      paddingHorizontal: 24,
      borderRadius: 20,
      overflow: 'hidden',
      fontSize: 12,
      color: '#fff',
      backgroundColor: 'rgba(0,0,0,0.4)',
    },
    reward: {
      position: 'absolute',
      left: 0,
      top: 24,
      paddingVertical: 12,
      paddingLeft: 20,
      paddingRight: 32,
      borderTopRightRadius: 50,
      borderBottomRightRadius: 50,
      backgroundColor: 'rgba(239,88,55,0.9)',
    },
    rewardText: { fontSize: 11, color: '#fff' },
    rewardAmount: { marginTop: 4, fontSize: 15, fontWeight: 'bold', color: '#fff' },

    band: { minHeight: px2dp._px2dp(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    bandText: { marginHorizontal: 8, fontSize: 14 },
    white: { color: '#fff' },
    digits: {
      minWidth: px2dp._px2dp(48),
      paddingVertical: 6,
      paddingHorizontal: 6,
      borderRadius: 6,
      overflow: 'hidden',
      fontSize: 14,
      fontVariant: ['tabular-nums'],
      textAlign: 'center',
      color: colors.theme,
      backgroundColor: '#FFE9E2',
    },

    card: { marginHorizontal: 20, marginTop: 20, borderRadius: 12, overflow: 'hidden', backgroundColor: colors.elbg },
    heading: { paddingVertical: 18, paddingHorizontal: 24 },
    headingText: { fontSize: 15, fontWeight: 'bold', color: '#fff' },
    rows: { padding: 24, gap: px2dp._px2dp(20) },
    row: { flexDirection: 'row', justifyContent: 'space-between' },
    text: { fontSize: 14 },
    red: { color: colors.theme },
    entry: { paddingVertical: 26, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    arrow: { width: 28, height: 28 },
    goods: { padding: 24 },
    price: { fontSize: 22, fontWeight: 'bold', color: colors.theme },
    title: { marginTop: 12, fontSize: 15, lineHeight: 21, fontWeight: 'bold' },
    hint: { marginTop: 10, fontSize: 13, lineHeight: 18, color: colors.content },
  }),
);
