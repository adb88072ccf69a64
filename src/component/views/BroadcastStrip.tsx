/*
 * Shows a title beside lines that slide upwards one at a time, in an endless loop. The ticker
 * first measures its own height, then draws the lines with a copy of the first at the end. A timer
 * moves one animated value, counted in lines, and the column's offset is derived from it. Reaching
 * the copy lets the value jump back to 0 unseen.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useWhileShown } from '~/core/useWhileShown';
import { useNativeDriver } from '~/feedback/overlay/motion';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { ImageBackground } from '../image/Image';

/**
 * Row height and the distance of one step both come from this, so a slide ends exactly on a row.
 */
const lineHeight = 44;
/**
 * Milliseconds from one slide to the next. It must stay longer than the slide's 500, so that a
 * jump back to 0 never cuts into a running slide.
 */
const lineTime = 4000;

export interface BroadcastLine {
  name: ReactNode;
  text: ReactNode;
  /** Yuan. */
  amount: ReactNode;
  /** After the amount. */
  unit: string;
}

interface BroadcastStripProps {
  title: string;
  lines: readonly BroadcastLine[];
  style?: StyleProp<ViewStyle>;
}

/** Who earned what lately, one line after another. */
export const BroadcastStrip = ({ title, lines, style }: BroadcastStripProps) => (
  <ImageBackground source={StartImages.shadow} style={styles.ground} containerStyle={[styles.strip, style]}>
    <View style={styles.label}>
      <Text style={styles.labelText}>{title}</Text>
    </View>
    {lines.length > 0 && <Ticker key={lines.length} lines={lines} />}
  </ImageBackground>
);

/**
 * Needs at least one line, since it repeats `lines[0]`. Its key is the number of lines, so another
 * count mounts it anew, while new texts in the same count appear without restarting the loop.
 */
function Ticker({ lines }: Pick<BroadcastStripProps, 'lines'>) {
  const [areaHeight, setAreaHeight] = useState(0);
  const [place] = useState(() => new Animated.Value(0));
  const count = lines.length;
  const isMeasured = areaHeight > 0;

  // Starts again from the first line each time it is called, and returns the clean-up that ends
  // both the timer and a slide under way. A single line stands still.
  const play = useCallback(() => {
    if (!isMeasured || count < 2) return;
    let current = 0;
    place.setValue(0);
    const timer = setInterval(() => {
      // From the copy of the first line back to that line itself.
      if (current === count) place.setValue(0);
      // With 3 lines it runs 1, 2, 3, 1: at 3 the copy is in view, and 3 % 3 + 1 leads on to the
      // second line.
      current = (current % count) + 1;
      Animated.timing(place, { toValue: current, duration: 500, easing: Easing.inOut(Easing.quad), useNativeDriver }).start();
    }, lineTime);
    return () => {
      clearInterval(timer);
      place.stopAnimation();
    };
  }, [isMeasured, count, place]);
  useWhileShown(play);

  return (
    <View style={styles.ticker} onLayout={({ nativeEvent }) => setAreaHeight(nativeEvent.layout.height)}>
      {isMeasured && (
        <Animated.View
          style={{
            marginTop: (areaHeight - lineHeight) / 2,
            transform: [{ translateY: place.interpolate({ inputRange: [0, 1], outputRange: [0, -lineHeight] }) }],
          }}
        >
          {[...lines, lines[0] as BroadcastLine].map(({ name, text, amount, unit }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the first line stands twice
            <View key={index} style={styles.line}>
              <Text numberOfLines={1} style={[styles.text, styles.who]}>
                <Text style={styles.strong}>{name}</Text> {text}
              </Text>
              <Text style={styles.text}>
                <Text style={styles.strong}>{amount}</Text>
                {unit}
              </Text>
            </View>
          ))}
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The ticker stretches to the strip's height instead of taking it from its rows. Those are drawn
 * only after a height above 0 is measured, so otherwise they would never appear.
 */
const styles = StyleSheet.create(
  px2dp({
    ground: { height: 60 },
    strip: {
      marginTop: 20,
      marginHorizontal: 20,
      borderRadius: 30,
      flexDirection: 'row',
      alignItems: 'center',
      overflow: 'hidden',
    },
    label: { height: 60, paddingHorizontal: 24, borderRadius: 30, justifyContent: 'center', backgroundColor: colors.theme },
    labelText: { fontSize: 13, fontWeight: 'bold', color: '#fff' },
    ticker: { flex: 1, alignSelf: 'stretch', marginHorizontal: 20, overflow: 'hidden', pointerEvents: 'none' },
    line: { height: px2dp._not(lineHeight), flexDirection: 'row' },
    text: { flexShrink: 0, lineHeight, fontSize: 13 },
    // A long name gives way to the amount.
    who: { flexShrink: 1 },
    strong: { fontWeight: 'bold', color: colors.theme },
  }),
);
