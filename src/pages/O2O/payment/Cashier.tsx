import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { KitGradientConfirmDialog } from '~/component/modals/KitGradientConfirmDialog';
import { PayPasswordModal } from '~/component/modals/PayPasswordModal';
import { firstMethod, handToWeChat, type PayMethod, paymentSwitch } from '~/component/payment/payMethods';
import { usePaymentReturn } from '~/component/payment/usePaymentReturn';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useBackKey } from '~/feedback/useBackKey';
import { payBridge } from '~/native/payBridge';
import type { WxPayAnswer } from '~/services/otoOrderApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { type Amount, money, plainMoney } from '~/utils/money';
import { PayMethodList } from './PayMethodList';

const wallet = 0;
/** A press of the button is followed by no other for so long. */
const pressLock = 2000;

export interface CashierProps {
  price: Amount;
  balance: Amount;
  needsPassword: boolean;
  /** What is said when the balance is too low and no password is asked for. Without it the server decides. */
  lowBalanceText?: string;
  payFromBalance: (password: string) => Promise<unknown>;
  /** Fulfil with what the payment app is handed; with nothing when there is nothing to hand over. */
  askAlipay: () => Promise<string | undefined>;
  askWeChat: () => Promise<WxPayAnswer | undefined>;
  /** Asks the server after a return from the payment app. */
  isPaid: () => Promise<boolean>;
  onPaid: () => void;
  onLeave: () => void;
}

/** The cashier of local life. Its owner knows the order, and where the buyer goes from here. */
export function Cashier({ price, balance, needsPassword, lowBalanceText, ...order }: CashierProps) {
  const screen = useScreen();
  const [payType] = useState(paymentSwitch);
  const [method, setMethod] = useState<PayMethod | undefined>(() => firstMethod(payType));
  const [open, setOpen] = useState<'password' | 'leave'>();
  const [isHandedOff, setIsHandedOff] = useState(false);
  const isBusy = useRef(false);
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  const close = () => setOpen(undefined);
  const askToLeave = () => setOpen('leave');
  useBackKey(() => {
    askToLeave();
    return true;
  });

  const finish = () => {
    setIsHandedOff(false);
    close();
    order.onPaid();
  };
  usePaymentReturn(isHandedOff, async () => ((await order.isPaid()) ? finish : undefined));

  const payFromBalance = async (password: string) => {
    await order.payFromBalance(password);
    Toast.show('支付成功', { duration: 1000 });
    await new Promise(seen => setTimeout(seen, 500));
    finish();
  };

  const payByApp = async () => {
    const request = await (method === 1 ? order.askAlipay() : order.askWeChat());
    if (!screen.isOnTop()) return;
    setIsHandedOff(true);
    if (typeof request === 'string') payBridge.alipay(request, () => {});
    else if (request) handToWeChat(request);
  };

  /** One payment at a time: a password typed while one runs is dropped, one typed after a refusal is not. */
  const submit = async (password = '') => {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      await (method === wallet ? payFromBalance(password) : payByApp());
    } catch (error) {
      Toast.errorHandle(error);
      if (method === wallet && needsPassword && screen.isOnTop()) setOpen('password');
    }
    isBusy.current = false;
  };

  const press = () => {
    if (isBusy.current || Date.now() - lastPress.current < pressLock) return;
    if (method === undefined) return Toast.show('请选择支付方式');
    const isTooLow = method === wallet && money(balance).lt(money(price));
    if (isTooLow && needsPassword) return Toast.show('余额不足，请选择其他支付方式');
    if (isTooLow && lowBalanceText) return Toast.show(lowBalanceText);
    if (method === wallet && needsPassword) return setOpen('password');
    lastPress.current = Date.now();
    void submit();
  };

  return (
    <SafeAreaView>
      <Header title="支付" onBack={askToLeave} containerStyle={styles.white} />
      <ScrollView>
        <PayMethodList balance={balance} price={price} payType={payType} show={method} changeshow={setMethod} />
      </ScrollView>
      <Button text={`￥${plainMoney(price)}\u2003确认支付`} onPress={press} style={styles.button} textStyle={styles.buttonText} />

      <PayPasswordModal
        visible={open === 'password'}
        title="请输入支付密码"
        onComplete={password => void submit(password)}
        onHide={close}
        onBack={askToLeave}
      />
      <KitGradientConfirmDialog
        isVisible={open === 'leave'}
        title="确认要离开？"
        content="您的订单还未完成支付，请尽快完成支付。"
        confimText="继续支付"
        cancelText="确认取消"
        onBackdropPress={close}
        onConfirmButtonPress={close}
        onCancelButtonPress={() => {
          close();
          setIsHandedOff(false);
          order.onLeave();
        }}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    button: { borderRadius: 0, height: 100, backgroundColor: colors.theme },
    buttonText: { fontSize: 17, color: colors.elbg },
  }),
);
