/*
 * Draws two cards for a strip that scrolls sideways. The mall card is a gradient whose picture,
 * texts and tag come straight from its data, with no clock. The local card puts a countdown in its
 * head and a progress bar and prices beside its picture. Its begin and end times go to `Badges`,
 * where `useSaleClock` turns them into a phase and a number of seconds, and these decide between
 * digits, a pill of days and nothing. The card around the countdown holds no clock state of its
 * own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { PlainImage } from '~/component/image/PlainImage';
import { ProgressView } from '~/component/spec/ProgressView';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { labelSize } from '~/theme/labelSize';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { groupFill, JoinButton } from '../parts/JoinBar';
import { GoodPrice } from '../parts/Prices';
import { GoodTitle } from '../parts/Titles';
import { clockDigits, luckySaleRules, wholeDays } from '../saleClock';
import { useSaleClock } from '../useSaleClock';
import type { CellProps } from './cellProps';

/**
 * `data` stays required although `Partial` loosens it too, because an intersection keeps the
 * stricter of the two. The other cell props may be left out, so a strip can render a card with its
 * goods alone. Of these, the mall card takes `style` and the local card takes none.
 */
type CardProps = Pick<CellProps, 'data'> & Partial<CellProps>;

/** A lucky group-buy of the mall in a strip that scrolls sideways. */
export const GoodItemZyLuckyItemHor = observer(function GoodItemZyLuckyItemHor({ data, style }: CardProps) {
  // The caller's `style` comes second, so it can override size or margin. The tag is absolute and
  // last among the children: it takes no room in the card and paints over the picture, 6 units
  // below the top edge. `overflow: 'hidden'` on the card clips the picture to the rounded corners.
  // A missing `group_num` reads as 0 people.
  return (
    <LinearGradient colors={['#FFA25C', colors.theme]} style={[styles.small, style]}>
      <GoodsImage source={data.pict_url} style={styles.smallPicture} />
      <View style={styles.smallTexts}>
        <GoodTitle title={data.title} needIcon={false} numberOfLines={1} style={styles.white} />
        <GoodPrice price={data.coupon_after_price} style={styles.smallPrice} />
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.reward}>
          助力红包￥{GetPrices(data.reward_amount)}
        </Text>
        <Text style={styles.joined}>已参团{data.group_num ?? 0}人</Text>
      </View>
      <Text style={styles.tag}>幸运评团</Text>
    </LinearGradient>
  );
});

/** A lucky group-buy of local life in a strip that scrolls sideways. */
export function GoodItemOtoLuckyItemHor({ data }: CardProps) {
  // These defaults cover a field that is undefined, but a null passes through them unchanged. With
  // both counts missing the card reads 0/0.
  const { publish_start_at = 0, publish_end_at = 0, pay_num = 0, group_num_total = 0 } = data;
  // The key of `Badges` joins both times, so a refresh that moves either one mounts a fresh
  // countdown with fresh hook state. A change from "100-200" to "100-260" does that, while new
  // goods data with the same times keeps the running one.
  return (
    <View style={styles.wide}>
      <View style={styles.head}>
        <PlainImage source={StartImages.lunckOto} style={styles.headPicture} />
        <Badges key={`${publish_start_at}-${publish_end_at}`} begin={publish_start_at} end={publish_end_at} />
      </View>
      <View style={styles.row}>
        <GoodsImage source={data.pict_url} style={styles.picture} />
        <View style={styles.column}>
          <View style={styles.group}>
            <GoodTitle title={data.title} needIcon={false} numberOfLines={1} />
            <ProgressView width={barWidth} height={6} hideBorder percent={groupFill(pay_num, group_num_total)} />
            <View style={styles.between}>
              <Text style={styles.count}>{group_num_total}人成团</Text>
              <Text style={styles.count}>
                <Text style={styles.paid}>{pay_num}</Text>/{group_num_total}
              </Text>
            </View>
          </View>
          <View style={styles.between}>
            <View>
              <GoodPrice price={data.coupon_after_price} room={roomBesideButton} />
              <GoodPrice.Origin price={data.zk_final_price} />
            </View>
            <JoinButton />
          </View>
        </View>
      </View>
    </View>
  );
}

/** Each digit in a badge of its own, or the days in a pill. */
function Badges(sale: { begin: number; end: number }) {
  // The hook has to stay above the early returns below, since React needs the same hooks in the
  // same order on each render.
  const { phase, seconds } = useSaleClock(sale, luckySaleRules);
  // This check must come before the next one: "over" doesn't end in "clock" either, and would
  // otherwise be drawn as a pill of days. The head has a fixed height of 18, so the rows under it
  // don't move up when the countdown goes.
  if (phase === 'over') return null;
  // Phases whose name ends in "clock" are counted in digits, and what is left here is counted in
  // whole days. A start 5 days and 60 seconds away reads 倒计时5天, the odd minute being dropped.
  if (!phase.endsWith('clock')) return <Text style={styles.days}>倒计时{wholeDays(seconds)}天</Text>;
  // The parts are joined with colons and then split into single characters. For 3 hours, 5 minutes
  // and 9 seconds that is "03:05:09": eight characters, of which six become round badges and two
  // become plain colons.
  const digits = [...clockDigits(seconds).join(':')];
  return (
    <View style={styles.badges}>
      {digits.map((digit, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a digit stays in its place
        <Text key={place} style={digit === ':' ? styles.colon : styles.badge}>
          {digit}
        </Text>
      ))}
    </View>
  );
}

/**
 * In units of a design 375 wide. The card is 355 wide with a padding of 10 on both sides, which
 * leaves 335; the picture takes 120 and this column 205, so `space-between` puts the last 10
 * between them. Widening one of these eats into that gap.
 */
const columnWidth = 205;
/** No wider than its column on narrow phones. */
const barWidth = Math.min(columnWidth, px2dp._px2dp(columnWidth, 375));
/**
 * The price gets 205 - 105 = 100 design units, and the 105 are kept for the join button and its
 * distance. It is scaled from the same base of 375 as the column, so both shrink and grow
 * together.
 */
const roomBesideButton = px2dp._px2dp(columnWidth - 105, 375);

/**
 * `headPicture` stands outside the `px2dp` call and so keeps its 87 by 16 as written, while the
 * other styles are converted from a width of 375. The tag and the round badges pair a height of 16
 * with a line height made from 16, which centres their text vertically; change both together.
 */
const styles = StyleSheet.create({
  headPicture: { width: 87, height: 16 },
  ...px2dp(
    {
      small: { width: 120, height: 210, marginRight: 5, borderRadius: 5, overflow: 'hidden' },
      smallPicture: { width: 120, height: 120, backgroundColor: colors.minebg },
      smallTexts: { flex: 1, paddingHorizontal: 6, paddingTop: 3, paddingBottom: 5, justifyContent: 'space-between' },
      white: { color: '#fff' },
      smallPrice: { fontSize: 15, lineHeight: 18, color: '#fff' },
      reward: {
        alignSelf: 'flex-start',
        maxWidth: '100%',
        paddingHorizontal: 6,
        borderRadius: 8,
        overflow: 'hidden',
        fontSize: labelSize(10),
        lineHeight: 16,
        color: colors.theme,
        backgroundColor: colors.elbg,
      },
      joined: { fontSize: 10, lineHeight: 14, color: '#fff' },
      tag: {
        position: 'absolute',
        left: 0,
        top: 6,
        width: 50,
        height: 16,
        borderTopRightRadius: 8,
        borderBottomRightRadius: 8,
        overflow: 'hidden',
        textAlign: 'center',
        fontSize: labelSize(10),
        lineHeight: px2dp._px2dp(16, 375),
        color: '#fff',
        backgroundColor: '#8A55F0',
      },
      wide: { width: 355, marginRight: 10, padding: 10, borderRadius: 4, backgroundColor: colors.elbg },
      head: { height: 18, marginBottom: 8, flexDirection: 'row', alignItems: 'center', columnGap: dp(8) },
      row: { flexDirection: 'row', justifyContent: 'space-between' },
      picture: { width: 120, height: 120, borderRadius: 4, backgroundColor: colors.minebg },
      column: { width: columnWidth, height: 120, justifyContent: 'space-between' },
      group: { rowGap: dp(3) },
      between: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
      count: { fontSize: 11, lineHeight: 16, color: colors.content },
      paid: { color: colors.title },
      badges: { flexDirection: 'row', columnGap: dp(2) },
      badge: {
        width: 16,
        height: 16,
        borderRadius: 8,
        overflow: 'hidden',
        textAlign: 'center',
        fontSize: 10,
        lineHeight: px2dp._px2dp(16, 375),
        color: '#fff',
        backgroundColor: '#FF7A45',
      },
      colon: { fontSize: 10, lineHeight: px2dp._px2dp(16, 375), color: '#FF7A45' },
      days: {
        paddingHorizontal: 8,
        borderRadius: 8,
        overflow: 'hidden',
        fontSize: 10,
        lineHeight: 16,
        color: '#fff',
        backgroundColor: '#FF7A45',
      },
    },
    { uiWidthPx: 375 },
  ),
});
