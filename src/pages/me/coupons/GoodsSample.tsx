/*
 * Draws goods as a square picture with the earning in a band along its lower edge and the price
 * below. The caller sets the side of the picture and how many characters of the amount fit beside
 * the label. From the second, earningText makes a text of one or two lines, and the band takes its
 * height from that. Both earningText and openGoods are exported, so that other views can word the
 * earning and open the goods in the same way.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { commissionName } from '~/core/commissionName';
import { navigationService } from '~/core/navigationService';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** What sharing earns, on two lines when the amount has more characters than this. For observers. */
export const earningText = (amount: Amount, room: number) =>
  `${commissionName('share')}${String(amount).length > room ? '\n' : ' '}¥${amount}`;

export const openGoods = (id: number) => navigationService.openScreen('ZYGoodsDetail', { id }, 'id');

interface GoodsSampleProps {
  goods: { id: number; img: string; price: Amount };
  /**
   * Handed in apart from goods, because it isn't read from there: CouponShops passes
   * predict_price.
   */
  earned: Amount;
  /** For the earning on one line. */
  room: number;
  /** Of the picture, in design units. */
  side: number;
}

/** One of the goods that a coupon or a shop is shown with. */
export const GoodsSample = observer(function GoodsSample({ goods: { id, img, price }, earned, room, side }: GoodsSampleProps) {
  // One converted length serves as the width and as the picture's height, which keeps the picture
  // square.
  const size = px2dp._px2dp(side);
  // With a room of 8, 12345.67 has 8 characters and stays beside the label, while 123456.78 has 9
  // and moves to a second line. The band then allows two lines, or the amount would be cut off.
  const text = earningText(earned, room);
  return (
    <Touchable accessibilityRole="button" onPress={() => openGoods(id)} containerStyle={{ width: size }}>
      <View style={[styles.picture, { height: size }]}>
        <PlainImage source={img} style={styles.fill} />
        <Text numberOfLines={text.split('\n').length} style={styles.band}>
          {text}
        </Text>
      </View>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.price}>
        ¥{price}
      </Text>
    </Touchable>
  );
});

/**
 * The picture fills its frame absolutely and takes no part in the layout, so flex-end moves just
 * the band to the bottom.
 */
const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  picture: { borderRadius: 4, overflow: 'hidden', justifyContent: 'flex-end' },
  band: {
    textAlign: 'center',
    fontSize: labelSize(9),
    lineHeight: labelSize(14),
    color: '#fff',
    backgroundColor: 'rgba(239,88,55,0.88)',
  },
  price: { marginTop: 3, textAlign: 'center', fontSize: 12, lineHeight: 16, color: colors.theme },
});
