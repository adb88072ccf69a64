/*
 * Offers two submit buttons, one plain and one with a gradient, that are enabled and disabled
 * through a ref rather than a prop. The form calls active or inactive on that handle, and only the
 * button redraws, not the screen around it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '~/component/buttons/Button';
import { colors } from '~/theme/colors';
import type { SubmitButtonHandle } from './FieldForm';

/**
 * Disabled is left out because the handle alone decides it.
 */
export interface SubmitButtonProps extends Omit<ButtonProps, 'disabled'> {
  ref?: Ref<SubmitButtonHandle>;
}

/** Both buttons start disabled; their form switches them. */
function useSwitch(ref?: Ref<SubmitButtonHandle>) {
  const [disabled, setDisabled] = useState(true);
  // State setters keep their identity, so the handle can be built once and stay valid for the life
  // of the button.
  useImperativeHandle(ref, () => ({ active: () => setDisabled(false), inactive: () => setDisabled(true) }), []);
  return disabled;
}

export function SubmitButton({ ref, text = '确定', ...rest }: SubmitButtonProps) {
  return <Button {...rest} text={text} disabled={useSwitch(ref)} />;
}

/**
 * The gradient lies behind the button and is mounted only while it is enabled; the button then
 * turns transparent to let it show. Disabled, the button keeps its own background.
 */
export function GradientButton({ ref, text = '确定', style, textStyle, ...rest }: SubmitButtonProps) {
  const disabled = useSwitch(ref);
  return (
    <View style={styles.face}>
      {!disabled && <LinearGradient colors={['#F89168', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.fill} />}
      <Button
        {...rest}
        text={text}
        disabled={disabled}
        style={[styles.button, !disabled && styles.clear, style]}
        textStyle={[!disabled && styles.label, textStyle]}
      />
    </View>
  );
}

/**
 * The radius is half of the height of 45, which gives round ends. Hidden overflow clips the
 * gradient to that shape.
 */
const styles = StyleSheet.create({
  face: { height: 45, marginTop: 50, borderRadius: 22.5, overflow: 'hidden' },
  fill: StyleSheet.absoluteFill,
  button: { height: 45, borderRadius: 22.5 },
  clear: { backgroundColor: 'transparent' },
  label: { color: '#fff' },
});
