import type { StyleProp, ViewStyle } from 'react-native';
import type { GoodsItem } from '../goodsItem';

export interface CellProps {
  data: GoodsItem;
  /** Layout key. */
  type: string;
  /** 1 guide, 2 local life, 3 mall. */
  businessType: number;
  style?: StyleProp<ViewStyle>;
}
