import type { StyleProp, ViewStyle } from 'react-native';
import { NumberStepper } from './NumberStepper';

interface LongPressStepperProps {
  min?: number;
  max?: number;
  step?: number;
  /** The number shown. */
  defaultValue?: number | string;
  /** Steps stay within the limits. What is typed comes as text, which may be empty. */
  onChange?: (value: number | string) => void;
  /** False: the field can't be typed into; the buttons still work. */
  editable?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A quantity whose owner passes each new number back. Holding a button repeats its step. */
export function LongPressStepper({
  min = 1,
  max = 1000099,
  step = 1,
  defaultValue = 1,
  onChange,
  editable = true,
  style,
}: LongPressStepperProps) {
  return (
    <NumberStepper
      value={defaultValue}
      onStep={by => onChange?.(Math.max(min, Math.min(max, Number(defaultValue) + by * step)))}
      onType={digits => onChange?.(digits)}
      editable={editable}
      style={[bordered, style]}
    />
  );
}

const bordered: ViewStyle = { borderWidth: 1, borderRadius: 4, borderColor: '#D4D4D9' };
