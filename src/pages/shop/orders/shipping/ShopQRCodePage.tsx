/*
 * Hands the first code that the reader finds to the form that asked for it, or, if none did, opens
 * the shipping page of the order with it.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { CodeReader } from '~/component/CodeReader';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import type { ShopOrderRouteParams } from '../routes';

/** Reads the number of a parcel from its label. */
export default function ShopQRCodePage({ route }: ScreenProps<ShopOrderRouteParams, 'ShopQRCodePage'>) {
  const { orderId, logisticsCallBack } = route.params ?? {};
  const screen = useScreen();
  // The reader may report a code more than once before the screen is gone. A ref changes at once,
  // without a redraw, so a second report is already ignored.
  const isDone = useRef(false);
  const take = (code: string) => {
    if (isDone.current) return;
    isDone.current = true;
    if (logisticsCallBack) {
      logisticsCallBack(code);
      // The form is still open underneath, so closing is enough to get back to it.
      screen.close();
    } else screen.replace('ShopOrderLogisticsPage', { orderId, type: 1, express_no: code });
  };
  return (
    <SafeAreaView statusBg="#000" contentBg="#000">
      <Header title="物流单号" color="#fff" containerStyle={styles.header} />
      <CodeReader hint="请将“物流条码/二维码”放入框中" onCode={take} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: '#000' } });
