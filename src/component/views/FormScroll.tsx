import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { statusBarHeight } from '~/host/metrics';

const headerHeight = 56;

/** The ground of a form: it stays in reach above the keyboard, and a tap beside the fields hides the keyboard. */
export function FormScroll({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={statusBarHeight() + headerHeight} style={[styles.fill, style]}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: '#fff' }, content: { flexGrow: 1 } });
