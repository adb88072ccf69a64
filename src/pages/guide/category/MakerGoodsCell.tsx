/*
 * Draws one row of a block's goods and opens its detail page on a tap. The block's `list_style`
 * selects an entry in `looks`, which decides whose commission the strip shows and what stands in
 * the second line. Shared layout comes from `CategoryGoodsRow`; this cell maps the fields of the
 * item onto it.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { CategoryGoodsRow } from '~/component/category/CategoryGoodsRow';
import { GoodsShopLine } from '~/component/category/GoodsShopLine';
import { toAmount } from '~/component/goodsList/commission';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { commissionName } from '~/core/commissionName';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

/** By the block's `list_style`; all others show what sharing earns and no second line. */
const looks: Record<number, { commission?: 'self'; secondLine?: 'shop' | 'text' }> = {
  6: { secondLine: 'text' },
  7: { secondLine: 'shop' },
  9: { commission: 'self', secondLine: 'text' },
  10: { commission: 'self', secondLine: 'shop' },
};

/** A mall goods of a block. */
export const MakerGoodsCell = observer(function MakerGoodsCell({ item, list_style }: { item: GoodsItem; list_style: number }) {
  // Style 9 gives "self" and "text". Style 1 is not in the table, so the empty object yields
  // "share" and no second line.
  const { commission = 'share', secondLine } = looks[list_style] ?? {};
  // The amount is compared as a number below, and the strip is left out unless it is above 0.
  const earned = toAmount(commission === 'self' ? item.self_buy_commission : item.share_commission);
  return (
    <CategoryGoodsRow
      picture={item.pict_url}
      strip={earned > 0 ? `${commissionName(commission)} ¥${earned}` : undefined}
      title={item.title}
      price={toAmount(item.coupon_after_price)}
      levelDiscount={item.level_discount}
      oldPrice={toAmount(item.zk_final_price)}
      sales={item.buyers_amount ?? 0}
      onPress={() => navigationService.goToRoute('ZYGoodsDetail', { id: item.item_id })}
    >
      {secondLine === 'shop' && <GoodsShopLine name={item.shop_name} />}
      {secondLine === 'text' && (
        <Text numberOfLines={1} style={styles.text}>
          {item.item_description}
        </Text>
      )}
    </CategoryGoodsRow>
  );
});

const styles = StyleSheet.create({
  text: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: colors.content },
});
