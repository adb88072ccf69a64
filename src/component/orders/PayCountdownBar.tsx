import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSecondsLeft } from '~/core/useSecondsLeft';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { twoDigits } from '~/utils/format';
import { Image } from '../image/Image';

interface PayCountdownBarProps {
  remain_time: number;
  /** Once, when the time is over. */
  onEnd?: () => void;
  gradient?: readonly [string, string];
  picture?: number;
  /** Shows the minutes of the last hour alone. */
  dropsHours?: boolean;
}

const gold = ['#EDCC8D', '#AE8D4F'] as const;

/** How long an unpaid order can still be paid. `remain_time` counts in seconds from the moment the bar is first drawn. */
export function PayCountdownBar({
  remain_time,
  onEnd,
  gradient = gold,
  picture = Images.orderDetail_Count,
  dropsHours,
}: PayCountdownBarProps) {
  const left = useSecondsLeft(remain_time, onEnd);
  const minutes = Math.floor(left / 60);
  return (
    <LinearGradient colors={gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.bar}>
      <View style={styles.texts}>
        <Text style={styles.text}>
          请在<Text style={styles.digits}>{twoDigits(dropsHours ? minutes % 60 : minutes)}</Text>分
          <Text style={styles.digits}>{twoDigits(left % 60)}</Text>秒内付款，
        </Text>
        <Text style={styles.text}>超时订单将自动关闭</Text>
      </View>
      <Image source={picture} style={styles.picture} />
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
