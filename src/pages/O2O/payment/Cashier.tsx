import { useRef, useState } from 'react';
import { CashierFrame, type CashierLayer } from '~/component/payment/CashierFrame';
import { firstMethod, handToWeChat, type PayMethod, paymentSwitch } from '~/component/payment/payMethods';
import { usePaymentReturn } from '~/component/payment/usePaymentReturn';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { payBridge } from '~/native/payBridge';
import type { WxPayAnswer } from '~/services/otoOrderApi';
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
  const [layer, setLayer] = useState<CashierLayer>();
  const [isHandedOff, setIsHandedOff] = useState(false);
  const isBusy = useRef(false);
  const lastPress = useRef(Number.NEGATIVE_INFINITY);

  const finish = () => {
    setIsHandedOff(false);
    setLayer(undefined);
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
      if (method === wallet && needsPassword && screen.isOnTop()) setLayer('password');
    }
    isBusy.current = false;
  };

  const press = () => {
    if (isBusy.current || Date.now() - lastPress.current < pressLock) return;
    if (method === undefined) return Toast.show('请选择支付方式');
    const isTooLow = method === wallet && money(balance).lt(money(price));
    if (isTooLow && needsPassword) return Toast.show('余额不足，请选择其他支付方式');
    if (isTooLow && lowBalanceText) return Toast.show(lowBalanceText);
    if (method === wallet && needsPassword) return setLayer('password');
    lastPress.current = Date.now();
    void submit();
  };

  return (
    <CashierFrame
      title="支付"
      button={`￥${plainMoney(price)}\u2003确认支付`}
      onPay={press}
      layer={layer}
      onLayer={setLayer}
      onPassword={password => void submit(password)}
      onLeave={() => {
        setIsHandedOff(false);
        order.onLeave();
      }}
    >
      <PayMethodList balance={balance} price={price} payType={payType} show={method} changeshow={setMethod} />
    </CashierFrame>
  );
}
