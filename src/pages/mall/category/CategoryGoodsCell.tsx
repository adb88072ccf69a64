/*
 * Fits a mall goods record to the shared category row, turning its amounts and prices into what
 * the row shows. The commission strip and the points label appear only above 0. Pressing the row
 * hands the whole record to the goods page, not just its id.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { CategoryGoodsRow } from '~/component/category/CategoryGoodsRow';
import { toAmount } from '~/component/goodsList/commission';
import { appStore } from '~/core/appStore';
import { commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import type { MallGoodsListItem } from '~/services/makerGoodSearchApi';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

/** A mall goods beside the column of categories. */
export const CategoryGoodsCell = observer(function CategoryGoodsCell({ item }: { item: MallGoodsListItem }) {
  const earned = toAmount(item.predict_price);
  // Compared with 0 in the JSX and not used there alone: a bare 0 outside a `Text` is an error in
  // React Native.
  const points = toAmount(item.jf_price);
  // Both sales counts go through `toAmount` before they are added, so that text could not be
  // joined end to end.
  return (
    <CategoryGoodsRow
      picture={item.img}
      strip={earned > 0 ? `${commissionName('share')} ¥${earned}` : undefined}
      title={item.title}
      price={GetPrices(item.price)}
      levelDiscount={item.level_discount}
      oldPrice={GetPrices(item.origin_price)}
      sales={toAmount(item.sale_num) + toAmount(item.base_sale_num)}
      onPress={() => navigationService.goToRoute('ZYGoodsDetail', item)}
    >
      <View style={styles.line}>
        {points > 0 && (
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.points}>
            {appStore.appConfig.credit_name}币抵扣 ¥{GetPrices(points)}
          </Text>
        )}
      </View>
    </CategoryGoodsRow>
  );
});

/**
 * `line` has a fixed height and is drawn even without points, so rows with and without the label
 * stay equally tall.
 */
const styles = StyleSheet.create({
  line: { height: 18, alignItems: 'flex-start' },
  points: {
    maxWidth: '100%',
    paddingHorizontal: 5,
    borderRadius: 3,
    fontSize: 10,
    lineHeight: 17,
    color: colors.theme,
    backgroundColor: '#FDEBE7',
  },
});
