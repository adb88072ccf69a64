/*
 * Props of a goods cell; unlike in GoodItem, only the style may be left out.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import type { GoodItemLayout } from '~/config/goodsLayouts';
import type { GoodsItem } from '../goodsItem';

export interface CellProps {
  data: GoodsItem;
  type: GoodItemLayout;
  /** 1 guide, 2 local life, 3 mall. */
  businessType: number;
  style?: StyleProp<ViewStyle>;
}
