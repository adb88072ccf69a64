/*
 * Shows the time left until a sale starts or, once it runs, until it ends, and nothing after that.
 * The shared sale clock supplies the phase and the seconds; its readings are also compared here,
 * to tell the owner when the sale has begun or ended.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { clockDigits, luckyPageRules, type SalePhase, wholeDays } from '~/component/goodsList/saleClock';
import { useSaleClock } from '~/component/goodsList/useSaleClock';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { twoDigits } from '~/utils/format';

interface SaleCountdownProps {
  /** Unix seconds. Key the countdown by both times. */
  startTime: number;
  endTime: number;
  /** The sale has begun or ended. */
  actStatusChange: () => void;
}

/** Counts down to the start and the end of a lucky group-buy. */
export function SaleCountdown({ startTime, endTime, actStatusChange }: SaleCountdownProps) {
  // A ref, as remembering the phase must not cause a render.
  const last = useRef<SalePhase>(undefined);
  const { phase, seconds } = useSaleClock({ begin: startTime, end: endTime }, luckyPageRules, reading => {
    // Only the part before the dash counts: from 'running-clock' to 'over' is a change, while a
    // switch between two 'running' phases isn't.
    const [before, now] = [last.current, reading.phase].map(phase => phase?.split('-')[0]);
    last.current = reading.phase;
    // The first reading has nothing before it, so opening the page in the middle of a sale reports
    // no change.
    if (before && before !== now) actStatusChange();
  });
  if (phase === 'over') return null;
  const isClock = phase.endsWith('clock');
  // Either the parts of a clock, or one number of whole days followed by 天.
  const numbers = isClock ? clockDigits(seconds) : [twoDigits(wholeDays(seconds))];
  return (
    <View style={styles.row}>
      <Text style={styles.text}>{phase.startsWith('running') ? '距离结束仅剩:' : '距离开抢:'}</Text>
      {numbers.map((number, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a number stays in its place
        <View key={place} style={styles.row}>
          {place > 0 && <Text style={styles.text}>:</Text>}
          <Text style={styles.box}>{number}</Text>
        </View>
      ))}
      {!isClock && <Text style={styles.text}>天</Text>}
    </View>
  );
}

/**
 * Digits of equal width and a minimum width keep the boxes from shifting as the numbers change.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { marginHorizontal: 4, fontSize: 14, color: '#fff' },
  box: {
    minWidth: 28,
    paddingHorizontal: 4,
    borderRadius: 5,
    overflow: 'hidden',
    fontSize: 15,
    lineHeight: 28,
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
    color: colors.theme,
    backgroundColor: colors.elbg,
  },
});
