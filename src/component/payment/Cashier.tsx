import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { workLeft } from '~/http/workLeft';
import { payBridge } from '~/native/payBridge';
import type { WxPayAnswer } from '~/services/otoOrderApi';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { type Amount, money, plainMoney } from '~/utils/money';
import { pause } from '~/utils/pause';
import { useStable } from '~/utils/useStable';
import { Button } from '../buttons/Button';
import { CashierFrame, type CashierLayer } from './CashierFrame';
import { PayMethodList } from './PayMethodList';
import { firstMethod, handToWeChat, type PayMethod, type PaymentSwitch, paymentSwitch } from './payMethods';
import { usePaymentReturn } from './usePaymentReturn';

const wallet = 0;
/** A press that pays without a password is followed by no other for so long. */
const pressLock = 2000;

const never = Number.NEGATIVE_INFINITY;

/** Since then the server may be at work on a payment from the wallet. A lost connection takes the cashier away; the next one waits, too. */
let atWorkSince = never;

export interface MethodRows {
  offered: PaymentSwitch;
  chosen?: PayMethod;
  onChoose: (method: PayMethod) => void;
}

export interface CashierProps {
  price: Amount;
  /** Nothing while it is on its way: a press then waits for `readBalance`. */
  balance?: Amount;
  readBalance?: () => Promise<Amount>;
  /** Whether the server asks for the payment password, where it has said so with the order. Otherwise the user's own record tells. */
  needsPassword?: boolean;
  /** What is said when the balance is too low and no password is asked for. Without it the server decides. */
  lowBalanceText?: string;
  /** Chosen when the operator offers no method at all. */
  lastResort?: PayMethod;
  /** Runs at each press, before the password or the payment app is asked, and may place the order. False, or a failure, ends the press. */
  prepare?: (method: PayMethod) => Promise<boolean>;
  payFromBalance: (password: string) => Promise<unknown>;
  /** Fulfil with what the payment app is handed; with nothing when there is nothing to hand over. */
  askAlipay: () => Promise<string | undefined>;
  askWeChat: () => Promise<WxPayAnswer | undefined>;
  /** Asks the server, after a return from the payment app and whenever a payment was refused or its answer lost. */
  isPaid: () => Promise<boolean>;
  /** Reloads what shows the order, wherever the buyer is by now. */
  tellPaid?: () => void;
  /** Leads to the result. Runs only while the buyer is at the cashier, if need be when they come back to it. */
  onPaid: () => void;
  onLeave: () => void;
  /** The buyer chose WeChat and doesn't have it, which is said already. The order is placed. */
  onNoWeChat?: () => void;

  title?: string;
  /** Above the methods. */
  head?: ReactNode;
  renderMethods?: (rows: MethodRows) => ReactNode;
  button?: string;
  /** In place of the button. */
  renderBar?: (pay: () => void) => ReactNode;
  /** The back key does nothing; otherwise it asks whether to leave, as the arrow does. */
  ignoresBackKey?: boolean;
  /** How long "支付成功" is seen before the result of a payment from the wallet. */
  successTime?: number;
}

/** Takes the payment of any order. Its owner knows the order, and where the buyer goes from here. */
export function Cashier({
  price,
  balance,
  readBalance,
  needsPassword,
  lowBalanceText,
  lastResort,
  title = '支付',
  head,
  renderMethods = ({ offered, chosen, onChoose }) => (
    <PayMethodList balance={balance} price={price} payType={offered} show={chosen} changeshow={onChoose} />
  ),
  button = `￥${plainMoney(price)}\u2003确认支付`,
  renderBar = pay => <Button text={button} onPress={pay} style={styles.button} textStyle={styles.buttonText} />,
  ignoresBackKey,
  successTime = 500,
  ...order
}: CashierProps) {
  const screen = useScreen();
  const [offered] = useState(paymentSwitch);
  const [method, setMethod] = useState(() => firstMethod(offered) ?? lastResort);
  const [layer, setLayer] = useState<CashierLayer>();
  const layerNow = useRef<CashierLayer>(undefined);
  const [isHandedOff, setIsHandedOff] = useState(false);
  const isBusy = useRef(false);
  const lastPayment = useRef(never);
  /** A payment from the wallet got no answer, or another app has it in hand: it may have been booked. */
  const isUnsure = useRef(workLeft(atWorkSince) > 0);

  const show = (next: CashierLayer) => {
    layerNow.current = next;
    setLayer(next);
  };

  /** Paid, and the buyer hasn't seen the result yet. */
  const hasResult = useRef(false);
  const showResult = useStable(() => {
    if (!hasResult.current) return;
    hasResult.current = false;
    order.onPaid();
  });
  useFocusEffect(showResult);

  const finish = () => {
    setIsHandedOff(false);
    show(undefined);
    order.tellPaid?.();
    hasResult.current = true;
    if (screen.isOnTop()) showResult();
  };
  usePaymentReturn(isHandedOff, async () => ((await order.isPaid()) ? finish : undefined));

  /** One thing at a time: a password typed while a payment runs is dropped, one typed after a refusal is not. */
  const runAlone = async (task: () => Promise<void>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    await task().catch(Toast.errorHandle);
    isBusy.current = false;
  };

  const showSuccess = async () => {
    Toast.show('支付成功', { duration: 1000 });
    show(undefined);
    await pause(successTime);
    finish();
  };

  /** Nothing is paid twice: as long as the server can't tell what became of the last payment, no order is placed and nothing sent. */
  const wasPaid = async () => {
    if (!isUnsure.current) return false;
    let isPaid = await order.isPaid();
    const rest = workLeft(atWorkSince);
    if (!isPaid && rest > 0) {
      await underLoading(pause(rest));
      if (!screen.isOnTop()) throw { message: '' };
      isPaid = await order.isPaid();
    }
    isUnsure.current = false;
    atWorkSince = never;
    if (isPaid) await showSuccess();
    return isPaid;
  };

  /** A payment is refused as well when an earlier one has come through meanwhile. */
  const unlessPaid = async (error: unknown) => {
    if (!(await order.isPaid().catch(() => false))) throw error;
    isUnsure.current = false;
    await showSuccess();
  };

  const payFromBalance = async (password = '') => {
    atWorkSince = Date.now();
    try {
      await order.payFromBalance(password);
      atWorkSince = never;
    } catch (error) {
      isUnsure.current = hasNoAnswer(error);
      if (workLeft(atWorkSince, error) === 0) atWorkSince = never;
      return unlessPaid(error);
    }
    await showSuccess();
  };

  const payByApp = async (app: PayMethod) => {
    let request: string | WxPayAnswer | undefined;
    try {
      request = await (app === 1 ? order.askAlipay() : order.askWeChat());
    } catch (error) {
      return unlessPaid(error);
    }
    if (!screen.isOnTop()) return;
    setIsHandedOff(true);
    isUnsure.current = true;
    if (typeof request === 'string') payBridge.alipay(request, () => {});
    else if (request) handToWeChat(request, order.onNoWeChat);
  };

  const payWithPassword = async (password: string) => {
    try {
      if (!(await wasPaid())) await payFromBalance(password);
    } catch (error) {
      if (screen.isOnTop() && layerNow.current !== 'leave') show('password');
      throw error;
    }
  };

  /** Whether the wallet asks for the password; nothing when it holds too little. */
  const checkWallet = async () => {
    const user = needsPassword === undefined && !userStore.isKnown ? await underLoading(userStore.known()) : userStore.userinfo;
    const asksPassword = needsPassword ?? user.has_pay_password;
    const held = balance ?? (readBalance && (await underLoading(readBalance())));
    const refusal = asksPassword ? '余额不足，请选择其他支付方式' : lowBalanceText;
    if (!refusal || money(held).gte(money(price))) return asksPassword;
    Toast.show(refusal);
    return undefined;
  };

  const press = async () => {
    if (Date.now() - lastPayment.current < pressLock) return;
    if (method === undefined) return Toast.show('请选择支付方式');
    if (await wasPaid()) return;
    const asksPassword = method === wallet && (await checkWallet());
    if (asksPassword === undefined) return;
    if (order.prepare && !(await underLoading(order.prepare(method)))) return;
    // The buyer may be leaving by now.
    if (!screen.isOnTop() || layerNow.current) return;
    if (asksPassword) return show('password');
    lastPayment.current = Date.now();
    await (method === wallet ? payFromBalance() : payByApp(method));
  };

  return (
    <CashierFrame
      title={title}
      bar={renderBar(() => void runAlone(press))}
      ignoresBackKey={ignoresBackKey}
      layer={layer}
      onLayer={show}
      onPassword={password => void runAlone(() => payWithPassword(password))}
      onLeave={() => {
        setIsHandedOff(false);
        order.onLeave();
      }}
    >
      {head}
      {renderMethods({ offered, chosen: method, onChoose: setMethod })}
    </CashierFrame>
  );
}

const styles = StyleSheet.create(
  px2dp({
    button: { borderRadius: 0, height: 100, backgroundColor: colors.theme },
    buttonText: { fontSize: 17, color: colors.elbg },
  }),
);
