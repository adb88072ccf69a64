/*
 * Shows progress as a ring, a number and a text on a dimmed layer. `useFill` turns a fixed number
 * or an animated value into a plain number in state, and the ring, the printed figure and the
 * accessible value all follow it.
 */
import { View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { LayerFrame } from './overlay/LayerFrame';
import { type Fill, ProgressRing, useFill } from './ProgressRing';

export interface ProgressDialogProps {
  fill?: Fill;
  text?: string;
}

export function ProgressDialog({ fill = 60, text = '正在保存...' }: ProgressDialogProps) {
  // At 33.33 the text reads 33.3% and the accessible value is 33. The ring limits itself to 0 to
  // 100 but the text does not, so the owner keeps the range.
  const percent = useFill(fill);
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
          <View style={styles.arc}>
            <ProgressRing percent={percent} size={px2dp._px2dp(128) - 8} width={4} color={colors.tomato} trackColor={colors.divider} />
          </View>
          <Text style={styles.small}>{percent.toFixed(1)}%</Text>
        </View>
        <Text style={[styles.small, styles.below]} numberOfLines={1}>
          {text}
        </Text>
      </View>
    </LayerFrame>
  );
}

/**
 * The ring is positioned absolutely, so it takes no room and the figure sits in its middle.
 */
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
  arc: { position: 'absolute' },
  small: { fontSize: 12 },
  below: { marginTop: px2dp._not(10) },
});
