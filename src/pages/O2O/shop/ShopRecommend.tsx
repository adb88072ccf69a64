/*
 * Draws a card with up to three of a shop's recommended goods, under a heading whose link comes
 * from `marketOpener`.
 */
import { StyleSheet, View } from 'react-native';
import type { OtoShopDetail } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { CardTitle, marketOpener } from './CardTitle';
import { RegularGoodsCell } from './RegularGoodsCell';

/** Three goods that the shop recommends, and the way to the others. */
export function OtoShopRecommend({ shop_id, shopDetailData }: { shop_id: number | string; shopDetailData: OtoShopDetail }) {
  const { has_category, recommend } = shopDetailData;
  // Both conditions count: without `has_category` the card stays away even if goods are listed,
  // and an empty list hides it too. From a list of five, the first three are drawn in the order
  // given.
  if (!has_category || recommend?.list.length === 0) return null;
  return (
    <View style={styles.card}>
      <CardTitle title="商家推荐" link="查看更多" onLink={marketOpener(shop_id, shopDetailData, 1)} />
      {recommend?.list.slice(0, 3).map((item, index) => (
        <View key={item.id} style={index > 0 && styles.divided}>
          <RegularGoodsCell data={item} place="shop" />
        </View>
      ))}
    </View>
  );
}

/**
 * `divided` goes on from the second item, so no line touches the heading.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 10, marginTop: 10, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.elbg },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
});
