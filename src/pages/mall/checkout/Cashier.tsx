/*
 * Fits the common cashier to a mall order: it supplies the amount card, the method chooser and the
 * requests for each way to pay. The order and its payment data must be in `zyOrderConfirmStore`
 * before this mounts. The wallet pays with one request that carries the password, while Alipay and
 * WeChat payments first fetch what the app needs and are later confirmed through `isPaid`. Once
 * paid, the order's record is saved before the result route opens.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Cashier as AnyCashier } from '~/component/payment/Cashier';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { useSecondsLeft } from '~/core/useSecondsLeft';
import type { CallHeaders } from '~/http/types';
import { makerOrderApi } from '~/services/makerOrderApi';
import type { WxPayAnswer } from '~/services/otoOrderApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { twoDigits } from '~/utils/format';
import { type Amount, money, roundMoney } from '~/utils/money';
import { PayMethodChooser } from './PayMethodChooser';
import { requestPayment } from './requestPayment';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

/** Takes the payment of the order that `zyOrderConfirmStore` holds. `tagfrom` 1: its confirmation lies below. */
export default function Cashier({ route }: { route: { params?: { tagfrom?: number } } }) {
  const screen = useScreen();
  // Copied once on mount: if the store takes another order later, this cashier keeps paying the
  // one it was opened for.
  const [{ orderInfo, payinfo }] = useState(() => {
    const { orderInfo, payinfo } = zyOrderConfirmStore;
    return { orderInfo, payinfo };
  });
  const { order_no = '', order_type = 0, order_id } = orderInfo;
  const { payment = 0, balance = 0 } = payinfo;
  // The requests for the payment apps identify the order by these two fields; the wallet request
  // adds `order_id`.
  const order = { order_no, order_type };

  const saveRecord = () => zyOrderConfirmStore.saveOneOrderItemData({ ...order, id: order_id });
  // Payment types 2 and 3 stand for Alipay and WeChat, 1 for the wallet. `finally` saves the
  // record whether the request succeeds or fails, and passes its result or rejection on.
  const askApp = <T,>(payment_type: number, pay_method: number, headers?: CallHeaders) =>
    requestPayment<T>({ ...order, payment_type, pay_method, pay_password: '' }, headers).finally(saveRecord);

  return (
    <AnyCashier
      title="收银台"
      head={<AmountCard payment={payment} seconds={Number(payinfo.remain_time) || 0} />}
      renderMethods={({ offered, chosen, onChoose }) => (
        <PayMethodChooser balance={balance} price={payment} paymentSwitch={offered} show={chosen} changeshow={onChoose} />
      )}
      button="立即支付"
      price={payment}
      balance={balance}
      needsPassword={Number(payinfo.is_pay_password) === 1}
      lowBalanceText={money(balance).eq(0) ? '请选择支付方式' : undefined}
      lastResort={0}
      successTime={1000}
      payFromBalance={pay_password =>
        // The password goes to the server and nowhere else: the store would keep it with its request.
        requestPayment({ ...order, order_id, payment_type: 1, pay_method: 1, pay_password })
      }
      askAlipay={() => askApp<string>(2, 1, { needDecrypt: false })}
      askWeChat={() => askApp<WxPayAnswer>(3, 2)}
      isPaid={async () => {
        // Without an id the server can't be asked, so the order counts as unpaid.
        if (order_id === undefined) return false;
        const { pay_status } = await makerOrderApi.fetchOrderDetail({ order_id });
        return Boolean(pay_status);
      }}
      tellPaid={() => appEvents.emit('RefreshZYOrderList', {})}
      onPaid={() => {
        // Comes before the route change, so the record is in place when the result opens.
        saveRecord();
        navigationService.payRoute();
      }}
      onLeave={() => {
        if (route.params?.tagfrom === 1) screen.close('OrderOKPages', 'ZYLuckOrderConfirm');
        else screen.close();
      }}
    />
  );
}

/** Ticks by itself: the cashier around it rests. */
function AmountCard({ payment, seconds }: { payment: Amount; seconds: number }) {
  // 3725 seconds give floor(3725 / 60) = 62 minutes, of which 62 % 60 = 2 stay, and 3725 % 60 = 5
  // seconds: 02:05. A missing `remain_time` arrives here as 0.
  const left = useSecondsLeft(seconds);
  // Whole hours are not shown.
  const time = `${twoDigits(Math.floor(left / 60) % 60)}:${twoDigits(left % 60)}`;
  return (
    <View style={styles.card}>
      <Text style={styles.price}>{`¥ ${roundMoney(payment)}`}</Text>
      <Text style={styles.time}>{`剩余支付时间 ${time}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    card: { margin: 20, marginBottom: 0, paddingVertical: 50, borderRadius: 12, alignItems: 'center', backgroundColor: colors.elbg },
    price: { fontSize: 30, fontWeight: 'bold' },
    time: { marginTop: 16, fontSize: 13, color: colors.content },
  }),
);
