/*
 * Opens the iOS action sheet when visible turns true and draws nothing itself. The callback reads
 * latest, so it reaches the props of the newest render, not those from the opening.
 */
import { useEffect, useRef } from 'react';
import { ActionSheetIOS } from 'react-native';
import type { OptionSheetProps } from './OptionSheet';

/** The system's own sheet. */
export function OptionSheet(props: OptionSheetProps) {
  const { visible } = props;
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  useEffect(() => {
    if (!visible) return;
    const { title, options } = latest.current;
    ActionSheetIOS.showActionSheetWithOptions({ title, options: [...options, '取消'], cancelButtonIndex: options.length }, index => {
      latest.current.onClose();
      // Cancel sits just past the options: with two of them its index is 2, options[2] is
      // undefined, and nothing but onClose runs.
      const option = options[index];
      if (option) latest.current.onChoose(option);
    });
  }, [visible]);
  return null;
}
