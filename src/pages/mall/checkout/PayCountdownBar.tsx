/*
 * Shows a strip with the minutes and seconds left to pay an order, beside a picture. The counting
 * is done by `usePayTime`; the component splits what that returns and draws it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { twoDigits, usePayTime } from './usePayTime';

/** How long an unpaid order can still be paid. `remain_time` counts in seconds from the moment the bar is first drawn. */
export function PayCountdownBar({ remain_time }: { remain_time: number }) {
  // Seconds, split below by 60: 125 gives 2 minutes and 5 seconds. Hours aren't split off, so 3700
  // reads as 61 minutes and 40 seconds. Both parts are floored, which keeps a fraction of a second
  // out of the text.
  const left = usePayTime(remain_time);
  return (
    <LinearGradient colors={['#EDCC8D', '#AE8D4F']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.bar}>
      <View style={styles.texts}>
        <Text style={styles.text}>
          请在<Text style={styles.digits}>{twoDigits(Math.floor(left / 60))}</Text>分
          <Text style={styles.digits}>{twoDigits(Math.floor(left % 60))}</Text>秒内付款，
        </Text>
        <Text style={styles.text}>超时订单将自动关闭</Text>
      </View>
      <Image source={Images.orderDetail_Count} style={styles.picture} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create(
  px2dp({
    bar: { paddingVertical: 24, paddingHorizontal: 40, flexDirection: 'row', alignItems: 'center' },
    texts: { flex: 1 },
    text: { fontSize: 15, lineHeight: 24, color: '#fff' },
    digits: { fontSize: 18, fontWeight: 'bold', color: '#fff' },
    picture: { width: 120, height: 120 },
  }),
);
