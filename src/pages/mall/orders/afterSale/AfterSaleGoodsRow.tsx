import type { StyleProp, ViewStyle } from 'react-native';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { Card } from '~/component/views/Card';
import type { AfterSaleEntry } from './afterSaleEntry';

interface AfterSaleGoods {
  good_title?: string;
  good_logo?: string;
  good_spec?: string;
}

/** The goods of a request for a refund: the order's own line tells them until the server's quote is here. */
export function quotedGoods(quote: AfterSaleGoods, { good_list, goods_id, sku_id, logo, spec }: AfterSaleEntry): AfterSaleGoods {
  if (quote.good_title) return quote;
  const line = good_list?.find(goods => goods.goods_id === goods_id && goods.sku_id === sku_id);
  return { good_title: line?.title, good_logo: line?.logo ?? logo, good_spec: line?.spec ?? spec };
}

interface AfterSaleGoodsRowProps {
  data: AfterSaleGoods;
  style?: StyleProp<ViewStyle>;
}

/** The goods that an after-sale screen is about. */
export const AfterSaleGoodsRow = ({ data, style }: AfterSaleGoodsRowProps) => (
  <Card hasRows style={style}>
    <GoodsRow logo={data.good_logo} title={data.good_title} spec={data.good_spec} />
  </Card>
);
