/*
 * Draws a text field with a floating label, an animated underline and an optional error text
 * below. Two animated values drive the looks: one follows focus or text and moves the label, the
 * other follows focus alone and changes the underline. The text comes from the caller's value or,
 * without one, from the component's own state. Masking is left to the caller, whose
 * secureTextEntry passes through with the other input props.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

type Spacing = Pick<
  TextStyle,
  'marginTop' | 'marginBottom' | 'marginLeft' | 'marginRight' | 'paddingTop' | 'paddingBottom' | 'paddingLeft' | 'paddingRight'
>;

export interface ShopPasswordInputProps extends Omit<TextInputProps, 'style'>, Spacing {
  label?: string;
  underlineColor?: string;
  underlineActiveColor?: string;
  underlineHeight?: number;
  underlineActiveHeight?: number;
  /** In ms. */
  underlineDuration?: number;
  /** Of the raised label, unless it has a colour of its own. */
  activeColor?: string;
  labelColor?: string;
  labelActiveColor?: string;
  /** How far the label rises. */
  labelActiveTop?: number;
  labelActiveScale?: number;
  labelDuration?: number;
  placeholderColor?: string;
  error?: string;
  errorColor?: string;
  errorPaddingTop?: number;
  errorFontSize?: number;
  color?: string;
  fontFamily?: string;
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'];
  minHeight?: number;
  maxHeight?: number;
}

/** Runs from 0 to 1 while it is on. */
function useSwitched(isOn: boolean, duration: number) {
  // The initialiser creates the value once and at its end position, so a field mounted with text
  // shows its label already raised instead of sliding up.
  const [value] = useState(() => new Animated.Value(isOn ? 1 : 0));
  // Starting a timing on a value stops the one still running on it, so a quick focus and blur
  // turns round from wherever the value stands. The native driver has to stay off because colours
  // and heights are animated, which it does not support.
  useEffect(() => {
    Animated.timing(value, { toValue: isOn ? 1 : 0, duration, useNativeDriver: false }).start();
  }, [isOn, duration, value]);
  return value;
}

/** A field whose label lies in it while it is empty, and above the text otherwise. */
export function ShopPasswordInput({
  label,
  value,
  defaultValue = '',
  onChangeText,
  onFocus,
  onBlur,
  onContentSizeChange,
  underlineColor = colors.lineTip,
  underlineActiveColor = colors.theme,
  underlineHeight = 1,
  underlineActiveHeight = 2,
  underlineDuration = 200,
  activeColor = colors.theme,
  labelColor = colors.content,
  labelActiveColor = activeColor,
  labelActiveTop = -18,
  labelActiveScale = 0.8,
  labelDuration = 200,
  placeholder,
  placeholderColor = colors.content,
  error,
  errorColor = '#F62828',
  errorPaddingTop = 4,
  errorFontSize = 12,
  marginTop = 0,
  marginBottom = 8,
  marginLeft = 0,
  marginRight = 0,
  paddingTop = 20,
  paddingBottom = 8,
  paddingLeft = 0,
  paddingRight = 0,
  color = '#000',
  fontFamily,
  fontSize = 15,
  fontWeight = 'normal',
  minHeight = 0,
  maxHeight,
  multiline,
  ...rest
}: ShopPasswordInputProps) {
  // Kept up to date even while the caller controls the text, but shown only when value is null or
  // undefined.
  const [own, setOwn] = useState(defaultValue);
  const [isFocused, setFocused] = useState(false);
  const [contentHeight, setContentHeight] = useState(0);
  // An empty string from the caller counts as a value: it clears the field and does not fall back
  // to own.
  const text = value ?? own;
  const raised = useSwitched(isFocused || text !== '', labelDuration);
  const underlined = useSwitched(isFocused, underlineDuration);
  // Maps the 0 to 1 run onto a pair of numbers or colours. With 1 and 2, the underline is 1.5 high
  // when the value is at 0.5. The cast only satisfies the typing of interpolate; numbers stay
  // numbers.
  const between = (from: string | number, to: string | number) => ({ inputRange: [0, 1], outputRange: [from, to] as string[] });

  // Shared by the input's height and the label, so that the resting label covers just the first
  // line of text.
  const lineHeight = fontSize * 1.5;
  // With the defaults this is 15 * 1.5 + 20 + 8 = 50.5. A multiline field grows with its measured
  // content but never falls below one line; minHeight and maxHeight then limit the result in the
  // style.
  const height = (multiline ? Math.max(lineHeight, contentHeight) : lineHeight) + Number(paddingTop) + Number(paddingBottom);
  const font = { fontFamily, fontSize, fontWeight };
  return (
    <View style={{ marginTop, marginBottom, marginLeft, marginRight }}>
      <TextInput
        allowFontScaling={false}
        underlineColorAndroid="transparent"
        accessibilityLabel={label}
        {...rest}
        multiline={multiline}
        value={text}
        placeholder={placeholder}
        placeholderTextColor={placeholderColor}
        onChangeText={next => {
          setOwn(next);
          onChangeText?.(next);
        }}
        onFocus={event => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={event => {
          setFocused(false);
          onBlur?.(event);
        }}
        onContentSizeChange={event => {
          setContentHeight(event.nativeEvent.contentSize.height);
          onContentSizeChange?.(event);
        }}
        style={[styles.input, font, { height, minHeight, maxHeight, color, paddingTop, paddingBottom, paddingLeft, paddingRight }]}
      />
      <Animated.Text
        aria-hidden
        allowFontScaling={false}
        numberOfLines={1}
        style={[
          styles.label,
          font,
          {
            top: paddingTop,
            left: paddingLeft,
            lineHeight,
            color: raised.interpolate(between(labelColor, labelActiveColor)),
            transform: [
              { translateY: raised.interpolate(between(0, labelActiveTop)) },
              { scale: raised.interpolate(between(1, labelActiveScale)) },
            ],
          },
        ]}
      >
        {label}
      </Animated.Text>
      <Animated.View
        style={{
          height: underlined.interpolate(between(underlineHeight, underlineActiveHeight)),
          backgroundColor: underlined.interpolate(between(underlineColor, underlineActiveColor)),
        }}
      />
      {error ? <Text style={{ paddingTop: errorPaddingTop, color: errorColor, fontSize: errorFontSize }}>{error}</Text> : null}
    </View>
  );
}

/**
 * Scaling from the left edge keeps the raised label aligned with the text; from the centre it
 * would drift inwards. Without pointer events, a tap on the label reaches the input beneath it.
 */
const styles = StyleSheet.create({
  input: { minWidth: 0, textAlignVertical: 'top' },
  label: { position: 'absolute', transformOrigin: 'left center', pointerEvents: 'none' },
});
