/*
 * Holds the text of one input and lets its owner rewrite that text on the way to the screen.
 * Typed, preset and cleared values all take the same path: the owner's callback gets the raw text,
 * and what it returns is stored and shown. A preset value takes that path shortly after mounting,
 * unless typing comes first. Masking is switched from outside through the ref, while the clear
 * button follows the focus or the text, depending on the chosen mode.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, TextInput, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { useNativeDriver } from '~/feedback/overlay/motion';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { keepFocus, useSteadyCaret } from './browserField';

export interface LoginTextInputHandle {
  /** True masks the characters. */
  changeSecureType(flag: boolean): void;
}

/**
 * The value and text handlers are left out because the component controls them itself; focus and
 * blur come back below without their event argument.
 */
export interface LoginTextInputProps extends Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText' | 'onFocus' | 'onBlur' | 'style'> {
  disabled?: boolean;
  /** When the button that empties a filled field is there. */
  clears?: 'focused' | 'always' | 'never';
  /** Receives what the user typed and returns what the field shows. */
  onTextChange?: (raw: string) => string;
  onFocus?: () => void;
  onBlur?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  ref?: Ref<LoginTextInputHandle>;
}

/**
 * Mounted anew each time it appears, so it fades in from 0 to 1 over 100 ms each time. In a
 * browser, keepFocus stops the mouse press from blurring the field, which in the focused mode
 * would remove this button before the press is complete.
 */
function ClearButton({ onPress }: { onPress: () => void }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 100, useNativeDriver }).start();
  }, [opacity]);
  return (
    <Animated.View style={[styles.clear, { opacity }]}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="清空"
        onPress={onPress}
        hitSlop={8}
        containerStyle={styles.clear}
        {...keepFocus}
      >
        <ToviIcon name="shanchu" size={16} color="#C9C9C9" />
      </Touchable>
    </Animated.View>
  );
}

/** A text field that formats what it shows, with a button that empties it. */
export function LoginTextInput({
  placeholder = '',
  defaultValue = '',
  disabled = false,
  clears = 'focused',
  onTextChange = raw => raw,
  onFocus,
  onBlur,
  keyboardType = 'numeric',
  selectionColor = colors.theme,
  secureTextEntry = false,
  containerStyle,
  placeholderStyle,
  ref,
  ...rest
}: LoginTextInputProps) {
  const [text, setText] = useState(String(defaultValue)); // servers send numbers too
  // Consulted only in the focused mode; the always mode works from the text itself.
  const [clearable, setClearable] = useState(false);
  // The prop gives only the starting value. Afterwards the mask changes through changeSecureType.
  const [secure, setSecure] = useState(secureTextEntry);
  const input = useRef<TextInput>(null);
  const noteCaret = useSteadyCaret(input);
  useImperativeHandle(ref, () => ({ changeSecureType: setSecure }), []);

  // The callback both reports and formats. For a phone field, raw "1380" is reported as "1380" and
  // comes back as "138 0", which is what gets stored. Text made only of blanks doesn't count as
  // something to clear.
  const change = (raw: string) => {
    const shown = onTextChange(raw);
    setText(shown);
    setClearable(shown.trim() !== '' && !disabled);
  };

  // The form hears of a preset value like of a typed one. Whoever types sooner keeps what they typed.
  const isTyped = useRef(false);
  // The ref keeps the function of the first render, so the preset goes through the callback and
  // default value given at mounting.
  const presetValue = useRef(() => {
    if (!isTyped.current) change(String(defaultValue));
  });
  // The zero delay puts this after the mount effects, including those of the parents. Unmounting
  // earlier cancels it, so a field that is gone reports nothing.
  useEffect(() => {
    const tick = setTimeout(presetValue.current);
    return () => clearTimeout(tick);
  }, []);

  // Goes through change so that the owner hears of the empty text too, then returns the focus so
  // that typing can go on.
  const clear = () => {
    change('');
    input.current?.focus();
  };
  return (
    <View style={[styles.box, containerStyle]}>
      <View style={styles.field}>
        {text === '' && (
          <Text numberOfLines={1} style={[styles.placeholder, placeholderStyle]} aria-hidden>
            {` ${placeholder} `}
          </Text>
        )}
        <TextInput
          ref={input}
          aria-label={placeholder}
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          autoCapitalize="none"
          autoCorrect={false}
          {...rest}
          value={text}
          editable={!disabled}
          keyboardType={keyboardType}
          selectionColor={selectionColor}
          secureTextEntry={secure}
          onChangeText={raw => {
            // Set before anything else, so a pending preset finds it and stays away.
            isTyped.current = true;
            // In a browser this reads the caret from the live input, so it has to happen before
            // the formatted text is rendered over the typed one.
            noteCaret(raw);
            change(raw);
          }}
          onFocus={() => {
            // A field that already has text offers the button as soon as it is entered, without
            // waiting for a keystroke.
            setClearable(text !== '');
            onFocus?.();
          }}
          onBlur={() => {
            setClearable(false);
            onBlur?.();
          }}
          style={[styles.input, disabled && styles.readOnly]}
        />
      </View>
      {clears !== 'never' && (
        <View style={styles.clear}>
          {(clears === 'always' ? text.trim() !== '' && !disabled : clearable) && <ClearButton onPress={clear} />}
        </View>
      )}
    </View>
  );
}

/**
 * The clear slot keeps its 28 points even while the button is absent, so the text area doesn't
 * change width when it appears. Only the never mode drops the slot.
 */
const styles = StyleSheet.create({
  box: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1, justifyContent: 'center' },
  placeholder: { position: 'absolute', left: 0, right: 0, fontSize: 16, color: colors.content, pointerEvents: 'none' },
  // A browser's input has a width of its own, which would push the buttons out.
  input: { height: 48, minWidth: 0, padding: 0, fontSize: 16, color: colors.font },
  readOnly: { color: colors.content },
  clear: { width: 28, height: 48, alignItems: 'center', justifyContent: 'center' },
});
