import { StyleSheet, View } from 'react-native';
import { clockDigits, type SaleReading, wholeDays } from '~/component/goodsList/saleClock';
import { useSaleClock } from '~/component/goodsList/useSaleClock';
import type { MallCoupon } from '~/services/makerCouponApi';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { CouponButton, CouponCard, scopeOf } from './CouponCard';
import { CouponExpiryTimer, ValidityLine } from './CouponExpiryTimer';
import { receiveRules } from './couponTimes';

interface ReceivableCouponCardProps {
  data: MallCoupon;
  onReceive: (coupon: MallCoupon) => void;
  /** Of one that the user holds. */
  onUse: (coupon: MallCoupon) => void;
}

/** A coupon to take. Key it by the coupon: its clock runs for one alone. */
export function ReceivableCouponCard({ data, onReceive, onUse }: ReceivableCouponCardProps) {
  const reading = useSaleClock({ begin: data.receive_start_time, end: data.receive_end_time }, receiveRules);
  const isAhead = reading.phase.startsWith('before');
  const receive = () => onReceive(data);
  return (
    <CouponCard coupon={data} time={<CouponReceiveCountdown data={data} reading={reading} />}>
      {Number(data.received) === 1 ? (
        <CouponButton label={scopeOf(data).action} onPress={() => onUse(data)} />
      ) : Number(data.can_receive) !== 1 ? (
        <CouponButton label="升级领取" look="dark" onPress={receive} />
      ) : isAhead ? (
        <CouponButton label="等待开始" look="idle" onPress={receive} />
      ) : (
        <CouponButton label="领取" look="outlined" onPress={receive} />
      )}
    </CouponCard>
  );
}

const Box = ({ text }: { text: string | number }) => <Text style={styles.box}>{text}</Text>;

/** Until it can be taken; from then on, how long it is valid. */
function CouponReceiveCountdown({ data, reading: { phase, seconds } }: { data: MallCoupon; reading: SaleReading }) {
  switch (phase) {
    case 'before-days':
      return (
        <View style={styles.line}>
          <ValidityLine text="领取倒计时" />
          <Box text={wholeDays(seconds)} />
          <ValidityLine text="天" />
        </View>
      );
    case 'before-clock': {
      const [hours, minutes, rest] = clockDigits(seconds);
      return (
        <View style={styles.line}>
          <ValidityLine text="领取倒计时" />
          <Box text={hours} />
          <ValidityLine text=":" />
          <Box text={minutes} />
          <ValidityLine text=":" />
          <Box text={rest} />
        </View>
      );
    }
    case 'over':
      return null;
    default:
      return <CouponExpiryTimer data={data} />;
  }
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  box: {
    minWidth: 20,
    marginHorizontal: 3,
    paddingHorizontal: 2,
    borderRadius: 3,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: 11,
    lineHeight: 18,
    fontVariant: ['tabular-nums'],
    color: '#fff',
    backgroundColor: colors.title,
  },
});
