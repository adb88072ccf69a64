import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import { clockDigits, groupSaleRules, hotSaleRules, type SalePhase, type SaleReading, wholeDays } from '../saleClock';
import { useSaleClock } from '../useSaleClock';

/** Seconds since 1970. */
export interface SaleTimes {
  beginTime?: number;
  endTime?: number;
  /** The server's clock. The bars go by the phone's. */
  nowTime?: number;
}

interface BarProps {
  data?: SaleTimes;
  stock?: number | string;
  /** In a half-width cell. */
  isV?: boolean;
  /** On a detail page. */
  isD?: boolean;
  /** Design units, like `height`. */
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
}

export interface CountDownBarProps extends BarProps {
  /** The page draws the ground of the bar itself. */
  isHotDetail?: boolean;
  /** The start is near enough for a clock. */
  beginInterval?: () => void;
  /** Less than five minutes to go. */
  fiveInterval?: () => void;
  beginAct?: () => void;
  /** Over or sold out. */
  endInterval?: () => void;
}

/** Counts down to the start and the end of a best seller's sale. It keeps the times and the stock that it was created with. */
export function CountDownBar({
  data,
  stock,
  isHotDetail = false,
  beginInterval = noop,
  fiveInterval = noop,
  beginAct = noop,
  endInterval = noop,
  ...look
}: CountDownBarProps) {
  const [sale] = useState({ begin: data?.beginTime, end: data?.endTime, stock });
  const isFinalReported = useRef(false);
  const reports: Partial<Record<SalePhase, () => void>> = {
    'before-clock': beginInterval,
    'running-days': beginAct,
    'running-clock': beginAct,
    over: endInterval,
    'sold-out': endInterval,
  };
  const reading = useSaleClock(sale, hotSaleRules, ({ phase, seconds }, isNew) => {
    if (isNew) reports[phase]?.();
    if (phase !== 'before-clock' || seconds >= 300 || isFinalReported.current) return;
    isFinalReported.current = true;
    fiveInterval();
  });

  const isBefore = reading.phase.startsWith('before');
  const ground = isHotDetail ? 'none' : isBefore ? 'shadow' : isEnded(reading.phase) ? 'grey' : 'theme';
  const pieces: Pieces =
    reading.phase === 'before-days'
      ? ['开抢日期', [datefmt(sale.begin ?? 0, 'MM'), '-', datefmt(sale.begin ?? 0, 'dd')]]
      : countdown(reading, { before: '距开抢', days: '距离结束', clock: '距结束' });
  return <Bar {...look} ground={ground} pieces={pieces} isGrowing />;
}

export interface PinCountDownProps extends BarProps {
  /** 0 not started, 1 running, 2 ended, 3 sold out. */
  groupBuyStatusCallBack?: (code: 0 | 1 | 2 | 3) => void;
}

const groupCodes = {
  'before-days': 0,
  'before-clock': 0,
  'running-days': 1,
  'running-clock': 1,
  over: 2,
  'sold-out': 3,
} as const satisfies Record<SalePhase, number>;

/** Counts down to the start and the end of a group-buy. */
export function PinCountDown({ data, stock, groupBuyStatusCallBack = noop, ...look }: PinCountDownProps) {
  const sale = { begin: data?.beginTime, end: data?.endTime, stock };
  const reading = useSaleClock(sale, groupSaleRules, ({ phase }, isNew) => isNew && groupBuyStatusCallBack(groupCodes[phase]));
  const pieces = countdown(reading, { before: '距开抢', days: '距结束', clock: '仅剩' });
  return <Bar {...look} ground={isEnded(reading.phase) ? 'grey' : 'theme'} pieces={pieces} />;
}

/** A label, and numbers in boxes with what stands between and after them. */
type Pieces = [label: string, numbers?: string[]];

const isEnded = (phase: SalePhase) => phase === 'over' || phase === 'sold-out';

function countdown({ phase, seconds }: SaleReading, labels: { before: string; days: string; clock: string }): Pieces {
  if (phase === 'sold-out') return ['商品已抢完'];
  if (phase === 'over') return ['活动已结束'];
  const isClock = phase.endsWith('clock');
  const label = phase.startsWith('before') ? labels.before : isClock ? labels.clock : labels.days;
  if (!isClock) return [label, [String(wholeDays(seconds)), '天']];
  const [hours, minutes, rest] = clockDigits(seconds);
  return [label, [hours, ':', minutes, ':', rest]];
}

interface FaceProps extends Omit<BarProps, 'data' | 'stock'> {
  ground: 'none' | 'shadow' | 'theme' | 'grey';
  pieces: Pieces;
  /** The boxes widen with their numbers. */
  isGrowing?: boolean;
}

function Bar({ ground, pieces: [label, numbers = []], isV = false, isD = false, width, height, style, isGrowing = false }: FaceProps) {
  const { title, side, digits } = looks[isV ? 'half' : isD ? 'detail' : 'normal'];
  const scaledSide = px2dp._px2dp(side, 375);
  const box = [digits, { lineHeight: scaledSide }, isGrowing ? { minWidth: side, paddingHorizontal: 2 } : { width: scaledSide }];
  const row = [styles.row, { width: px2dp._px2dp(width || 220), height: px2dp._px2dp(height || 60) }, grounds[ground], style];
  const content = (
    <>
      <Text numberOfLines={1} style={[title, isD && !isV && numbers.length === 0 && styles.final]}>
        {label}
      </Text>
      {numbers.map((text, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a number stays in its place
        <Text key={place} style={place % 2 === 0 ? box : title}>
          {text}
        </Text>
      ))}
    </>
  );
  if (ground !== 'shadow') return <View style={row}>{content}</View>;
  return (
    <LinearGradient colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.9)']} style={row}>
      {content}
    </LinearGradient>
  );
}

const title: TextStyle = { color: '#fff', marginHorizontal: 2 };
const digits: TextStyle = {
  borderRadius: 2,
  overflow: 'hidden',
  textAlign: 'center',
  fontVariant: ['tabular-nums'],
  backgroundColor: colors.elbg,
};

/** The side of a number's box is given for a width of 375. */
const looks = {
  normal: { side: 16, ...StyleSheet.create({ title: { ...title, fontSize: labelSize(10) }, digits: { ...digits, fontSize: 8 } }) },
  half: { side: 18, ...StyleSheet.create({ title: { ...title, fontSize: labelSize(12) }, digits: { ...digits, fontSize: 8 } }) },
  detail: {
    side: 34,
    ...StyleSheet.create({
      title: { ...title, fontSize: 14 },
      digits: { ...digits, borderRadius: 8, fontSize: 16, color: colors.theme },
    }),
  },
};

const grounds = StyleSheet.create({
  none: {},
  shadow: {},
  theme: { backgroundColor: 'rgba(239,88,55,0.9)' },
  grey: { backgroundColor: 'rgba(149,149,149,0.9)' },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  final: { fontSize: px2dp._px2dp(40), fontWeight: 'bold' },
});
