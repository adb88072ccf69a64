import { StyleSheet, View } from 'react-native';
import { GoodsPrice } from '~/component/goods/GoodsPrice';
import { GoodsTitle } from '~/component/goods/GoodsTitle';
import { Image } from '~/component/image/Image';
import { type GoodItemLayout, GoodItemType } from '~/config/goodsLayouts';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import type { GoodsItem } from './goodsItem';

const vertical: GoodItemLayout[] = [GoodItemType.DefaultV, GoodItemType.SearchV, GoodItemType.Hot, GoodItemType.Newer];
const emptyGoods: GoodsItem = { title: '', pict_url: '', coupon_after_price: 0, zk_final_price: 0, buyers_amount: 0 };

/** A goods cell. Lying and standing cells so far; the finer layouts come with the goods lists. */
export function GoodItem({ type = GoodItemType.Default, data = emptyGoods }: { type?: GoodItemLayout; data?: GoodsItem }) {
  const isVertical = vertical.includes(type);
  return (
    <View style={[styles.cell, isVertical ? styles.standing : styles.lying]}>
      <Image source={data.pict_url} style={[styles.picture, isVertical && styles.wide]} />
      <View style={styles.text}>
        <GoodsTitle title={data.title} itemType={data.item_type} />
        <GoodsPrice finalPrice={data.coupon_after_price} origPrice={data.zk_final_price} boughtNum={data.buyers_amount} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    cell: { marginHorizontal: 20, marginTop: 20, padding: 20, borderRadius: 12, backgroundColor: colors.elbg },
    lying: { flexDirection: 'row' },
    standing: { width: 345 },
    picture: { width: 220, height: 220, borderRadius: 8, backgroundColor: colors.divider },
    wide: { width: '100%', height: 305 },
    text: { flex: 1, marginLeft: 20, justifyContent: 'space-between' },
  }),
);
