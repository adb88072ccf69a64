/*
 * Lays a white panel over a short coloured strip, so that the strip shows just in the two corners
 * which the panel's rounding cuts away. The children are clipped to that rounding.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';

export interface RadiusViewProps {
  /** Shows behind the rounded corners. */
  radiusColor?: string;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white panel whose rounded top corners carry on the colour above it. */
export function RadiusView({ radiusColor = colors.tabBackgroundColor, style, contentStyle, children }: RadiusViewProps) {
  return (
    <View style={[styles.box, style]}>
      <View style={[styles.strip, { backgroundColor: radiusColor }]} />
      <View style={[styles.panel, contentStyle]}>{children}</View>
    </View>
  );
}

/**
 * `strip` is as high as the corner radius, 8: a larger radius alone would leave part of the
 * corners uncovered.
 */
const styles = StyleSheet.create({
  box: { flex: 1 },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: 8 },
  panel: { flex: 1, overflow: 'hidden', borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: colors.elbg },
});
