import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CashierFrame, type CashierLayer } from '~/component/payment/CashierFrame';
import { firstMethod, handToWeChat, paymentSwitch as offeredMethods } from '~/component/payment/payMethods';
import { usePaymentReturn } from '~/component/payment/usePaymentReturn';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { twoDigits, useSecondsLeft } from '~/core/useSecondsLeft';
import { Toast } from '~/feedback/Toast';
import { payBridge } from '~/native/payBridge';
import { makerOrderApi } from '~/services/makerOrderApi';
import type { WxPayAnswer } from '~/services/otoOrderApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { money, roundMoney } from '~/utils/money';
import { PayMethodChooser } from './PayMethodChooser';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

const wallet = 0;
const alipay = 1;
const second = 1000;

const pause = () => new Promise(done => setTimeout(done, second));

/** Takes the payment of the order that `zyOrderConfirmStore` holds. `tagfrom` 1: its confirmation lies below. */
export default function Cashier({ route }: { route: { params?: { tagfrom?: number } } }) {
  const screen = useScreen();
  const [{ orderInfo, payinfo }] = useState(() => {
    const { orderInfo, payinfo } = zyOrderConfirmStore;
    return { orderInfo, payinfo };
  });
  const { order_no = '', order_type = 0, order_id } = orderInfo;
  const { payment, balance } = payinfo;
  const needsPassword = Number(payinfo.is_pay_password) === 1;
  const order = { order_no, order_type };

  const [paymentSwitch] = useState(offeredMethods);
  const [method, setMethod] = useState(() => firstMethod(paymentSwitch) ?? wallet);
  const [layer, setLayer] = useState<CashierLayer>();
  const [isHandedOff, setIsHandedOff] = useState(false);
  const busy = useRef(false);
  const left = useSecondsLeft(Number(payinfo.remain_time) || 0);

  const leave = () => {
    if (route.params?.tagfrom === 1) screen.close('OrderOKPages', 'ZYLuckOrderConfirm');
    else screen.close();
  };

  usePaymentReturn(isHandedOff && order_id !== undefined, async () => {
    const present = await makerOrderApi.fetchOrderDetail({ order_id: order_id ?? '' });
    return present.pay_status && screen.isOnTop() ? navigationService.payRoute : undefined;
  });

  const saveRecord = () => zyOrderConfirmStore.saveOneOrderItemData({ ...order, id: order_id });

  /** The password goes to the server and nowhere else: the store would keep it with its request. */
  const payFromWallet = async (pay_password: string) => {
    try {
      await makerOrderApi.getPayInfo({ ...order, order_id, payment_type: 1, pay_method: 1, pay_password });
    } catch (error) {
      Toast.errorHandle(error);
      return;
    }
    Toast.show('支付成功');
    setLayer(undefined);
    await pause();
    saveRecord();
    navigationService.payRoute();
  };

  const payByAlipay = async () => {
    const request = { ...order, payment_type: 2, pay_method: 1, pay_password: '' };
    const orderText = await zyOrderConfirmStore.toPay<string>(request, { needDecrypt: false });
    saveRecord();
    if (!orderText || !screen.isOnTop()) return;
    setIsHandedOff(true);
    payBridge.alipay(orderText, () => {});
  };

  const payByWeChat = async () => {
    const request = { ...order, payment_type: 3, pay_method: 2, pay_password: '' };
    const answer = await zyOrderConfirmStore.toPay<WxPayAnswer>(request);
    saveRecord();
    if (!answer || !screen.isOnTop()) return;
    setIsHandedOff(true);
    handToWeChat(answer);
  };

  const submit = async (password = '') => {
    if (busy.current) return;
    if (method === wallet && money(balance).eq(0)) return Toast.show('请选择支付方式');
    busy.current = true;
    if (method === wallet) await payFromWallet(password);
    else await (method === alipay ? payByAlipay() : payByWeChat());
    busy.current = false;
  };

  const press = () => {
    if (busy.current) return;
    if (method !== wallet || !needsPassword) return void submit();
    if (money(payment).gt(money(balance))) Toast.show('余额不足，请选择其他支付方式');
    else setLayer('password');
  };

  // Whole hours are not shown.
  const time = `${twoDigits(Math.floor(left / 60) % 60)}:${twoDigits(left % 60)}`;
  return (
    <CashierFrame
      title="收银台"
      button="立即支付"
      onPay={press}
      layer={layer}
      onLayer={setLayer}
      onPassword={password => void submit(password)}
      onLeave={leave}
    >
      <View style={styles.card}>
        <Text style={styles.price}>{`¥ ${roundMoney(payment)}`}</Text>
        <Text style={styles.time}>{`剩余支付时间 ${time}`}</Text>
      </View>
      <PayMethodChooser balance={balance} price={payment} paymentSwitch={paymentSwitch} show={method} changeshow={setMethod} />
    </CashierFrame>
  );
}

const styles = StyleSheet.create(
  px2dp({
    card: { margin: 20, marginBottom: 0, paddingVertical: 50, borderRadius: 12, alignItems: 'center', backgroundColor: colors.elbg },
    price: { fontSize: 30, fontWeight: 'bold' },
    time: { marginTop: 16, fontSize: 13, color: colors.content },
  }),
);
