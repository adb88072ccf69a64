/*
 * Draws a quantity field between a minus and a plus button. A press reports one step, and a long
 * press starts a timer that reports further steps until the finger lifts. The value belongs to the
 * owner, who applies each step, keeps it within limits and passes the result back as `value`.
 * Typing goes through `useTypedNumber`, which supplies the props of the field.
 */
import { useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { useStable } from '~/utils/useStable';
import { useTypedNumber } from './useTypedNumber';

interface NumberStepperProps {
  value: number | string;
  /** -1 or 1. A long press goes on. */
  onStep: (by: number) => void;
  /** The digits in the field; empty text when it was cleared. */
  onType: (digits: string) => void;
  /** Greys the plus sign. */
  isFull?: boolean;
  /** False: only the buttons change it. */
  editable?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Milliseconds between repeated steps, and also from the moment the long press is recognised to
 * its first step.
 */
const repeatAfter = 200;

/** A quantity between its buttons. Its owner knows the limits. */
export function NumberStepper({ value, onStep, onType, isFull = false, editable = true, style }: NumberStepperProps) {
  const field = useTypedNumber(value, onType);
  // The timer outlives many renders, so it must reach the newest `onStep`. With the one from its
  // start, an owner that counts from its current value, as `LongPressStepper` does, would go from
  // 5 to 6 and then send 6 again and again.
  const step = useStable(onStep);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = () => clearInterval(timer.current);
  // A stepper removed while a button is held may get no `onPressOut`; without this the timer would
  // go on stepping.
  useEffect(() => () => clearInterval(timer.current), []);

  // `isGrey` changes only the colour of the sign. The button still calls `onStep`, so the owner
  // has to hold the limit or can tell the user about it.
  const button = (label: string, sign: string, by: number, isGrey = false) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => onStep(by)}
      onLongPress={() => {
        // The ref holds one timer. If the other button is already held, its timer must end here,
        // or its id would be overwritten and nothing could stop it.
        stop();
        timer.current = setInterval(() => step(by), repeatAfter);
      }}
      onPressOut={stop}
      containerStyle={styles.button}
    >
      <Text style={[styles.sign, isGrey && styles.grey]}>{sign}</Text>
    </Touchable>
  );

  return (
    <View style={[styles.box, style]}>
      {button('减少数量', '－', -1)}
      <TextInput
        aria-label="数量"
        {...field}
        editable={editable}
        keyboardType="number-pad"
        selectTextOnFocus // or a 1 could not be typed over
        allowFontScaling={false}
        style={styles.field}
      />
      {button('增加数量', '＋', 1, isFull)}
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    box: { flexDirection: 'row', alignItems: 'center' },
    button: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
    sign: { fontSize: 16 },
    grey: { color: '#c8c8c8' },
    field: {
      width: 76,
      height: 48,
      padding: 0,
      borderRadius: 6,
      fontSize: 13,
      textAlign: 'center',
      color: colors.font,
      backgroundColor: colors.minebg,
    },
  }),
);
