/*
 * Supplies the small texts and badges that goods cells are put together from: sales counts, sale
 * status, discounts and coupons. They only format the values passed to them and keep no state.
 * Some components carry a variant as a property, attached with `Object.assign`, so that a cell
 * writes `<GoodVolume.Flash>` and needs one import for both.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { CouponTicket } from '~/component/goods/CouponTickets';
import { BaseImage } from '~/component/image/Image';
import { GoodItemType } from '~/config/goodsLayouts';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import type { GoodsItem } from '../goodsItem';

type Amount = number | string;

interface GoodVolumeProps {
  /**
   * Shown as 0 when missing.
   */
  buyers_amount?: Amount;
  /** Layout key. */
  type?: string;
  /** Stands in for the count. */
  tip?: string;
}

/**
 * An empty `tip` counts as none, because of `||`, and the number is shown. A count of 5 reads "已售
 * 5" in the `Newer` layout and "5人已买" in others.
 */
export const GoodVolume = Object.assign(
  ({ buyers_amount, type, tip }: GoodVolumeProps) => (
    <Text numberOfLines={1} style={styles.count}>
      {tip || (type === GoodItemType.Newer ? `已售 ${buyers_amount ?? 0}` : `${buyers_amount ?? 0}人已买`)}
    </Text>
  ),
  {
    // The no-break spaces are written as expressions because JSX drops plain whitespace beside a
    // line break. The first also keeps the number on the line of its label.
    Flash: ({ buyers_amount }: Pick<GoodVolumeProps, 'buyers_amount'>) => (
      <Text numberOfLines={1} style={styles.count}>
        月销量{'\u00a0'}
        <Text style={styles.flashCount}>{buyers_amount ?? 0}</Text>
        {'\u00a0 '}件
      </Text>
    ),
  },
);

/**
 * By itself this is an empty view that shows no text; the status label is the `Flash` variant.
 */
export const GoodLabel = Object.assign(() => <View />, {
  Flash: ({ config }: { config: Pick<GoodsItem, 'flashStatusText' | 'isDown' | 'status'> }) => {
    // `isDown` 1 outweighs a `status` of 1, while a missing `isDown` does not stand in the way.
    // This decides the background only: the wording follows `flashStatusText`, where "已开抢" is
    // replaced and other texts pass unchanged.
    const isOnSale = config.isDown !== 1 && config.status === 1;
    return (
      <Text numberOfLines={1} style={[styles.flash, isOnSale && styles.flashOn]}>
        {config.flashStatusText === '已开抢' ? '马上抢' : config.flashStatusText}
      </Text>
    );
  },
});

interface LabelProps {
  text?: Amount;
  /** Takes no effect. */
  unit?: string;
  /**
   * Comes last in the style list, so it overrides the label's own style.
   */
  style?: StyleProp<TextStyle>;
}

/** Looks like the kit's outlined button; the whole cell takes the touch. */
export const GoodDiscountBtn = ({ text, style }: LabelProps) => (
  <Text numberOfLines={1} style={[styles.discount, style]}>
    {text}
  </Text>
);

/**
 * Shows the text as given; unlike `GoodVolume`, it adds no wording and no 0 for a missing value.
 */
export const GoodBuyCount = ({ text, style }: LabelProps) => (
  <Text numberOfLines={1} style={[styles.count, style]}>
    {text}
  </Text>
);

export const CouponPriceLabel = () => <Text style={styles.couponPrice}>券后价</Text>;

/**
 * A missing discount is shown as 0 in both forms, so a cell that wants no badge must leave the
 * component out. In `Hot` the picture is positioned absolutely and comes before the text, so it
 * lies behind it and doesn't affect the layout.
 */
export const CouponBadge = Object.assign(({ discount }: { discount?: Amount }) => <CouponTicket num={discount ?? 0} />, {
  /** A ribbon across the card. */
  Hot: ({ discount }: { discount?: Amount }) => (
    <View style={styles.ribbon}>
      <BaseImage source={StartImages.fq_quan} resizeMode="stretch" style={styles.ribbonGround} />
      <Text style={styles.ribbonText}>{discount ?? 0}元券</Text>
    </View>
  ),
});

/**
 * A line as high as its box centres a single line of text vertically. The argument is in design
 * units, and the result is rounded to whole units. The outlined label takes 2 off for its border
 * of 1 above and below.
 */
const lineHeight = (units: number) => Math.round(px2dp._px2dp(units));

/**
 * `flashOn` holds nothing but a colour, as it is laid over `flash`.
 */
const styles = StyleSheet.create(
  px2dp({
    count: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: colors.content },
    flashCount: { fontSize: 14, color: colors.theme },
    flash: {
      width: 138,
      height: 56,
      borderRadius: 8,
      overflow: 'hidden',
      textAlign: 'center',
      fontSize: labelSize(14),
      lineHeight: lineHeight(56),
      color: '#fff',
      backgroundColor: colors.flasBtn,
    },
    flashOn: { backgroundColor: colors.theme },
    discount: {
      height: 28,
      paddingHorizontal: 10,
      borderWidth: 1,
      borderRadius: px2dp._not(2),
      borderColor: colors.theme,
      fontSize: labelSize(10),
      lineHeight: lineHeight(28) - 2,
      color: colors.theme,
    },
    couponPrice: {
      width: 80,
      height: 28,
      borderRadius: 14,
      overflow: 'hidden',
      textAlign: 'center',
      fontSize: labelSize(10),
      lineHeight: lineHeight(28),
      color: '#fff',
      backgroundColor: colors.theme,
    },
    ribbon: { height: 52, justifyContent: 'center' },
    ribbonGround: { position: 'absolute', width: '100%', height: '100%' },
    ribbonText: { textAlign: 'center', fontSize: 13, fontWeight: '600', color: '#fff' },
  }),
);
