import { useEffect, useRef, useState } from 'react';
import { Toast } from '~/feedback/Toast';
import { BounceButton, type BounceButtonProps } from './BounceButton';

const idleLabel = '获取验证码';

interface Countdown {
  /** Where the counter starts; it shows one less after the first second. */
  num?: number;
  getCode?: () => unknown;
  /** Read once. */
  disabled?: boolean;
  showToast?: (text: string) => void;
}

/** The state of a button that asks for an SMS code and then counts down the seconds until the next one. */
export function useSmsCountdown({ num = 61, getCode, disabled: initiallyDisabled = false, showToast = Toast.show }: Countdown) {
  const [label, setLabel] = useState(idleLabel);
  const [disabled, setDisabled] = useState(initiallyDisabled);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = () => {
    clearInterval(timer.current);
    timer.current = undefined;
  };
  useEffect(() => () => clearInterval(timer.current), []);

  const press = () => {
    if (disabled) return showToast('您的操作过于频繁，请稍候重试');
    if (timer.current) return;
    let left = num;
    timer.current = setInterval(() => {
      left -= 1;
      const over = left <= 1;
      if (over) stop();
      setLabel(over ? idleLabel : `${left}秒`);
      setDisabled(!over);
    }, 1000);
    getCode?.();
  };
  return { label, disabled, press };
}

export interface CountBtnProps extends Omit<BounceButtonProps, 'title' | 'onPress'> {
  num?: number;
  getCode: () => unknown;
}

/** The SMS code button: it takes no presses while it counts. */
export function CountBtn({ num, getCode, disabled: initiallyDisabled, ...look }: CountBtnProps) {
  const { label, disabled, press } = useSmsCountdown({ num, getCode, disabled: initiallyDisabled });
  return <BounceButton {...look} title={label} disabled={disabled} onPress={press} />;
}
