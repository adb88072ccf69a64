/*
 * Shows a short text in a modal layer and hides it again after a fixed time. The owner steers it
 * through an object with `show`, which it gets once through `onRef` after the first render. A call
 * of `show` sets the text, opens the layer and starts the timer that closes it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Text } from '~/theme/Text';
import { useStable } from '~/utils/useStable';

const shownFor = 1800;

export interface TimedMessage {
  show: (text: string) => void;
}

/** A short message that holds the screen until it goes by itself. */
export function TimedMessageModal({ onRef }: { onRef?: (modal: TimedMessage) => void }) {
  const [text, setText] = useState('');
  const [visible, setVisible] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const handOver = useStable(() =>
    onRef?.({
      show(message) {
        // Without this the timer of an earlier message would go on: a message shown 1000 ms after
        // another would close after 800 ms, not 1800.
        clearTimeout(timer.current);
        setText(message);
        setVisible(true);
        timer.current = setTimeout(() => setVisible(false), shownFor);
      },
    }),
  );
  useEffect(() => {
    handOver();
    return () => clearTimeout(timer.current);
  }, []);
  return (
    <ModalLayer visible={visible} layer="dialog" dim="transparent">
      <View role="alert" style={styles.box}>
        <Text style={styles.text}>{text}</Text>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  box: {
    maxWidth: '80%',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 6,
    alignSelf: 'center',
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  text: { color: '#fff', textAlign: 'center' },
});
