import type { StyleProp, ViewStyle } from 'react-native';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { Card } from '~/component/views/Card';

interface AfterSaleGoodsRowProps {
  data: { good_title?: string; good_logo?: string; good_spec?: string };
  style?: StyleProp<ViewStyle>;
}

/** The goods that an after-sale screen is about. */
export const AfterSaleGoodsRow = ({ data, style }: AfterSaleGoodsRowProps) => (
  <Card hasRows style={style}>
    <GoodsRow logo={data.good_logo} title={data.good_title} spec={data.good_spec} />
  </Card>
);
