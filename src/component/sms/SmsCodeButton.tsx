/*
 * Shows a button that requests an SMS code and then waits out a countdown. `SmsCountdown` holds
 * the label and the disabled flag, and the observer redraws when they change. The same object is
 * the ref handle, so an owner can switch the button through it.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { useStable } from '~/utils/useStable';
import { BorderButton } from '../buttons/Button';
import { SmsCountdown } from './SmsCountdown';

export interface SmsCodeButtonHandle {
  setupDisabled(flag: boolean): void;
}

interface SmsCodeButtonProps {
  /** Resolves true when a code was sent. */
  asyncDo?: () => Promise<boolean>;
  /** Takes presses from the start; else its owner switches it on. */
  ready?: boolean;
  ref?: Ref<SmsCodeButtonHandle>;
}

export const SmsCodeButton = observer(function SmsCodeButton({ asyncDo = async () => true, ready = false, ref }: SmsCodeButtonProps) {
  // The countdown keeps this one function for good, so a later `asyncDo` can reach it only through
  // here.
  const send = useStable(asyncDo);
  // Built on the first render only; a new object would lose the running countdown.
  const [countdown] = useState(() => new SmsCountdown(send));
  useImperativeHandle(ref, () => countdown, [countdown]);
  useEffect(() => {
    if (ready) countdown.setupDisabled(false);
    // The cleanup marks the countdown as removed, so a late answer starts no ticks.
    return countdown.mount();
  }, [countdown, ready]);
  return (
    <BorderButton
      text={countdown.label}
      disabled={countdown.disabled}
      onPress={() => void countdown.press()}
      hitSlop={11}
      style={styles.button}
      textStyle={[styles.label, countdown.disabled && styles.waiting]}
    />
  );
});

const styles = StyleSheet.create({
  button: { width: 76, height: 26 },
  waiting: { color: colors.content },
  label: { fontSize: 12, lineHeight: 17, letterSpacing: 0 },
});
