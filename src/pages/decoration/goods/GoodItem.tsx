/*
 * Draws one goods record as a tappable cell and opens its details. The layout key selects an entry
 * of the shared layout table, whose column count decides between a standing cell, picture above
 * text, and a lying one, picture beside text. The same key goes along when the details are opened.
 * The sets attached to the component let lists ask which keys belong to a kind of cell.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GoodsPrice } from '~/component/goods/GoodsPrice';
import { GoodsTitle } from '~/component/goods/GoodsTitle';
import { Image } from '~/component/image/Image';
import { Touchable } from '~/component/Touchable';
import { GoodItemType } from '~/config/goodsLayouts';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { cellLayouts, keysOf } from './cellLayouts';
import type { GoodsItem } from './goodsItem';
import { openGoods } from './openGoods';

/**
 * Used when no record is given, so that the cell can read its fields without checks.
 */
const emptyGoods: GoodsItem = {
  item_id: '',
  item_description: '',
  pict_url: '',
  shop_title: '',
  short_title: '',
  title: '',
  coupon_after_price: 0,
  zk_final_price: 0,
  self_buy_commission: 0,
  share_commission: 0,
  buyers_amount: 0,
  coupon_amount: 0,
};

export interface GoodItemProps {
  data?: GoodsItem;
  /** Layout key. */
  type?: string;
  /** 1 affiliate guide, 2 local life, 3 mall. */
  businessType?: number;
  /**
   * Applied last, so it overrides the cell's own measures and margins.
   */
  style?: StyleProp<ViewStyle>;
}

/** Draws a goods record in one of the cell layouts and opens its details when tapped. */
const Item = memo(function GoodItem({ data = emptyGoods, type = GoodItemType.Default, businessType = 1, style }: GoodItemProps) {
  // A key that the table lacks gives no layout, and then nothing is drawn inside the Touchable.
  const layout = cellLayouts[type];
  const isVertical = layout?.columns === 2;
  return (
    <Touchable onPress={() => openGoods(data, businessType, type)}>
      {layout && (
        <View style={[styles.cell, isVertical ? styles.standing : styles.lying, style]}>
          <Image source={data.pict_url} style={[styles.picture, isVertical && styles.wide]} />
          <View style={styles.text}>
            <GoodsTitle title={data.title} itemType={data.item_type} />
            <GoodsPrice finalPrice={data.coupon_after_price} origPrice={data.zk_final_price} boughtNum={data.buyers_amount} />
          </View>
        </View>
      )}
    </Touchable>
  );
});

/** The sets hold the layout keys of each kind of cell. */
export const GoodItem = Object.assign(Item, {
  horizontalSet: keysOf('GoodsItemHorizontal'),
  VerificationSet: keysOf('GoodsItemVertical'),
  BaoPinSet: keysOf('GoodsItemBaoPin'),
  PinTuanHor: keysOf('GoodsItemPinHor'),
  PinTuanVer: keysOf('GoodsItemPinVer'),
  ZyDefaultV: keysOf('GoodsItemZyDefaultV'),
  ZyLucky: keysOf('GoodItemZyLuckyItem'),
  ZyLuckyHor: keysOf('GoodItemZyLuckyItemHor'),
  OtoLucky: keysOf('GoodItemOtoLuckyItem'),
  OtoLuckyHor: keysOf('GoodItemOtoLuckyItemHor'),
});

/**
 * "wide" follows "picture" in the style list, so a standing cell replaces the 220 square with full
 * width and a height of 305.
 */
const styles = StyleSheet.create(
  px2dp({
    cell: { marginTop: 20, padding: 20, borderRadius: 12, backgroundColor: colors.elbg },
    lying: { marginHorizontal: 20, flexDirection: 'row' },
    standing: { width: 345 },
    picture: { width: 220, height: 220, borderRadius: 8, backgroundColor: colors.divider },
    wide: { width: '100%', height: 305 },
    text: { flex: 1, marginLeft: 20, justifyContent: 'space-between' },
  }),
);
