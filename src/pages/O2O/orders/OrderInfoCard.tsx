import { StyleSheet, View } from 'react-native';
import { OrderInfoRow } from '~/component/orders/orderRows';
import { OtoOrderCategory } from '~/services/otoOrderCodes';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { infoRows } from './infoRows';

const { inStore, delivered, serviceGoods } = OtoOrderCategory;
const remarked: string[] = [inStore, delivered, serviceGoods];

/** An order's number and times. */
export const OrderInfoCard = ({ order }: { order: OtoOrder }) => (
  <View style={styles.card}>
    <Text style={styles.title}>订单信息</Text>
    {remarked.includes(order.category) && (
      <OrderInfoRow title="订单备注" des={order.user_remark || '此订单没有备注'} lines={3} desColor={colors.title} />
    )}
    <OrderInfoRow title="订单编号" des={order.sn} copied="复制成功" desColor={colors.title} />
    {infoRows(order).map(([title, des]) => (
      <OrderInfoRow key={title} title={title} des={des} desColor={colors.title} />
    ))}
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    card: { marginHorizontal: 20, marginTop: 20, padding: 24, borderRadius: 12, backgroundColor: colors.elbg },
    title: { fontSize: 15, fontWeight: 'bold' },
  }),
);
