/*
 * Tells at the top of an order's detail what it waits for, in a sentence that may have a running
 * deadline in its middle, with a picture beside it. The choice of words, deadline and picture is
 * left to headState; DeadlineText gets the deadline with the order's clockLead, and calls for
 * ordersChanged through onEnd.
 */
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { DeadlineText } from '../DeadlineText';
import { ordersChanged } from '../ordersChanged';
import type { ShopOrder } from '../shopOrderTypes';
import { headState } from './headState';

/** What the order waits for, and until when. */
export function ShopOrderDetailHeader({ order }: { order: ShopOrder }) {
  const state = headState(order);
  if (!state) return null;
  // A deadline of 0 still counts as one, because the check below is against undefined. A plain
  // truth test would put the 0 itself into the sentence.
  const { before, after, deadline, picture } = state;
  return (
    <Card style={styles.card}>
      <Text style={styles.text}>
        {before}
        {deadline !== undefined && (
          <DeadlineText
            // Keyed by the deadline, each end is told once, however often the server still answers with it.
            key={`${order.status}:${deadline}`}
            time={deadline}
            clockLead={order.clockLead}
            title=""
            units="head"
            onEnd={ordersChanged}
            style={styles.time}
          />
        )}
        {after}
      </Text>
      <Image source={picture} resizeMode="contain" style={styles.picture} />
    </Card>
  );
}

const styles = StyleSheet.create(
  px2dp({
    card: { flexDirection: 'row', alignItems: 'center', borderWidth: 2, borderColor: colors.theme },
    text: { flex: 1, fontSize: 15, lineHeight: 26, color: colors.theme },
    time: { fontSize: 18, fontWeight: 'bold', color: colors.theme },
    picture: { width: 120, height: 112, marginLeft: 20 },
  }),
);
