/*
 * Draws goods pictures with what lies on top of them: a commission strip, badges, or a countdown
 * bar. `GoodPoster` works out its box first, because `Strip` needs the width as a number to choose
 * between one line and two. The two timed posters share `TimedPoster` and differ in their bar and
 * tag. Their bars get a key made of times and stock, so a change in either mounts a new bar, which
 * starts its reports afresh.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import type { PictureSource } from '~/component/image/pictureSource';
import { GoodItemType as T } from '~/config/goodsLayouts';
import { commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { cellLayouts } from '../cellLayouts';
import { textWidth, toAmount } from '../commission';
import { CountDownBar, type CountDownBarProps, PinCountDown, type PinCountDownProps } from './CountDownBars';

export interface GoodPosterProps {
  /**
   * What `GoodsImage` takes as its source; the picture fills the box.
   */
  pict_url?: PictureSource;
  /** Layout key; gives the picture its size. */
  type?: string;
  /** Half-width cells have square corners and larger texts. */
  isV?: boolean;
  /**
   * Overrides the size that `type` gives. For a self-buy commission its mere presence also fixes
   * the height of the strip.
   */
  style?: StyleProp<ViewStyle>;
  /** 1 guide, 2 local life, 3 mall. */
  businessType?: number;
  /** Layout key; chooses the commission strip. */
  moduleType?: string;
  /**
   * Used unless the layout asks for the self-buy commission.
   */
  share_commission?: number | string;
  self_buy_commission?: number | string;
  /**
   * False takes away the strip only; badge and tag stay.
   */
  isNeedShow?: boolean;
}

/** The goods picture with what its buyer or sharer earns. */
export const GoodPoster = observer(function GoodPoster({
  pict_url,
  type = T.Default,
  isV = false,
  style,
  businessType = 1,
  moduleType = type,
  share_commission = 0,
  self_buy_commission = 0,
  isNeedShow = true,
}: GoodPosterProps) {
  // Flattened so that the final width can be read back: later entries win, so `style` beats the
  // size table. A width that is missing or a percentage becomes NaN further on, the comparison in
  // `Strip` then fails, and the text goes on two lines.
  const box = StyleSheet.flatten<ViewStyle>([styles.poster, !isV && styles.lying, sizes[type], style]);
  // A layout key that has no entry in `cellLayouts` falls back to the share commission.
  const isSelf = cellLayouts[moduleType]?.commission === 'self';
  const amount = toAmount(isSelf ? self_buy_commission : share_commission);
  // An amount such as "0.00" parses to 0 and hides the strip. `in` looks the number up as a key,
  // so a business other than 1, 2 or 3 gets no strip instead of one without a background.
  const hasStrip = isNeedShow && moduleType !== T.Newer && amount !== 0 && businessType in strips;
  return (
    <View style={box}>
      <GoodsImage source={pict_url} style={styles.fill} />
      {hasStrip && (
        <Strip
          name={commissionName(isSelf ? 'self' : 'share')}
          amount={amount}
          fontSize={labelSize(isV ? 12 : 10)}
          width={Number(box.width)}
          height={isSelf && style ? Number(box.width) * 0.16 : undefined}
          style={strips[businessType]}
        />
      )}
      {(moduleType === T.Hot || moduleType === T.HotZg) && <Text style={styles.badge}>抢</Text>}
      {moduleType === T.ZyDefaultV && <GroupBuyTag top={18} />}
    </View>
  );
});

interface StripProps {
  name: string;
  amount: number;
  fontSize: number;
  /**
   * Width of the poster, in the same units as `fontSize`.
   */
  width: number;
  /**
   * Wanted height of the strip; it has an effect only when the text fits on one line.
   */
  height?: number;
  style: StyleProp<ViewStyle>;
}

/** On one line where the poster is wide enough, else on two. */
function Strip({ name, amount, fontSize, width, height, style }: StripProps) {
  // `trim` removes the leading space when the name is empty.
  const line = `${name} ￥ ${GetPrices(amount)}`.trim();
  // The width is estimated, not measured, with 5 kept spare. Three Chinese characters and the
  // amount "3.5" make 3 + 0.35 + 1 + 0.35 + 1.75 = 6.45 units, or 64.5 at size 10. A width of 80
  // leaves 15.5 and gets one line; 69 leaves 4.5 and gets two.
  const fits = width - textWidth(line) * fontSize >= 5;
  // The line height then equals the wanted height and `tight` removes the padding, which makes the
  // strip exactly that high. `tight` has to come after `style`, whose padding would otherwise win.
  const isOneHigh = fits && height !== undefined;
  return (
    <Text
      numberOfLines={fits ? 1 : 2}
      style={[styles.strip, { fontSize, lineHeight: isOneHigh ? height : fontSize + 3 }, style, isOneHigh && styles.tight]}
    >
      {fits ? line : `${name}\n￥ ${GetPrices(amount)}`.trim()}
    </Text>
  );
}

/**
 * `top` is in design units and is scaled here, since it doesn't pass through the style sheet.
 */
const GroupBuyTag = ({ top }: { top: number }) => (
  <LinearGradient colors={['#FF947D', colors.theme]} style={[styles.tag, { top: px2dp._px2dp(top) }]}>
    <Text style={styles.tagText}>拼团商品</Text>
  </LinearGradient>
);

interface TimedPosterProps {
  img?: PictureSource;
  style?: StyleProp<ViewStyle>;
}

/**
 * The children follow the picture, so that bars and tags are drawn over it.
 */
const TimedPoster = ({ img = '', style, children }: TimedPosterProps & { children: ReactNode }) => (
  <View style={[styles.poster, style]}>
    <GoodsImage source={img} style={styles.fill} />
    {children}
  </View>
);

/** A bar that stands still would not notice new times or stock: they make it a new bar. */
const barKey = ({ data, stock }: Pick<CountDownBarProps, 'data' | 'stock'>) => `${data?.beginTime}-${data?.endTime}-${stock}`;

/** A best seller with the bar that counts down to its sale. */
export const GoodBPPoster = ({
  img,
  style,
  ...bar
}: TimedPosterProps & Pick<CountDownBarProps, 'data' | 'stock' | 'isV' | 'width' | 'endInterval' | 'beginAct'>) => (
  <TimedPoster img={img} style={style}>
    <CountDownBar key={barKey(bar)} {...bar} style={styles.bar} />
  </TimedPoster>
);

/** Group-buy goods with the bar that counts down to the group-buy. */
export const GoodPTPoster = ({
  img,
  style,
  ...bar
}: TimedPosterProps & Pick<PinCountDownProps, 'data' | 'stock' | 'isV' | 'width' | 'groupBuyStatusCallBack'>) => (
  <TimedPoster img={img} style={style}>
    <PinCountDown key={barKey(bar)} {...bar} style={styles.bar} />
    <GroupBuyTag top={14} />
  </TimedPoster>
);

/**
 * The size table copies these objects by spreading, so no two layouts share one.
 */
const small = { width: 160, height: 160 };
const medium = { width: 200, height: 184 };
const half = { width: 344, height: 344 };
/**
 * Scaled once, when the module loads, so `GoodPoster` reads widths that are ready for use. A
 * layout without an entry has only the size that `style` gives it.
 */
const sizes: Partial<Record<string, ImageStyle & ViewStyle>> = px2dp({
  [T.Default]: { ...small },
  [T.DefaultZg]: { ...small },
  [T.JD]: { ...small },
  [T.SearchH]: { ...medium },
  [T.SearchHZg]: { ...medium },
  [T.FlashSale]: { width: 200, height: 200 },
  [T.SearchV]: { ...half },
  [T.SearchVZg]: { ...half },
});

/**
 * `lying` applies to posters outside half-width cells and sets them off from the text at their
 * right. The badge is a circle because its radius is half of its side, and its line height equals
 * the side to centre the character. `bar` and `strip` are pinned to the bottom edge, over the
 * picture.
 */
const styles = StyleSheet.create(
  px2dp({
    poster: { overflow: 'hidden', backgroundColor: colors.minebg },
    lying: { marginRight: 20, borderRadius: 10 },
    fill: { width: '100%', height: '100%' },
    bar: { position: 'absolute', left: 0, bottom: 0 },
    strip: { position: 'absolute', left: 0, right: 0, bottom: 0, textAlign: 'center', color: '#fff' },
    tight: { paddingVertical: 0 },
    badge: {
      position: 'absolute',
      top: 10,
      right: 10,
      width: 68,
      height: 68,
      borderRadius: 34,
      overflow: 'hidden',
      textAlign: 'center',
      fontSize: 16,
      lineHeight: px2dp._px2dp(68),
      fontWeight: '600',
      color: '#fff',
      backgroundColor: colors.theme,
    },
    tag: {
      position: 'absolute',
      left: 0,
      width: 100,
      height: 32,
      borderTopRightRadius: 16,
      borderBottomRightRadius: 16,
      justifyContent: 'center',
      alignItems: 'center',
    },
    tagText: { fontSize: labelSize(10), color: '#fff' },
  }),
);

/** Tell the business: 1 guide, 2 local life, 3 mall. */
const strips: Partial<Record<number, ViewStyle>> = px2dp({
  1: { paddingVertical: 5, backgroundColor: 'rgba(239,88,55,0.85)' },
  2: { paddingVertical: 10, backgroundColor: 'rgba(239,88,55,0.85)' },
  3: { paddingVertical: 10, backgroundColor: 'rgba(203,170,107,0.85)' },
});
