/*
 * Mounts a `SystemBox` in the dialog layer and returns at once; the answer comes through the
 * buttons' `onPress`.
 */
import { type AlertButton, StyleSheet } from 'react-native';
import { Text } from '~/theme/Text';
import { overlay } from './overlay';
import { SystemBox } from './SystemBox';

/** Browsers' own alerts stop the page and take no button texts, so this one is drawn. */
export function systemAlert(title: string, message = '', buttons: AlertButton[] = [{ text: '确定' }], { cancelable = false } = {}) {
  // Wraps each way out, so that only the first press counts, even while the box fades. The alert
  // closes before the button's action runs, which may thus open another.
  const press = (run?: AlertButton['onPress']) => () => {
    if (!handle.isOpen) return;
    handle.destroy();
    run?.();
  };
  // No `onBack` is given, so the back key does nothing here.
  const handle = overlay.mount(
    <SystemBox
      onOutside={cancelable ? press() : undefined}
      buttons={buttons.map(({ text = '', onPress }) => ({ text, onPress: press(onPress) }))}
    >
      <Text style={styles.title}>{title}</Text>
      {message ? <Text style={styles.message}>{message}</Text> : null}
    </SystemBox>,
    'dialog',
    { animated: true },
  );
}

const styles = StyleSheet.create({
  title: { color: '#030303', fontSize: 17, fontWeight: '600', textAlign: 'center' },
  message: { marginTop: 6, color: '#030303', fontSize: 13, lineHeight: 18, textAlign: 'center' },
});
