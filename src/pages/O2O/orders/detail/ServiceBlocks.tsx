/** What orders of a service say besides the others. */
import { StyleSheet } from 'react-native';
import { DetailCard } from '~/component/orders/DetailCard';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/**
 * Gives `false` for any status but paid, which React draws as nothing, so screens can place it
 * without a check of their own. The card has a title and no rows.
 */
export const ServiceWaiting = ({ status }: Pick<OtoOrder, 'status'>) =>
  status === OtoOrderStatus.paid && <DetailCard title="等待商家开始服务" />;

/** Where the worker goes. */
export const ServiceInfoBlock = ({ receiver_address: { name, phone, show_address } }: Pick<OtoOrder, 'receiver_address'>) => (
  <DetailCard title="服务信息">
    <Text style={styles.line}>{`${name}  ${phone}`}</Text>
    <Text numberOfLines={2} style={styles.line}>
      {show_address}
    </Text>
  </DetailCard>
);

/**
 * Both texts of the service card share this style, so its top margin also separates the address
 * from the name.
 */
const styles = StyleSheet.create(px2dp({ line: { marginTop: 15, fontSize: 13, lineHeight: 19 } }));
