import { useEffect, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface OrderStepperProps {
  min?: number;
  max?: number;
  step?: number;
  value?: number;
  /** Steps stay within the limits. What is typed may pass `max`: the server knows best. */
  onChange: (value: number) => void;
}

const repeatAfter = 200;

/** A quantity between its buttons. A long press goes on. */
export function OrderStepper({ min = 1, max = 99, step = 1, value = 1, onChange }: OrderStepperProps) {
  const change = (by: number) => {
    if (value + by > max) Toast.show('你输入的数量超过当前商品限购数');
    onChange(Math.max(min, Math.min(max, value + by)));
  };

  const latest = useRef(change);
  useEffect(() => {
    latest.current = change;
  });
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = () => clearInterval(timer.current);
  useEffect(() => () => clearInterval(timer.current), []);

  const button = (label: string, sign: string, by: number, isGrey = false) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => change(by)}
      onLongPress={() => {
        stop();
        timer.current = setInterval(() => latest.current(by), repeatAfter);
      }}
      onPressOut={stop}
      containerStyle={styles.button}
    >
      <Text style={[styles.sign, isGrey && styles.grey]}>{sign}</Text>
    </Touchable>
  );

  return (
    <View style={styles.box}>
      {button('减少数量', '－', -step)}
      <TextInput
        aria-label="数量"
        value={String(value)}
        onChangeText={text => {
          const digits = text.replace(/\D/g, '');
          if (digits) onChange(Math.max(min, Number(digits)));
        }}
        keyboardType="number-pad"
        selectTextOnFocus // or a 1 could not be typed over
        allowFontScaling={false}
        style={styles.field}
      />
      {button('增加数量', '＋', step, value === max)}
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
