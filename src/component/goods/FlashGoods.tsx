/*
 * Draws one product of a flash sale: picture with earnings band at the left, title, sales, coupon
 * and prices at the right, and a label for the state of the sale. `FlashGoods` only lays out its
 * props, and `StatusButton` turns `isDown` and `status` into a colour and a text. The row is an
 * observer because `commissionName` is called while it renders, so a change in observable data
 * read there redraws it.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { commissionName } from '~/core/commissionName';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { ChannelIcon } from '../ChannelIcon';
import { Image } from '../image/Image';

/**
 * Amounts and counts are printed as they come, without rounding or padding, so the caller settles
 * their format.
 */
export interface FlashGoodsProps {
  img?: string;
  /** Earnings from sharing, in yuan like all amounts here. */
  shareMoney?: number | string;
  shortTitle?: string;
  /** In this month. */
  boughtNum?: number | string;
  couponMoney?: number | string;
  origPrice?: number | string;
  finalPrice?: number | string;
  /** Shop platform: "TM", "TB", "JD" or "JDZY". */
  item_type?: string;
  /** 1: sold out or withdrawn. */
  isDown?: number;
  /** 1: the sale has started. */
  status?: number;
}

/** A row of the flash sale. */
export const FlashGoods = observer(function FlashGoods({
  img,
  shareMoney = 9.99,
  shortTitle = '产品',
  boughtNum = 199,
  couponMoney = 20,
  origPrice = 99,
  finalPrice = 9.9,
  item_type,
  isDown,
  status,
}: FlashGoodsProps) {
  // Defaults replace only undefined. The band needs earnings above zero: "3.50" shows it and is
  // printed unchanged, while 0, "0", null, an empty string or a text that isn't a number hides it.
  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        <Image source={img} placeholder={Images.sou_photo} style={styles.fill} />
        {Number(shareMoney) > 0 && (
          <View style={styles.band}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.bandText}>
              {commissionName('share')} ￥ {shareMoney}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.column}>
        <View style={styles.line}>
          <ChannelIcon type={item_type} />
          <Text numberOfLines={1} style={styles.title}>
            {shortTitle}
          </Text>
        </View>
        <Text style={styles.sales}>
          月销量 <Text style={styles.salesCount}>{boughtNum}</Text> 件
        </Text>
        <View style={styles.coupon}>
          <View style={[styles.notch, styles.notchLeft]} />
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.couponText}>
            {couponMoney}元券
          </Text>
          <View style={[styles.notch, styles.notchRight]} />
        </View>
        <View style={[styles.line, styles.spread]}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.final}>
            ￥{finalPrice} <Text style={styles.original}>原价:￥{origPrice}</Text>
          </Text>
          <StatusButton isDown={isDown} status={status} />
        </View>
      </View>
    </View>
  );
});

/**
 * A plain view that takes no presses itself.
 */
function StatusButton({ isDown, status }: Pick<FlashGoodsProps, 'isDown' | 'status'>) {
  // Being sold out outranks having started: `isDown` 1 with `status` 1 gives "已抢完", `isDown` 0
  // with `status` 1 gives "马上抢", and every other `status` without `isDown` 1 gives "即将开抢". The
  // comparisons are strict, so the string "1" counts as neither.
  const onSale = isDown !== 1 && status === 1;
  const label = onSale ? '马上抢' : isDown === 1 ? '已抢完' : '即将开抢';
  return (
    <View style={[styles.button, buttonWidth, { backgroundColor: onSale ? colors.tomato : colors.flasBtn }]}>
      <Text style={styles.buttonText}>{label}</Text>
    </View>
  );
}

// Grows on a narrow phone, whose text does not shrink.
const buttonWidth = { minWidth: px2dp._px2dp(140) };

/**
 * Several sizes depend on each other. The row's 240 is the picture's 200 plus a padding of 20
 * above and below. Each notch is a circle 12 wide, moved out by 6 so that the coupon's hidden
 * overflow cuts it in half, and a top of 8 centres it in the height of 28. The notches are painted
 * in `colors.elbg`, so they look like holes only on a ground of that colour.
 */
const styles = StyleSheet.create(
  px2dp({
    row: {
      height: 240,
      padding: 20,
      flexDirection: 'row',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.goodBorderColor,
    },
    picture: { width: 200, height: 200, borderRadius: px2dp._not(16), overflow: 'hidden' },
    fill: { width: '100%', height: '100%' },
    band: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: 40,
      paddingHorizontal: 8,
      justifyContent: 'center',
      alignItems: 'center',
      backgroundColor: colors.theme,
    },
    bandText: { fontSize: 11, color: '#fff' },
    column: { flex: 1, marginLeft: 20, justifyContent: 'space-between' },
    line: { flexDirection: 'row', alignItems: 'center' },
    spread: { justifyContent: 'space-between' },
    title: { flex: 1, fontSize: 15 },
    sales: { fontSize: 14, color: colors.content },
    salesCount: { fontWeight: '500', color: colors.theme },
    coupon: {
      width: 96,
      height: 28,
      justifyContent: 'center',
      alignItems: 'center',
      overflow: 'hidden',
      backgroundColor: colors.theme,
    },
    couponText: { fontSize: 10, color: '#fff' },
    notch: { position: 'absolute', top: 8, width: 12, height: 12, borderRadius: 6, backgroundColor: colors.elbg },
    notchLeft: { left: -6 },
    notchRight: { right: -6 },
    final: { flexShrink: 1, fontSize: 18, fontWeight: '500', color: colors.theme },
    original: { fontSize: 10, fontWeight: '400', color: colors.content, textDecorationLine: 'line-through' },
    button: { height: 56, paddingHorizontal: 4, borderRadius: px2dp._not(8), justifyContent: 'center', alignItems: 'center' },
    buttonText: { fontSize: 15, color: '#fff' },
  }),
);
