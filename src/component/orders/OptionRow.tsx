/*
 * Draws a settings-like row: a title with an optional hint on the left, and coupons, a value and
 * an arrow on the right. The value is the chosen specs if there are some, else `moreStr`, and its
 * very text then decides whether it is grey and whether the arrow shows. The whole row is one
 * button that calls `itemClick`.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { BounceButton_s } from '../buttons/BounceButton';
import { Image } from '../image/Image';

export interface OptionRowProps {
  title?: string;
  titleColor?: string;
  titlestyle?: StyleProp<TextStyle>;
  /** A hint below the title. */
  des?: string;
  /** In design units of a window 375 wide. */
  height?: number;
  /** The value. */
  moreStr?: string;
  /**
   * Applied after the grey of an empty choice, so a colour given here wins.
   */
  moreStyle?: StyleProp<TextStyle>;
  /** The chosen values of a goods' specs. */
  seleSku?: { data?: readonly { sub: string }[] };
  /**
   * Each text is also its element's key, so the list must not hold the same one twice.
   */
  couponList?: readonly string[];
  itemClick?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Compared with the whole value, so a changed wording at a caller loses the grey.
 */
const nothingChosen = ['请选择', '暂无优惠', '不使用'];
/** It says something and leads nowhere. */
const notice = ' 当前商品支持花呗分期 ';

/**
 * A `height` of 0 counts as not given and becomes 64.
 */
export function OptionRow({
  title = '我要退款无需退货',
  titleColor = colors.title,
  titlestyle,
  des = '',
  height = 64,
  moreStr = '',
  moreStyle,
  seleSku,
  couponList = [],
  itemClick,
  disabled = false,
  style,
}: OptionRowProps) {
  const chosen = seleSku?.data ?? [];
  // Specs '红' and 'XL' give '已选：红 , XL', and `moreStr` is then ignored.
  const value = chosen.length > 0 ? `已选：${chosen.map(({ sub }) => sub).join(' , ')}` : moreStr;
  // Without a hint the title keeps its width and the right side shrinks; with one, both sides may
  // shrink. The arrow is dropped only if the value equals the notice exactly, with its blanks at
  // both ends.
  const content = (
    <>
      <View style={des ? styles.texts : styles.label}>
        <Text numberOfLines={1} style={[styles.title, { color: titleColor }, titlestyle]}>
          {title}
        </Text>
        {des ? <Text style={styles.hint}>{des}</Text> : null}
      </View>
      <View style={styles.choice}>
        {couponList.map(coupon => (
          <Text key={coupon} numberOfLines={1} adjustsFontSizeToFit style={styles.coupon}>
            {coupon}
          </Text>
        ))}
        <Text numberOfLines={1} style={[styles.more, nothingChosen.includes(value) && styles.grey, moreStyle]}>
          {value}
        </Text>
        {value !== notice && <Image source={Images.left_Arrow} style={styles.arrow} />}
      </View>
    </>
  );
  // The height is only a minimum, so a hint of several lines makes the row grow instead of being
  // cut.
  return (
    <BounceButton_s
      disabled={disabled}
      onPress={itemClick}
      topcom={<View style={[styles.option, { minHeight: px2dp._px2dp(height || 64, 375) }]}>{content}</View>}
      style={[styles.card, style]}
    />
  );
}

const styles = StyleSheet.create(
  px2dp({
    card: { marginHorizontal: 20, marginTop: 20, borderRadius: 12, overflow: 'hidden', backgroundColor: colors.elbg },
    option: { paddingVertical: 12, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    label: { flexShrink: 0 },
    texts: { flexShrink: 1 },
    title: { fontSize: 14 },
    hint: { marginTop: 6, fontSize: 12, lineHeight: 17, color: colors.content },
    choice: { flexShrink: 1, marginLeft: 20, flexDirection: 'row', alignItems: 'center' },
    coupon: {
      flexShrink: 1,
      marginRight: 10,
      paddingHorizontal: 8,
      borderRadius: 4,
      borderWidth: 1,
      borderColor: colors.theme,
      fontSize: 11,
      color: colors.theme,
    },
    more: { flexShrink: 1, fontSize: 13 },
    grey: { color: colors.content },
    arrow: { width: 28, height: 28, marginLeft: 8 },
  }),
);
