import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Pressable, ScrollView, type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { DebouncedTouchable } from '../buttons/DebouncedTouchable';

export interface PillButtonProps {
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Drawn from left to right in place of a plain fill. */
  gradient?: readonly [string, string];
  /** Runs once per burst of taps, one second after the last. */
  debounced?: boolean;
}

/** A button with fully rounded ends. Without a fill it is white with a thin border. */
export function PillButton({ label, onPress, disabled, style, textStyle, gradient, debounced }: PillButtonProps) {
  const Touch = debounced ? DebouncedTouchable : TouchableOpacity;
  return (
    <Touch
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={6}
      disabled={disabled}
      onPress={onPress}
      style={[styles.pill, gradient && styles.filled, style]}
    >
      {gradient ? (
        <LinearGradient colors={gradient} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={StyleSheet.absoluteFill} />
      ) : null}
      <Text style={[styles.label, textStyle]} numberOfLines={1}>
        {label}
      </Text>
    </Touch>
  );
}

interface PromptCardProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  titleLines?: number;
  /** A text, which leaves no gap when empty, or any content. */
  children?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  textLines?: number;
  buttons: ReactNode;
  buttonsStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** The white card of the prompts: a long body scrolls, title and buttons stay in view. */
export function PromptCard({
  title,
  titleStyle,
  titleLines,
  children,
  textStyle,
  textLines,
  buttons,
  buttonsStyle,
  style,
}: PromptCardProps) {
  return (
    // Keeps taps on the card from reaching the backdrop.
    <Pressable accessible={false} tabIndex={-1} style={[styles.card, style]}>
      {title ? (
        <Text style={[styles.title, titleStyle]} numberOfLines={titleLines}>
          {title}
        </Text>
      ) : null}
      <ScrollView style={styles.body} alwaysBounceVertical={false} keyboardShouldPersistTaps="handled">
        {children && typeof children === 'string' ? (
          <Text style={[styles.text, textStyle]} numberOfLines={textLines}>
            {children}
          </Text>
        ) : (
          children || null
        )}
      </ScrollView>
      <View style={[styles.buttons, buttonsStyle]}>{buttons}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', maxWidth: '92%', flexShrink: 1, backgroundColor: colors.elbg, cursor: 'auto' },
  title: { fontWeight: 'bold', textAlign: 'center' },
  body: { flexGrow: 0, flexShrink: 1 },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  pill: {
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 100,
    borderWidth: 1,
    borderColor: colors.divider,
    backgroundColor: colors.elbg,
  },
  filled: { borderWidth: 0 },
  label: { paddingHorizontal: 4, color: colors.content, textAlign: 'center' },
});
