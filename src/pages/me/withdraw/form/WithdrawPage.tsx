import { useFocusEffect } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useCallback, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FormScroll } from '~/component/views/FormScroll';
import { Header, type HeaderProps } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { darkGradient, withdrawFormStyles } from './withdrawFormStyles';

interface ConfirmBarProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The wide dark button that leads on. */
export const ConfirmBar = ({ title, onPress, disabled = false, style }: ConfirmBarProps) => (
  <Touchable accessibilityRole="button" aria-disabled={disabled} disabled={disabled} onPress={onPress}>
    <View style={[withdrawFormStyles.bottomButton, style, disabled && styles.disabled]}>
      <LinearGradient colors={darkGradient} style={StyleSheet.absoluteFill} />
      <Text style={withdrawFormStyles.bottomButtonText}>{title}</Text>
    </View>
  </Touchable>
);

interface WithdrawPageProps extends Pick<HeaderProps, 'title' | 'rightComponent'> {
  children: ReactNode;
  /** At the foot of the page, or below its content when that is longer. */
  button?: ConfirmBarProps;
}

/**
 * A page of the withdrawal: its content stays in reach above the keyboard. It acts on the balance that it was opened for,
 * also after the other balance's wallet was opened above it.
 */
export function WithdrawPage({ title, rightComponent, children, button }: WithdrawPageProps) {
  const [kind] = useState(userStore.balance_type);
  useFocusEffect(
    useCallback(() => {
      userStore.balance_type = kind;
    }, [kind]),
  );
  return (
    <SafeAreaView>
      <Header title={title} rightComponent={rightComponent} containerStyle={withdrawFormStyles.white} />
      <FormScroll style={styles.ground}>
        <View style={styles.content}>{children}</View>
        {button && <ConfirmBar {...button} />}
      </FormScroll>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.bodybg },
  content: { flexGrow: 1, paddingBottom: 24 },
  disabled: { opacity: 0.5 },
});
