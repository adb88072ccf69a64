/*
 * Draws one write-off record as a card: order number, goods with their figures, and time. It keeps
 * no state and hands the whole record back when pressed, so the caller needs no look-up by number.
 */
import { StyleSheet, View } from 'react-native';
import { cardStyle } from '~/component/views/Card';
import type { VoucherUseRecord } from '~/services/shopDataService';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { VoucherGoodsRow } from './VoucherGoodsRow';

interface VerifyRecordCardProps {
  record: VoucherUseRecord;
  /**
   * Without a handler the card is disabled and just shows the record.
   */
  onPress?: (record: VoucherUseRecord) => void;
}

/**
 * Two numbers appear side by side and mean different things: `goods_num` belongs to the goods of
 * the order, `destroy_goods_num` to this record. An order for x5 with 2 written off here shows
 * "x5" and "核销数  2".
 */
export function VerifyRecordCard({ record, onPress }: VerifyRecordCardProps) {
  const { sn, use_time, destroy_goods_num, orderGoods } = record;
  return (
    <Touchable accessibilityRole="button" disabled={!onPress} onPress={() => onPress?.(record)} containerStyle={cardStyle}>
      <Text numberOfLines={1} style={styles.grey}>
        订单号：{sn}
      </Text>
      <View style={[styles.goods, styles.ruled]}>
        <VoucherGoodsRow goods={orderGoods}>
          <View style={styles.figures}>
            <Text style={styles.amount}>￥{orderGoods.goods_amount}</Text>
            <Text style={styles.grey}>x{orderGoods.goods_num}</Text>
            <Text style={styles.uses}>{`核销数  ${destroy_goods_num}`}</Text>
          </View>
        </VoucherGoodsRow>
      </View>
      <Text style={styles.time}>核销时间：{datefmt(use_time)}</Text>
    </Touchable>
  );
}

/**
 * `ruled` draws its lines above and below the goods, so the padding in `goods` keeps the row off
 * them while its margin keeps the texts off.
 */
const styles = StyleSheet.create(
  px2dp({
    grey: { fontSize: 12, color: colors.content },
    goods: { marginVertical: 18, paddingVertical: 8 },
    ruled: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: colors.lineColor,
    },
    figures: { marginLeft: 16, alignItems: 'flex-end', gap: px2dp._px2dp(10) },
    amount: { fontSize: 13 },
    uses: { fontSize: 12 },
    time: { fontSize: 12 },
  }),
);
