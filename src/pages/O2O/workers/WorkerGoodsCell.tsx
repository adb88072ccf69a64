/*
 * Draws a service as a row with picture, texts and prices, and opens its product page when
 * pressed. The item's `goods` supplies what is shown and decides the page, while the id for that
 * page comes from the item itself. Amounts go through `money` before they are compared or added.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { navigationService } from '~/core/navigationService';
import type { WorkerGoodsItem } from '~/services/nearbyWorkerService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { money } from '~/utils/money';

/** One of the services that a worker offers. */
export const WorkerGoodsCell = memo(function WorkerGoodsCell({ item: { goods_id, goods } }: { item: WorkerGoodsItem }) {
  const open = () => {
    // A `source_type` of 0, '0', null or an empty string counts as regular, and so does a missing
    // one, because `Number(undefined)` is NaN and its negation is true. A value such as '1' leads
    // to the other page.
    const isRegular = !Number(goods.source_type);
    navigationService.goToRoute(isRegular ? 'ProductDetails' : 'ExplosiveProductsDetails', { productDetailId: goods_id });
  };
  // The band over the picture is left out when the commission equals zero, compared as a number so
  // that '0.00' counts as zero too. The sold count is the sum of real and virtual sales: 12 and 30
  // show as 42.
  return (
    <Touchable accessibilityRole="button" onPress={open} containerStyle={styles.row}>
      <View style={styles.frame}>
        <GoodsImage source={goods.image_list} style={styles.picture} />
        {!money(goods.share_commission).eq(0) && (
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.band}>{`${goods.rebate_name ?? ''} ¥${goods.share_commission}`}</Text>
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {goods.title}
        </Text>
        <Text numberOfLines={1} style={styles.small}>
          {goods.introduction}
        </Text>
        <Text style={styles.small}>{`已售${money(goods.sales_num).plus(money(goods.virtual_sales_num)).toFixed()}`}</Text>
        <Text style={styles.price}>
          {`¥${goods.sales_price ?? ''}  `}
          <Text style={styles.before}>{`¥${goods.price ?? ''}`}</Text>
        </Text>
      </View>
    </Touchable>
  );
});

/**
 * `frame` clips its content, which gives the square picture and the band at its lower edge the
 * rounded corners. `texts` has no height of its own and stretches to the frame's 100, over which
 * its lines are spread.
 */
const styles = StyleSheet.create({
  row: {
    padding: 12,
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: '#F4F4F4',
    backgroundColor: colors.elbg,
  },
  frame: { width: 100, height: 100, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.minebg },
  picture: { width: 100, height: 100 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 4,
    lineHeight: 18,
    fontSize: 11,
    textAlign: 'center',
    color: '#fff',
    backgroundColor: '#EF5837',
  },
  texts: { flex: 1, marginLeft: 10, justifyContent: 'space-between' },
  title: { fontSize: 15, fontWeight: 'bold' },
  small: { fontSize: 12, color: colors.content },
  price: { fontSize: 17, fontWeight: 'bold', color: '#EF5837' },
  before: { fontSize: 12, fontWeight: 'normal', color: colors.content, textDecorationLine: 'line-through' },
});
