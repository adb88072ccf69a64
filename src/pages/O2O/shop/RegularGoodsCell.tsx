/*
 * Draws one item of goods as a row: a picture with an optional commission strip, then title,
 * texts, selling price and the old price struck through. The same cell serves two places, and
 * place picks an entry of looks that sets the yen sign, the gap next to it and the rule for
 * showing the strip. A press opens the product's page.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import type { OtoShopGoods } from '~/services/otoGoodsTypes';
import type { OtoShopRecommendItem } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { plainMoney } from '~/utils/money';

/** In the market a strip stands for any commission but 0, and signs keep no distance. */
const looks = {
  shop: { gap: ' ', sign: '¥', isPaid: (commission: number) => commission > 0 },
  market: { gap: '', sign: '￥', isPaid: (commission: number) => commission !== 0 },
};

interface RegularGoodsCellProps {
  /**
   * The two types come from different requests, so the cell can read just the fields that both
   * have.
   */
  data: OtoShopRecommendItem | OtoShopGoods;
  /**
   * Derived from looks, so a new entry there is accepted here without a change.
   */
  place: keyof typeof looks;
}

/** Goods of a local shop that are always on sale. */
export const RegularGoodsCell = observer(function RegularGoodsCell({ data, place }: RegularGoodsCellProps) {
  const { id, image, title, introduction, tip } = data;
  const { gap, sign, isPaid } = looks[place];
  // A missing, empty or non-numeric commission becomes 0, which hides the strip in both places.
  // For "-2" the two rules differ: the shop hides the strip and the market shows it. The number
  // serves this test alone; the strip prints the field as it came, through plainMoney.
  const commission = Number(data.upgrade_share_commission) || 0;
  // Goods without an id can't be pressed, as there would be no page to open. In the shop a gap
  // stands on both sides of the strip's text before the sign and after the price's sign; in the
  // market neither place has one.
  return (
    <Touchable
      accessibilityRole="button"
      disabled={!id}
      onPress={() => navigationService.goToRoute('ProductDetails', { productDetailId: id })}
      containerStyle={styles.cell}
    >
      <View style={[styles.frame, place === 'market' && styles.smallFrame]}>
        <GoodsImage source={image} style={styles.picture} />
        {isPaid(commission) && (
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.commission}>
            {`${commissionName('share')}${gap}${sign}${plainMoney(data.upgrade_share_commission)}`}
          </Text>
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.small}>
          {introduction}
        </Text>
        <Text numberOfLines={1} style={styles.small}>
          {tip}
        </Text>
        <Text style={styles.price}>
          <Text style={styles.sign}>
            {sign}
            {gap}
          </Text>
          {GetPrices(data.sales_price)}
        </Text>
        <Text style={styles.oldPrice}>
          {sign}
          {GetPrices(data.price)}
        </Text>
      </View>
    </Touchable>
  );
});

/**
 * overflow 'hidden' on the frame cuts the picture and the strip to its rounded corners. smallFrame
 * is applied after frame and overrides its size alone, 90 instead of 100. The sign is nested in
 * the price, so it sets its own size but inherits the weight.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      cell: { flexDirection: 'row', padding: 10 },
      frame: { width: 100, height: 100, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.minebg },
      smallFrame: { width: 90, height: 90 },
    },
    { uiWidthPx: 375 },
  ),
  picture: { width: '100%', height: '100%' },
  commission: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 2,
    textAlign: 'center',
    fontSize: 10,
    lineHeight: 18,
    color: '#fff',
    backgroundColor: 'rgba(239,88,55,0.9)',
  },
  texts: { flex: 1, marginLeft: 10, gap: 3 },
  title: { fontSize: 15, fontWeight: 'bold' },
  small: { fontSize: 12, color: colors.content },
  price: { fontSize: 17, fontWeight: '600', color: colors.theme },
  sign: { fontSize: 12, color: colors.theme },
  oldPrice: { fontSize: 11, color: colors.content, textDecorationLine: 'line-through' },
});
