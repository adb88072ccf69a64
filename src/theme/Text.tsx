import { Text as NativeText, StyleSheet, type TextProps } from 'react-native';
import { colors } from './colors';

/** The app's text element: the system's font scale is ignored, and text is dark grey unless styled otherwise. */
export function Text({ style, ...props }: TextProps) {
  return <NativeText allowFontScaling={false} {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({ text: { color: colors.font } });
