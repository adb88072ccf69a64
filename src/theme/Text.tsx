import { Text as NativeText, StyleSheet, type TextProps } from 'react-native';
import { fitText } from '~/host/fitText';
import { colors } from './colors';

/** The app's text element: the system's font scale is ignored, and text is dark grey unless styled otherwise. */
export function Text({ style, ...props }: TextProps) {
  // A new function each time: the text or its room may have changed.
  const fit = fitText && props.adjustsFontSizeToFit ? { ref: (text: unknown) => fitText?.(text) } : undefined;
  return <NativeText allowFontScaling={false} {...props} {...fit} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({ text: { color: colors.font } });
