import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { SafeAreaView as InsetView, type SafeAreaViewProps as InsetViewProps } from 'react-native-safe-area-context';
import { statusBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';

export interface SafeAreaViewProps extends Omit<InsetViewProps, 'edges' | 'onLayout'> {
  /** Colour of the strip behind the status bar. */
  statusBg?: string;
  contentBg?: string;
  /** Draw the strip behind the status bar. */
  top?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** Of the content area. */
  onLayout?: ViewProps['onLayout'];
  children?: ReactNode;
}

/** The page container with its own status-bar strip. */
export function SafeAreaView({
  statusBg = colors.tabBackgroundColor,
  contentBg = colors.bodybg,
  top = true,
  style,
  contentStyle,
  onLayout,
  children,
  ...rest
}: SafeAreaViewProps) {
  return (
    <InsetView {...rest} edges={['left', 'right', 'bottom']} style={[styles.fill, { backgroundColor: contentBg }, style]}>
      {top && <View style={{ height: statusBarHeight(), backgroundColor: statusBg }} />}
      <View style={[styles.fill, contentStyle]} onLayout={onLayout}>
        {children}
      </View>
    </InsetView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
