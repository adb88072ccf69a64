/*
 * Scans with the camera and passes the string that CodeReader reports to ConfirmVerification as
 * `no`, with type 1. A ref holding a time in milliseconds acts as a gate: `visit` sets when it
 * opens and `take` shuts it after accepting a code. The link in the header leads to typing the
 * code instead, with the same `isShop`.
 */
import { useCallback, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { CodeReader } from '~/component/CodeReader';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { useWhileShown } from '~/core/useWhileShown';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { VerificationMode } from './voucherCalls';

/** After coming back; time to take the last code away. */
const pause = 2000;

/** Reads the code of a customer's voucher. */
export default function CodeCamera({ route }: ScreenProps<{ verificationCamera?: VerificationMode }, 'verificationCamera'>) {
  const isShop = route.params?.isShop ?? false;
  const screen = useScreen();
  // One code for each visit.
  const readsFrom = useRef<number>(undefined);
  const visit = useCallback(() => {
    // The first run sets 0, so a code counts at once. Later runs set now plus 2000: back at 10 000
    // ms, codes are dropped until 12 000 ms.
    readsFrom.current = readsFrom.current === undefined ? 0 : Date.now() + pause;
    return undefined;
  }, []);
  useWhileShown(visit);
  const take = (no: string) => {
    if (!screen.isOnTop() || Date.now() < (readsFrom.current ?? 0)) return;
    // Infinity keeps the gate shut until `visit` runs again, so a code reported repeatedly opens
    // one confirmation.
    readsFrom.current = Number.POSITIVE_INFINITY;
    navigationService.goToRoute('ConfirmVerification', { no, type: 1, isShop });
  };
  const byHand = (
    <Touchable accessibilityRole="button" onPress={() => navigationService.goToRoute('VerificationFlow', { isShop })}>
      <Text numberOfLines={1} style={styles.link}>
        手动输入
      </Text>
    </Touchable>
  );
  return (
    <SafeAreaView statusBg="#000" contentBg="#000">
      <Header title="商家核销" color="#fff" rightComponent={byHand} containerStyle={styles.header} />
      <CodeReader hint={'请将"付款凭证"二维码放入框中'} onCode={take} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: '#000' }, link: { paddingVertical: 10, fontSize: 14, color: '#fff' } });
