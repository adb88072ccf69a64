import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWhileShown } from '~/core/useWhileShown';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { timeLeft } from './countdown';

const secondsTo = (time: number) => time - Date.now() / 1000;

/** The time left until then, each second anew while the screen is in front; nothing once that has come. */
function useTimeLeft(time: number, onEnd?: () => void) {
  const [left, setLeft] = useState<string | undefined>(() => timeLeft(secondsTo(time)));
  useWhileShown(
    useCallback(() => {
      const timer = setInterval(() => {
        const seconds = secondsTo(time);
        if (seconds <= 0) clearInterval(timer);
        setLeft(seconds > 0 ? timeLeft(seconds) : undefined);
      }, 1000);
      return () => clearInterval(timer);
    }, [time]),
  );
  const report = useEffectEvent(() => onEnd?.());
  const hasEnded = left === undefined;
  useEffect(() => {
    if (hasEnded) report();
  }, [hasEnded]);
  return left;
}

interface CountdownProps {
  /** Unix seconds. Key it by them. */
  endTimpstamp: number;
  onEnd?: () => void;
}

/** Until a coupon can be taken. */
export function CouponCountdown({ endTimpstamp, onEnd }: CountdownProps) {
  const left = useTimeLeft(endTimpstamp, onEnd);
  return left === undefined ? null : <TimeLine label="领取倒计时" left={left} color={colors.content} />;
}

/** Until a coupon can't be taken any more, in the last day only. */
export function CouponEndCountdown({ endTimpstamp, onEnd }: CountdownProps) {
  const left = useTimeLeft(endTimpstamp, onEnd);
  return left?.includes(':') ? <TimeLine label="距离结束" left={left} color="#fff" /> : null;
}

function TimeLine({ label, left, color }: { label: string; left: string; color: string }) {
  const parts = left.split(':');
  return (
    <View style={styles.line}>
      <Text style={[styles.text, { color }]}>{label}</Text>
      {parts.map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds are known by their place
        <View key={place} style={styles.line}>
          {place > 0 && <Text style={[styles.text, { color }]}>:</Text>}
          <Text style={styles.box}>{part}</Text>
        </View>
      ))}
      {parts.length === 1 && <Text style={[styles.text, { color }]}>天</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 11, lineHeight: 18 },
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
