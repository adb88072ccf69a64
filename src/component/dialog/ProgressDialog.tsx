/*
 * Shows a ring that fills with a percentage, the number inside it and a caption below. `useFill`
 * turns either a plain number or an animated value into React state, and everything drawn is
 * derived from that state. Whoever passes an animated value drives the ring without rendering the
 * dialog again.
 */
import { useEffect, useState } from 'react';
import { type Animated, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { LayerFrame } from '../overlay/LayerFrame';

export interface ProgressDialogProps {
  /** Percent, or a value that the caller drives. */
  fill?: number | Animated.Value;
  text?: string;
}

// An animated value tells its number of now only as JSON.
const percentOf = (fill: number | Animated.Value) => Number(JSON.stringify(fill));

function useFill(fill: number | Animated.Value) {
  // The initial state is read at once, so the first frame already shows the right number.
  const [percent, setPercent] = useState(() => percentOf(fill));
  useEffect(() => {
    // The state's initializer runs only once, so a new `fill` has to be read here. This also
    // catches a change between render and effect.
    setPercent(percentOf(fill));
    if (typeof fill === 'number') return;
    const id = fill.addListener(({ value }) => setPercent(value));
    // Without the removal, a replaced value would go on setting the percentage.
    return () => fill.removeListener(id);
  }, [fill]);
  return percent;
}

const size = px2dp._px2dp(128);
const width = 4;
/**
 * A stroke lies half on each side of its radius, so its outer edge stays `width / 2` inside the
 * picture.
 */
const radius = size / 2 - width;
const length = 2 * Math.PI * radius;

export function ProgressDialog({ fill = 60, text = '正在保存...' }: ProgressDialogProps) {
  const percent = useFill(fill);
  // Limits only the arc: 130 draws a full ring while the text reads 130.0%. At 60 the dash covers
  // 0.6 of `length`, and the gap of a whole `length` keeps a second dash away. At 0 no arc is
  // drawn, since its round caps would leave a dot.
  const done = Math.min(Math.max(percent, 0), 100) / 100;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: width, fill: 'none' };
  return (
    <LayerFrame dim="#373737D9">
      <View
        style={styles.box}
        role="progressbar"
        aria-label={text}
        aria-valuenow={Math.round(percent)}
        aria-valuemin={0}
        aria-valuemax={100}
      >
        <View style={styles.ring}>
          <Svg width={size} height={size} style={styles.arc}>
            <Circle {...ring} stroke={colors.divider} />
            {done > 0 ? <Circle {...ring} stroke={colors.tomato} strokeLinecap="round" strokeDasharray={[length * done, length]} /> : null}
          </Svg>
          <Text style={styles.percent}>{percent.toFixed(1)}%</Text>
        </View>
        <Text style={styles.text} numberOfLines={1}>
          {text}
        </Text>
      </View>
    </LayerFrame>
  );
}

const styles = px2dp({
  box: {
    width: 220,
    height: 220,
    borderRadius: 16,
    backgroundColor: colors.elbg,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: { width: 128, height: 128, alignItems: 'center', justifyContent: 'center' },
  arc: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  percent: { color: colors.font, fontSize: 12 },
  text: { marginTop: px2dp._not(10), color: colors.font, fontSize: 12 },
});
