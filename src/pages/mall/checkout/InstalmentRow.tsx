/*
 * Draws one line of goods with its picture, price, quantity and stepper. It keeps no state of its
 * own: the quantity comes in with `model`, a change goes out through `changeNum`, and the count
 * beside the price moves when the parent passes a new `model`.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { OrderPreviewLine } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { roundMoney } from '~/utils/money';
import { OrderStepper } from './OrderStepper';

interface InstalmentRowProps {
  /**
   * Its `num` is what the row and the stepper show. The order confirmation passes a copy of the
   * line with `num` replaced by the count that its flow holds.
   */
  model: OrderPreviewLine;
  /**
   * Gets the value that the stepper reports, unchanged but wrapped in an object.
   */
  changeNum: (change: { changeNum: number }) => void;
  /** Say for which instalment plans the goods is eligible. */
  isShowInstalment?: boolean;
}

/** Goods in the order confirmation, with their quantity. */
export function InstalmentRow({ model, changeNum, isShowInstalment = false }: InstalmentRowProps) {
  // A line with `booking_type` 2 shows `booking_price`, any other one `real_price`. The quantity
  // isn't multiplied in: a price of 30 with `num` 2 shows 30 beside "x 2". An empty `stage_number`
  // means that no instalments are possible, which the note says only if `isShowInstalment` is set.
  const { logo, title, spec, num, limit_num, stock, stage_number, booking_type, booking_price, real_price } = model;
  // A `limit_num` of 0 or less means no limit per buyer; without the check `Math.min` would turn
  // it into a maximum of 0. Limit 5 with stock 3 gives 3, limit 0 with stock 8 gives 8.
  const max = limit_num > 0 ? Math.min(limit_num, stock) : stock;
  return (
    <View>
      <View style={styles.row}>
        <Image source={logo} style={styles.logo} />
        <View style={styles.middle}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {spec ? (
            <Text numberOfLines={1} style={styles.spec}>
              {String(spec).replaceAll(' ', ';')}
            </Text>
          ) : null}
        </View>
        <View style={styles.right}>
          <Text style={styles.title}>{`¥${roundMoney(booking_type === 2 ? booking_price : real_price)}`}</Text>
          <Text style={styles.num}>{`x ${num}`}</Text>
        </View>
      </View>
      <View style={styles.foot}>
        <Text style={styles.note}>
          {isShowInstalment && (stage_number.length > 0 ? `当前商品可使用花呗分${stage_number.join('、')}期` : '当前商品不可使用花呗分期')}
        </Text>
        <OrderStepper max={max} value={num} onChange={quantity => changeNum({ changeNum: quantity })} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    row: { flexDirection: 'row', paddingTop: 20 },
    logo: { width: 160, height: 160, borderRadius: 8 },
    middle: { flex: 1, marginHorizontal: 20, alignItems: 'flex-start' },
    title: { fontSize: 14, lineHeight: 20 },
    spec: {
      maxWidth: '100%',
      marginTop: 12,
      paddingHorizontal: 12,
      paddingVertical: 4,
      borderRadius: 4,
      fontSize: 11,
      color: colors.content,
      backgroundColor: colors.minebg,
    },
    right: { alignItems: 'flex-end' },
    num: { marginTop: 8, fontSize: 12, color: colors.content },
    foot: { marginTop: 8, flexDirection: 'row', alignItems: 'center' },
    note: { flex: 1, marginRight: 12, fontSize: 11, lineHeight: 16, color: colors.theme },
  }),
);
