import { type ReactNode, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { movedUnderFinger } from '~/feedback/tapShield';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { useMouseDrag } from '../views/useMouseDrag';

interface SlidingRowProps {
  /** Of the button, in window units. */
  buttonWidth?: number;
  buttonStyle?: StyleProp<ViewStyle>;
  /** What the button shows. */
  button: ReactNode;
  onPress: () => void;
  children: ReactNode;
}

/** Takes the latest row that stands open back to its place. */
let closeLatest: (() => void) | undefined;

/** A row that slides to the left and shows a button at its end. One row at a time stands open. */
export function SlidingRow({ buttonWidth = px2dp._px2dp(120), buttonStyle, button, onPress, children }: SlidingRowProps) {
  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(Diment.size.width);
  const slide = (x: number) => scroller.current?.scrollTo({ x, animated: true });
  const [close] = useState(() => () => slide(0));
  useMouseDrag(scroller, { onRelease: (_, offset) => slide(offset > buttonWidth / 2 ? buttonWidth : 0) });

  const latest = useRef(0);
  const claim = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    const opens = x > latest.current; // a row on its way back must not close the one opened meanwhile
    latest.current = x;
    if (!opens || closeLatest === close) return;
    closeLatest?.();
    closeLatest = close;
  };
  const press = () => {
    movedUnderFinger();
    close();
    onPress();
  };
  return (
    <ScrollView
      ref={scroller}
      horizontal
      style={snapping}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onScroll={claim}
      scrollEventThrottle={16}
      snapToOffsets={[0, buttonWidth]}
      decelerationRate="fast"
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    >
      {/* Browsers report whole units: with the exact width a line of the button can show. The button gives up that unit. */}
      <View style={[{ width: width + 1 }, snapStart]}>{children}</View>
      <Touchable
        accessibilityRole="button"
        onPress={press}
        containerStyle={[styles.button, { width: buttonWidth - 1 }, buttonStyle, snapEnd]}
      >
        {button}
      </Touchable>
    </ScrollView>
  );
}

// A browser snaps by these; phones by the offsets.
const snapping = { scrollSnapType: 'x mandatory' } as ViewStyle;
const snapStart = { scrollSnapAlign: 'start' } as ViewStyle;
const snapEnd = { scrollSnapAlign: 'end' } as ViewStyle;

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
});
