import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SaleTimes } from '~/component/goodsList/parts/CountDownBars';
import { clockDigits, type SalePhase, type SaleReading, type SaleRules, wholeDays } from '~/component/goodsList/saleClock';
import { useSaleClock } from '~/component/goodsList/useSaleClock';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';

/** A countdown in days stands still for as long as it is shown. */
const rules: SaleRules = { limit: 86400, boundCounts: true, ticking: ['before-clock', 'running-clock'] };

export interface ActivityCountdownProps {
  data?: SaleTimes;
  /** Without one the goods count as sold out. */
  stock?: number | string;
  /** "text" draws one line; anything else a band over the picture. */
  showType?: string;
  /** The start is more than a day ahead. */
  openTimeClick?: () => void;
  /** It is near enough for a clock. */
  openUpClick?: () => void;
  /** Less than five minutes to the start. */
  fiveInterval?: () => void;
  /** The sale runs, and ends in more than a day. */
  endDate?: () => void;
  /** It ends within a day. */
  shotClick?: () => void;
  /** Over or sold out. */
  endClick?: () => void;
  /** 0 not started, 1 running, 2 ended, 3 sold out. */
  groupBuyStatusCallBack?: (code: 0 | 1 | 2 | 3) => void;
}

/** Counts down to the start and the end of a lucky group-buy. It keeps the times and the stock that it was created with. */
export function ActivityCountdown({ data = {}, stock = '', showType, ...reports }: ActivityCountdownProps) {
  const [sale] = useState({ begin: data.beginTime, end: data.endTime, stock: stock === '' ? 0 : stock });
  const { groupBuyStatusCallBack = noop, fiveInterval = noop, endClick } = reports;
  const table: Record<SalePhase, [code: 0 | 1 | 2 | 3, report?: () => void]> = {
    'before-days': [0, reports.openTimeClick],
    'before-clock': [0, reports.openUpClick],
    'running-days': [1, reports.endDate],
    'running-clock': [1, reports.shotClick],
    over: [2, endClick],
    'sold-out': [3, endClick],
  };
  const isFinalReported = useRef(false);
  const reading = useSaleClock(sale, rules, ({ phase, seconds }, isNew) => {
    if (isNew) {
      const [code, report] = table[phase];
      groupBuyStatusCallBack(code);
      report?.();
    }
    if (phase !== 'before-clock' || seconds >= 300 || isFinalReported.current) return;
    isFinalReported.current = true;
    fiveInterval();
  });

  const isText = showType === 'text';
  const [label, pieces] = texts(reading, sale.begin ?? 0, isText);
  if (isText)
    return (
      <Text numberOfLines={1} style={styles.line}>
        {label}
        {pieces.join('')}
      </Text>
    );
  return (
    <LinearGradient colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.9)']} style={styles.band}>
      <Text style={styles.label}>{label}</Text>
      {pieces.map((piece, place) =>
        place % 2 === 0 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: a number stays in its place
          <View key={place} style={styles.box}>
            <Text style={styles.number}>{piece}</Text>
          </View>
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: as above
          <Text key={place} style={styles.label}>
            {piece}
          </Text>
        ),
      )}
    </LinearGradient>
  );
}

/** A label, then numbers with what stands between and after them. */
function texts({ phase, seconds }: SaleReading, begin: number, isText: boolean): [label: string, pieces: string[]] {
  const clock = () => {
    const [hours, minutes, rest] = clockDigits(seconds);
    return [hours, ':', minutes, ':', rest];
  };
  switch (phase) {
    case 'sold-out':
      return ['商品已抢完', []];
    case 'over':
      return ['活动已结束', []];
    case 'before-days':
      return [isText ? '开始时间：' : '开抢日期', [datefmt(begin, 'MM'), '-', datefmt(begin, 'dd')]];
    case 'before-clock':
      return [isText ? '距开抢：' : '距开抢', clock()];
    case 'running-days':
      return [isText ? '剩余时间：' : '距离结束', [String(wholeDays(seconds)), '天']];
    case 'running-clock':
      return [isText ? '剩余时间：' : '距结束', clock()];
  }
}

const styles = StyleSheet.create({
  line: { fontSize: 12, fontVariant: ['tabular-nums'] },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.9,
  },
  label: { marginHorizontal: 2, fontSize: 10, color: '#fff' },
  box: { minWidth: 15, height: 15, paddingHorizontal: 2, borderRadius: 2, justifyContent: 'center', backgroundColor: colors.elbg },
  number: { fontSize: 9, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
