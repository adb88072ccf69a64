import { NavigationContext } from '@react-navigation/native';
import { memo, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type GoodItemLayout, GoodItemType } from '~/config/goodsLayouts';
import { Touchable } from '~/theme/Touchable';
import { cellLayouts, keysOf } from './cellLayouts';
import {
  GoodItemOtoLuckyItem,
  GoodItemOtoLuckyItemHor,
  GoodItemZyLuckyItem,
  GoodItemZyLuckyItemHor,
  GoodsItemBaoPin,
  GoodsItemHorizontal,
  GoodsItemPinHor,
  GoodsItemPinVer,
  GoodsItemVertical,
  GoodsItemZyDefaultV,
} from './cells';
import type { GoodsItem } from './goodsItem';
import { openGoods } from './openGoods';

const cells = {
  GoodItemOtoLuckyItem,
  GoodItemOtoLuckyItemHor,
  GoodItemZyLuckyItem,
  GoodItemZyLuckyItemHor,
  GoodsItemBaoPin,
  GoodsItemHorizontal,
  GoodsItemPinHor,
  GoodsItemPinVer,
  GoodsItemVertical,
  GoodsItemZyDefaultV,
};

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
  style?: StyleProp<ViewStyle>;
}

/**
 * Draws a goods record in one of the cell layouts and opens its details when tapped. Lists reuse it for other goods: key
 * it by its place in the row, not by its goods.
 */
const Item = memo(function GoodItem({ data = emptyGoods, type = GoodItemType.Default, businessType = 1, style }: GoodItemProps) {
  const layout = cellLayouts[type];
  const Cell = layout && cells[layout.cell];
  const navigation = useContext(NavigationContext);
  // A second tap comes while the details still slide in, and would open them twice.
  const open = () => {
    if (navigation?.isFocused() !== false) openGoods(data, businessType, type);
  };
  return (
    <Touchable onPress={open}>
      {Cell && <Cell data={data} type={type as GoodItemLayout} businessType={businessType} style={style} />}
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
