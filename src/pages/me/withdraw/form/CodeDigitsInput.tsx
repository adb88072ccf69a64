import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';

interface CodeDigitsInputProps {
  /** How many boxes there are. */
  len: number;
  /** Gets what stands in the boxes after each change. */
  onChange: (code: string) => void;
}

/** A code, one character a box. */
export function CodeDigitsInput({ len, onChange }: CodeDigitsInputProps) {
  const [texts, setTexts] = useState<string[]>(() => Array(len).fill(''));
  const boxes = useRef<(TextInput | null)[]>([]);

  const put = (index: number, characters: string[]) => {
    const next = texts.map((text, place) => characters[place - index] ?? text);
    setTexts(next);
    onChange(next.join(''));
  };
  const edit = (index: number, text: string) => {
    const characters = [...text];
    put(index, characters.length > 0 ? characters : ['']);
    // More than one: pasted, filled in from the message, or typed into a box that held one.
    const following = index + characters.length;
    if (characters.length > 0) boxes.current[Math.min(following, len - 1)]?.focus();
  };
  const erase = (index: number) => {
    if (texts[index] || index === 0) return; // the box deletes its own
    put(index - 1, ['']);
    boxes.current[index - 1]?.focus();
  };
  return (
    <View style={styles.row}>
      {texts.map((text, index) => (
        <TextInput
          // biome-ignore lint/suspicious/noArrayIndexKey: the boxes never move
          key={index}
          ref={box => {
            boxes.current[index] = box;
          }}
          aria-label={`验证码第${index + 1}位`}
          value={text}
          onChangeText={typed => edit(index, typed)}
          onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Backspace' && erase(index)}
          autoFocus={index === 0}
          keyboardType="phone-pad"
          autoComplete={index === 0 ? 'one-time-code' : 'off'}
          autoCorrect={false}
          autoCapitalize="none"
          underlineColorAndroid="transparent"
          allowFontScaling={false}
          selectionColor={colors.theme}
          style={[styles.box, text !== '' && styles.filled]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  box: {
    width: Diment.size.width / 10,
    height: 48,
    padding: 0,
    fontSize: 24,
    fontWeight: 'bold',
    textAlign: 'center',
    color: colors.font,
    borderBottomWidth: 2,
    borderBottomColor: colors.lineColor,
  },
  filled: { borderBottomColor: colors.font },
});
