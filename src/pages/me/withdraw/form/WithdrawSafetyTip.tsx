/*
 * A fixed banner that asks for complete account details; it takes no props, so its wording is the
 * same wherever it stands.
 */
import { StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

export const WithdrawSafetyTip = () => (
  <Text style={styles.banner}>温馨提示：为确保您的账户资金安全，请完善对应账户信息，我们也将会保护您的隐私安全问题。</Text>
);

const styles = StyleSheet.create({
  banner: { paddingHorizontal: 15, paddingVertical: 9, fontSize: 12, lineHeight: 18, color: colors.theme, backgroundColor: '#FFF1ED' },
});
