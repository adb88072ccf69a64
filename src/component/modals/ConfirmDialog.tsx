/*
 * Asks a two-answer question from plain code, with no component that owns it. On iOS the texts and
 * callbacks go to systemAlert and the work ends there; elsewhere a SystemBox is mounted in the
 * overlay and removed through the handle that mount returns. open returns without waiting, so the
 * answer arrives through cancelfn or confirmfn.
 */
import { StyleSheet } from 'react-native';
import { overlay } from '~/feedback/overlay/overlay';
import { SystemBox } from '~/feedback/overlay/SystemBox';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { hostApp } from '~/host/app';
import { Text } from '~/theme/Text';

export interface ConfirmDialogOptions {
  title?: string;
  /** Shown on iPhones only. */
  content?: string;
  canceltext?: string;
  confirmtext?: string;
  cancelfn?: () => void;
  confirmfn?: () => void;
}

export const ConfirmDialog = {
  /** A question with two answers. A tap beside them cancels on Android, and does nothing on iPhones. */
  open({ title = '提示', content, canceltext = '取消', confirmtext = '确认', cancelfn, confirmfn }: ConfirmDialogOptions = {}): void {
    if (hostApp.os === 'ios') {
      systemAlert(title, content, [
        { text: canceltext, onPress: cancelfn },
        { text: confirmtext, onPress: confirmfn },
      ]);
      return;
    }
    // Wraps an answer so that a tap on a box no longer open is dropped. The callback runs first,
    // while the box is still mounted; without a callback the tap just closes it.
    const choose = (run?: () => void) => () => {
      if (!handle.isOpen) return;
      run?.();
      handle.destroy();
    };
    const cancel = choose(cancelfn);
    // The wrapped answers name handle before it is assigned. That works because they read it on a
    // tap, after mount has returned; calling one while the box is being built would throw.
    const handle = overlay.mount(
      <SystemBox
        onOutside={cancel}
        buttons={[
          { text: canceltext, onPress: cancel },
          { text: confirmtext, onPress: choose(confirmfn) },
        ]}
      >
        <Text style={styles.title}>{title}</Text>
      </SystemBox>,
      'dialog',
      { animated: true },
    );
  },
};

const styles = StyleSheet.create({
  title: { color: '#030303', fontSize: 17, fontWeight: 'bold', textAlign: 'center' },
});
