/*
 * Draws one favourite as a row that slides aside to uncover a delete button, and opens the goods
 * when pressed. Two things decide how it looks: the type of the favourite itself chooses the icon
 * and the screen to open, while hasCoupon, which comes from the list, chooses how prices are
 * shown. The row changes nothing itself; it hands the favourite to onRemove, and the list's store
 * takes the row away.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GoodsTitle } from '~/component/goods/GoodsTitle';
import { PlainImage } from '~/component/image/PlainImage';
import { SlidingRow } from '~/component/rows/SlidingRow';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import type { Favorite } from '~/services/favoriteApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { money } from '~/utils/money';

/** By what it is, not by the list that it stands in. */
function open({ type, item_id, title, final_price, coupon }: Favorite) {
  // The kinds with a screen of their own return here and below; whatever is left goes to
  // TaoDetails along with its type.
  if (type === 'ZY') return navigationService.openScreen('ZYGoodsDetail', { id: item_id }, 'id');
  if (type === 'O2O') return navigationService.openScreen('ProductDetails', { productDetailId: item_id }, 'productDetailId');
  // What the row already knows goes along with the id, under other field names: final_price
  // becomes zk_final_price and coupon becomes coupon_amount.
  const simpleInfo = { title, zk_final_price: final_price, coupon_amount: coupon, item_type: type };
  navigationService.openScreen('TaoDetails', { goodsId: item_id, simpleInfo, goodType: type }, 'goodsId');
}

interface FavoriteRowProps {
  data: Favorite;
  /** Its list is that of affiliate goods, which have coupons. */
  hasCoupon: boolean;
  /**
   * Gets the whole favourite, not just its id: the store builds the row's key from three of its
   * fields and puts the same object back when the removal fails.
   */
  onRemove: (favorite: Favorite) => void;
}

/**
 * With hasCoupon, final_price is the struck-through old price and the coupon is taken off it: 99.9
 * with a coupon of 20 shows 79.9 as the price to pay. Without it, final_price is the selling price
 * and the coupon is ignored. The subtraction goes through money rather than plain numbers, where
 * fractions can leave stray digits, as in 0.3 - 0.1.
 */
export const FavoriteRow = observer(function FavoriteRow({ data, hasCoupon, onRemove }: FavoriteRowProps) {
  const { type, pic_url, title, description, final_price, coupon } = data;
  // Just these goods get an icon before the title. GoodsTitle is given 'JD' for each type but TM
  // and TB, even for ZY and O2O, where needIcon is false.
  const isGuide = type !== 'ZY' && type !== 'O2O';
  // There are two separate presses: the one on SlidingRow removes the favourite, the one on
  // Touchable opens it. The placeholder is always drawn and gives the frame its size; the picture
  // lies over it, and only when there is a pic_url.
  return (
    <SlidingRow buttonWidth={75} button={<Text style={styles.remove}>删除</Text>} onPress={() => onRemove(data)}>
      <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={() => open(data)} containerStyle={styles.row}>
        <View style={styles.frame}>
          <PlainImage source={Images.sou_photo} style={styles.picture} />
          {pic_url ? <PlainImage source={pic_url} style={[styles.picture, styles.over]} /> : null}
        </View>
        <View style={styles.texts}>
          <GoodsTitle
            title={title}
            needIcon={isGuide}
            itemType={type === 'TM' || type === 'TB' ? type : 'JD'}
            numberOfLines={1}
            fontSize={14}
            lineHeight={20}
          />
          <Text numberOfLines={1} style={styles.description}>
            {description}
          </Text>
          {hasCoupon ? (
            <View>
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.oldPrice}>
                原价: ¥{GetPrices(final_price)}
              </Text>
              <View style={styles.line}>
                <Text style={styles.pill}>券后价</Text>
                <Text numberOfLines={1} adjustsFontSizeToFit style={styles.price}>
                  {'\u00a0¥ '}
                  {money(final_price).minus(money(coupon)).toFixed()}
                </Text>
              </View>
            </View>
          ) : (
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.price}>
              售价: ¥{GetPrices(final_price)}
            </Text>
          )}
        </View>
      </Touchable>
    </SlidingRow>
  );
});

/**
 * The over style takes the picture out of the layout, so that it covers the placeholder instead of
 * standing below it.
 */
const styles = StyleSheet.create({
  remove: { fontSize: 14, color: '#fff' },
  over: { position: 'absolute' },
  texts: { flex: 1, justifyContent: 'space-between' },
  description: { fontSize: 12, lineHeight: 16, color: colors.content },
  oldPrice: { fontSize: 11, lineHeight: 15, color: colors.content, textDecorationLine: 'line-through' },
  line: { flexDirection: 'row', alignItems: 'center' },
  pill: {
    paddingHorizontal: 6,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 16,
    color: '#fff',
    backgroundColor: colors.theme,
  },
  price: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: colors.theme },
  ...px2dp({
    row: {
      padding: 20,
      flexDirection: 'row',
      backgroundColor: colors.elbg,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.divider,
    },
    frame: { marginRight: 20 },
    picture: { width: 160, height: 160, borderRadius: 12 },
  }),
});
