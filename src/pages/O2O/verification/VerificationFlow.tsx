/*
 * Lets the staff type a voucher's code when it isn't scanned. The text lives in local state, and
 * confirming hands it to ConfirmVerification with type 2, where the camera sends 1. Whether the
 * code stands for anything is found out there, not here.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import type { VerificationMode } from './voucherCalls';

/**
 * Serves as placeholder, as the field's accessible name and as the message when nothing was typed.
 */
const hint = '请输入凭证码';

/** Takes the code of a voucher by hand. */
export default function VerificationFlow({ route }: ScreenProps<{ VerificationFlow?: VerificationMode }, 'VerificationFlow'>) {
  const isShop = route.params?.isShop ?? false;
  // Kept as a string though the keyboard is numeric: as a number, "0060" would lose its zeros and
  // become another code.
  const [no, setNo] = useState('');
  // The keyboard goes first, so it covers neither the message nor the next screen. An empty field
  // stops here. `isShop` travels along because it decides which calls the next screen uses.
  const confirm = () => {
    Keyboard.dismiss();
    if (no === '') Toast.show(hint);
    else navigationService.goToRoute('ConfirmVerification', { no, type: 2, isShop });
  };
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="手动输入核销" containerStyle={styles.header} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <TextInput
          aria-label={hint}
          value={no}
          onChangeText={setNo}
          placeholder={hint}
          placeholderTextColor={colors.content}
          keyboardType="numeric"
          clearButtonMode="while-editing"
          underlineColorAndroid="transparent"
          allowFontScaling={false}
          style={styles.field}
        />
        <Button text="确定" onPress={confirm} style={styles.button} textStyle={styles.label} />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create(
  px2dp({
    header: { backgroundColor: colors.elbg },
    page: { paddingTop: 40, paddingHorizontal: 40 },
    field: {
      height: 88,
      padding: 0,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.lineColor,
      fontSize: 16,
      color: colors.font,
    },
    button: { marginTop: 80, backgroundColor: colors.theme },
    label: { color: '#fff' },
  }),
);
