/*
 * Adapts the goods of a voucher to the shared GoodsRow, placing the spec above whatever the caller
 * adds in `more`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface VoucherGoodsRowProps {
  /**
   * All optional, so goods from a look-up and from a record both fit. An empty spec becomes null,
   * since React Native rejects bare strings outside a Text.
   */
  goods: { goods_image?: string; goods_title?: string; goods_sku_spec?: string };
  /** Below the spec. */
  more?: ReactNode;
  /** At the right end. */
  children?: ReactNode;
}

/** What a voucher is for. */
export const VoucherGoodsRow = ({ goods, more, children }: VoucherGoodsRowProps) => (
  <GoodsRow
    logo={goods.goods_image}
    title={goods.goods_title}
    more={
      <>
        {goods.goods_sku_spec ? <Text style={styles.spec}>{goods.goods_sku_spec}</Text> : null}
        {more}
      </>
    }
  >
    {children}
  </GoodsRow>
);

const styles = StyleSheet.create(px2dp({ spec: { marginTop: 8, fontSize: 11, lineHeight: 16, color: colors.content } }));
