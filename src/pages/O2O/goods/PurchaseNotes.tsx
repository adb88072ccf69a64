/*
 * Lists the notes on refunds, booking and purchase limits, and below them the validity of goods
 * used in a store. For a lucky group-buy the first block is left out, so goods of another type
 * then show just the closing band.
 */
import { StyleSheet, View } from 'react-native';
import { type OtoGoodsDetail, OtoGoodsType } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

/**
 * Used only when the goods bring no return_info of their own, or an empty one.
 */
const noRefund = {
  inStore: '下单成功后，不支持退改，敬请见谅',
  other: '超时未发货自动退款 \n 下单成功后，发货期内不支持退改，敬请见谅',
};

/** What a buyer of hot goods should know. Of lucky group-buys only the validity is told here. */
export function OtoPurchaseNotes({ goods, isLuck }: { goods: OtoGoodsDetail; isLuck: boolean }) {
  // Decides both the default refund text and whether the validity may appear, which also needs a
  // non-empty expire_info.
  const isInStore = goods.type === OtoGoodsType.inStore;
  return (
    <>
      {!isLuck && (
        <View style={styles.block}>
          <Text style={styles.title}>购买须知</Text>
          <Text style={styles.line}>【退款说明】{goods.return_info || noRefund[isInStore ? 'inStore' : 'other']}</Text>
          <Text style={styles.line}>【预约说明】 {goods.subscribe_info === 0 ? '无需预约' : '至少提前24小时'}</Text>
          <Text style={styles.line}>【限购说明】 {goods.buy_limit_info}</Text>
        </View>
      )}
      {isInStore && goods.expire_info ? (
        <View style={[styles.block, styles.below]}>
          <Text style={styles.title}>有效期说明</Text>
          <Text style={styles.line}>{goods.expire_info}</Text>
        </View>
      ) : null}
      <View style={styles.band} />
    </>
  );
}

const styles = StyleSheet.create({
  block: { padding: 12, backgroundColor: colors.elbg },
  below: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineColor },
  title: { fontSize: 15, fontWeight: 'bold' },
  line: { marginTop: 8, fontSize: 13, lineHeight: 20, color: colors.textColor66 },
  band: { height: 10 },
});
