/*
 * Shows the name of a goods with its tag, introduction and prices, in one of two layouts. A lucky
 * group-buy has its two prices side by side and its specs below. Other goods have the old price on
 * a second line, next to a tip and an accented text. Parts without a text leave out their element,
 * so no empty line remains.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GetPrices } from '~/core/getPrices';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { isRecord } from '~/utils/checks';
import { fromJson, listOf } from '~/utils/replies';

/** The first spec of each SKU, as one text. */
export const specText = (sku_list: unknown) =>
  listOf(fromJson(sku_list))
    .flatMap(sku => (isRecord(sku) ? listOf(sku.attr).slice(0, 1) : []))
    .join('；');

interface GoodsSummaryProps {
  productDetailData: OtoGoodsDetail;
  /**
   * Takes the accent from goods.left instead of goods.panic. It changes nothing together with
   * isLuck, whose layout has no accent.
   */
  isHot?: boolean;
  isLuck?: boolean;
}

/** A goods' name and prices. */
export const OtoGoodsSummary = observer(function OtoGoodsSummary({ productDetailData: goods, isHot, isLuck }: GoodsSummaryProps) {
  // Worked out only for the layout that shows it. SKUs with the attr lists ['红', '大'] and ['蓝',
  // '小'] give 红；蓝, and an entry that isn't a record adds nothing.
  const specs = isLuck ? specText(goods.sku_list) : '';
  // The separator depends on it, so a tip without an accent doesn't end in a bar; 包邮 with 仅剩3件
  // reads 包邮 | 仅剩3件.
  const accent = isHot ? goods.left : goods.panic;
  const price = (
    <Text style={styles.price}>
      <Text style={styles.sign}>¥</Text>
      {GetPrices(goods.sales_price)}
    </Text>
  );
  // Optional texts end in null rather than in the value itself, as React Native accepts no bare
  // string inside a View.
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        {goods.type_name ? <Text style={styles.tag}>{goods.type_name}</Text> : null}
        <Text numberOfLines={2} style={styles.title}>
          {goods.title}
        </Text>
      </View>
      {goods.introduction ? (
        <Text numberOfLines={2} style={styles.introduction}>
          {goods.introduction}
        </Text>
      ) : null}
      {isLuck ? (
        <>
          <View style={styles.prices}>
            {price}
            <Text style={[styles.old, styles.beside]}>¥{goods.price}</Text>
          </View>
          {specs ? <Text style={styles.note}>商品规格:{specs}</Text> : null}
        </>
      ) : (
        <>
          <View style={styles.prices}>{price}</View>
          <View style={styles.notes}>
            <Text style={styles.old}>¥{GetPrices(goods.price)}</Text>
            <Text numberOfLines={1} style={styles.tips}>
              {goods.tip}
              {accent ? ' | ' : ''}
              <Text style={styles.accent}>{accent}</Text>
            </Text>
          </View>
        </>
      )}
    </View>
  );
});

/**
 * The tag is 16 high, 14 of line and 2 of border, so its top margin of 3 centres it on the title's
 * first line of 22. Aligning the heading to the start keeps it there when the title takes two
 * lines.
 */
const styles = StyleSheet.create({
  block: { padding: 12, backgroundColor: colors.elbg },
  heading: { flexDirection: 'row', alignItems: 'flex-start' },
  tag: {
    marginTop: 3,
    marginRight: 6,
    paddingHorizontal: 4,
    borderRadius: 3,
    borderWidth: 1,
    borderColor: colors.theme,
    fontSize: 10,
    lineHeight: 14,
    color: colors.theme,
  },
  title: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
  introduction: { marginTop: 6, fontSize: 13, lineHeight: 18, color: colors.content },
  prices: { marginTop: 8, flexDirection: 'row', alignItems: 'baseline' },
  price: { fontSize: 24, fontWeight: 'bold', color: colors.theme },
  sign: { fontSize: 14, color: colors.theme },
  old: { fontSize: 12, color: colors.content, textDecorationLine: 'line-through' },
  beside: { marginLeft: 10 },
  notes: { marginTop: 4, flexDirection: 'row' },
  tips: { flex: 1, marginLeft: 12, fontSize: 12, textAlign: 'right', color: colors.content },
  note: { marginTop: 6, fontSize: 12, color: colors.content },
  accent: { color: colors.theme },
});
