import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { KeyboardRoom } from './KeyboardRoom';

/** The ground of a form: it stays in reach above the keyboard, and a tap beside the fields hides the keyboard. */
export const FormScroll = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <KeyboardRoom style={[styles.ground, style]}>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </KeyboardRoom>
);

const styles = StyleSheet.create({ ground: { backgroundColor: colors.elbg }, content: { flexGrow: 1 } });
