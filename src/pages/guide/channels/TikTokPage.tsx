/*
 * Shows one film with its shade, progress line, buttons and goods details stacked over it. The
 * distance from the visible page decides two things: whether a player exists at all, and, together
 * with the screen's focus, whether it plays. The player reports its time into an animated value,
 * which moves the progress line without rendering the page again.
 */
import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect, useRef } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { ChannelIcon } from '~/component/ChannelIcon';
import { CouponTicket } from '~/component/goods/CouponTickets';
import { PlainImage } from '~/component/image/PlainImage';
import { Video, type VideoRef } from '~/component/modals/Video';
import { Badge } from '~/component/tabs/Badge';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import type { ChannelGoods } from '~/utils/convertGoods';
import { plainMoney } from '~/utils/money';
import { TikTokActions } from './TikTokActions';

interface TikTokPageProps {
  goods: ChannelGoods;
  /**
   * Both sizes come from the list's measured room; the height must equal the one its offsets are
   * reckoned with.
   */
  width: number;
  height: number;
  /** From the page that the user sees. */
  distance: number;
}

/** A film over the whole page, with its goods. It plays while the user sees it. */
export const TikTokPage = memo(function TikTokPage({ goods, width, height, distance }: TikTokPageProps) {
  // Leaving the screen pauses the film although its distance is still 0. The hook renders the page
  // again by itself, past `memo`.
  const isFocused = useIsFocused();
  const video = useRef<VideoRef>(null);
  // Held in a ref so that the value outlives renders.
  const progress = useRef(new Animated.Value(0)).current;
  // Distances from -2 to 2 have a player, at most five pages at once. The neighbours can load
  // before the user reaches them, and farther ones release theirs.
  const isNear = Math.abs(distance) < 3;
  const isSeen = distance === 0 && isFocused;
  // When the user goes from page 3 to page 4, page 3 moves from distance 0 to -1 and pauses, while
  // page 4 moves from 1 to 0 and plays. A seen page is also near, so its player is there; a far
  // page has none, hence the optional calls.
  useEffect(() => {
    if (isSeen) video.current?.play();
    else video.current?.pause();
  }, [isSeen]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new player begins at the start
  useEffect(() => progress.setValue(0), [isNear]);

  return (
    <View style={[styles.page, snapStop, { width, height }]}>
      {isNear && (
        <Video
          ref={video}
          source={goods.tiktokUrl}
          poster={goods.poster}
          resizeMode="stretch"
          posterResizeMode="stretch"
          repeat
          onProgress={({ currentTime, playableDuration }) => progress.setValue(playableDuration > 0 ? currentTime / playableDuration : 0)}
          containerStyle={styles.fill}
        />
      )}
      <LinearGradient
        colors={['rgba(0,0,0,0.4)', 'rgba(0,0,0,0)', 'rgba(0,0,0,0.35)', 'rgba(0,0,0,0.4)']}
        locations={[0, 0.54, 0.9, 1]}
        style={styles.shade}
      />
      <Animated.View
        style={[
          styles.progress,
          { width: progress.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'], extrapolate: 'clamp' }) },
        ]}
      />
      <TikTokActions goods={goods} top={height * 0.4} />
      <TikTokInfo goods={goods} />
    </View>
  );
});

/**
 * `Boolean` keeps a commission of 0 from being rendered as a bare number, which React Native
 * doesn't accept outside a text. A badge is thus left out when its commission is 0 or missing.
 */
const TikTokInfo = ({ goods }: { goods: ChannelGoods }) => (
  <View style={styles.info}>
    <View style={styles.line}>
      {Boolean(goods.share_commission) && <Badge.Text text="赚" textSize={labelSize(9)} money={goods.share_commission ?? 0} />}
      {Boolean(goods.self_buy_commission) && (
        <Badge.Text
          text="省"
          textSize={labelSize(9)}
          money={goods.self_buy_commission ?? 0}
          backgroundColor={colors.mainColor}
          badgeColor={colors.title}
        />
      )}
    </View>
    <View style={styles.line}>
      <CouponTicket num={goods.couponMoney} big />
      <Text style={styles.price}>{`券后价\u00a0￥\u00a0${plainMoney(goods.finalPrice)}`}</Text>
      <PlainImage source={Images.dou_i_2} style={styles.bag} />
      <Text numberOfLines={1} style={styles.sales}>
        {goods.boughtNum}人已抢
      </Text>
    </View>
    <View style={[styles.line, styles.heading]}>
      <ChannelIcon type={goods.item_type} />
      <Text numberOfLines={1} style={styles.title}>
        {goods.shortTitle}
      </Text>
    </View>
    <Text numberOfLines={3} style={styles.text}>
      {goods.desc}
    </Text>
  </View>
);

// For browsers: a quick swipe turns one page.
const snapStop = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle;

/**
 * `info` is drawn after the buttons and reaches under their column, so it must let touches
 * through; `shade` does the same for the player below it.
 */
const styles = StyleSheet.create({
  page: { borderRadius: 8, overflow: 'hidden', backgroundColor: '#111' },
  fill: { width: '100%', height: '100%' },
  shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  progress: { position: 'absolute', left: 0, bottom: 0, height: 2, backgroundColor: 'rgba(255,255,255,0.8)' },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 8, marginBottom: 8 },
  heading: { columnGap: 0 }, // the icon keeps its own distance
  ...px2dp({
    info: { position: 'absolute', left: 0, right: 72, bottom: 0, padding: 30, pointerEvents: 'none' },
    bag: { width: 32, height: 32 },
  }),
  price: {
    paddingHorizontal: 8,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    color: '#fff',
    backgroundColor: colors.theme,
  },
  sales: { flexShrink: 1, fontSize: 12, color: '#fff' },
  title: { flexShrink: 1, fontSize: 15, fontWeight: 'bold', color: '#fff' },
  text: { fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.8)' },
});
