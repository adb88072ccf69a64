import { type RefObject, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

const length = 6;

interface PayPasswordModalProps {
  visible: boolean;
  title: string;
  /** Gets the six digits; the boxes are then empty again. */
  onComplete: (password: string) => void;
  onHide: () => void;
  /** The back key; by default it hides the question. */
  onBack?: () => void;
}

/** Asks for the six-digit payment password. Beside the back key only the close control hides it. */
export function PayPasswordModal({ visible, onBack, ...rest }: PayPasswordModalProps) {
  const input = useRef<TextInput>(null);
  return (
    // A second tap on the button that asked lands beside the card: it must not put the keyboard away.
    <ModalLayer visible={visible} onBack={onBack ?? rest.onHide} onBackdrop={() => input.current?.focus()}>
      <PasswordCard {...rest} input={input} />
    </ModalLayer>
  );
}

interface PasswordCardProps extends Omit<PayPasswordModalProps, 'visible' | 'onBack'> {
  input: RefObject<TextInput | null>;
}

function PasswordCard({ title, onComplete, onHide, input }: PasswordCardProps) {
  const [digits, setDigits] = useState('');
  useEffect(() => input.current?.focus(), [input]);

  const type = (text: string) => {
    const next = text.replace(/\D/g, '').slice(0, length);
    setDigits(next.length === length ? '' : next);
    if (next.length === length) onComplete(next);
  };

  return (
    <View style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      <Pressable style={styles.boxes} onPress={() => input.current?.focus()}>
        {Array.from({ length }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the boxes are their positions
          <View key={index} style={[styles.box, index > 0 && styles.line]}>
            {index < digits.length && <View style={styles.dot} />}
          </View>
        ))}
        <TextInput
          ref={input}
          style={styles.input}
          value={digits}
          onChangeText={type}
          keyboardType="number-pad"
          secureTextEntry
          autoComplete="off"
          caretHidden
          aria-label={title}
        />
      </Pressable>
      {/* Last, or the title would lie over it. */}
      <Pressable style={styles.close} hitSlop={10} onPress={onHide} role="button" aria-label="关闭">
        <ToviIcon name="gb" size={18} color={colors.content} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    card: { width: 620, alignSelf: 'center', padding: 40, borderRadius: 16, backgroundColor: colors.elbg },
    close: { position: 'absolute', top: 24, right: 24 },
    title: { fontSize: 16, fontWeight: '600', textAlign: 'center', marginBottom: 40 },
    boxes: { flexDirection: 'row', height: 88, borderWidth: 1, borderColor: colors.lineColor, borderRadius: 8 },
    box: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    line: { borderLeftWidth: px2dp._not(1), borderLeftColor: colors.lineColor },
    dot: { width: 20, height: 20, borderRadius: 10, backgroundColor: colors.font },
    // Lies over the boxes unseen, so that a tap opens the keyboard on every phone.
    input: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', opacity: 0 },
  }),
);
