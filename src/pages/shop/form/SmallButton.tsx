/*
 * Draws a small pill-shaped button inside a view that claims the touch as soon as it starts. That
 * outer view matters when the button is disabled and doesn't take the touch itself, since the
 * touch would otherwise go on to a pressable parent.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** On a card. A disabled one still keeps the tap from the card. */
export const SmallButton = ({ label, disabled = false, onPress }: { label: string; disabled?: boolean; onPress: () => void }) => (
  <View onStartShouldSetResponder={() => true}>
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      containerStyle={[styles.button, disabled && styles.off]}
    >
      <Text style={[styles.small, disabled && styles.offText]}>{label}</Text>
    </Touchable>
  </View>
);

/**
 * The two disabled styles are laid over the normal ones, so they name only what changes.
 */
const styles = StyleSheet.create({
  small: { fontSize: 13, color: colors.textColor66 },
  button: { height: 30, paddingHorizontal: 14, justifyContent: 'center', borderRadius: 15, borderWidth: 1, borderColor: colors.lineTip },
  off: { borderColor: colors.divider, backgroundColor: colors.divider },
  offText: { color: '#BBBBBB' },
});
