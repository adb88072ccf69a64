import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { Cashier } from '~/component/payment/Cashier';
import { useBalance } from '~/component/payment/useBalance';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import type { WxPayAnswer } from '~/services/otoOrderApi';
import type { Amount } from '~/services/userCenterTypes';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { localOrdersChanged } from '~/utils/appEvents';
import { isRecord } from '~/utils/checks';
import { serverFault } from '~/utils/failureText';
import { fromJson } from '~/utils/replies';
import { projectOrderApi } from './projectOrderApi';

interface PaymentShareOrojectParams {
  order_no: string;
  /** What is due now. */
  price: Amount;
  order_id: number;
  /** "detail": opened from the project's own screen. */
  pageType?: string;
}

const paid = 2;

/** Takes the payment of a shared project's order, or of its next instalment. */
export default observer(function PaymentShareOroject({ route }: { route: { params: PaymentShareOrojectParams } }) {
  const screen = useScreen();
  const { order_no, price, order_id, pageType } = route.params;
  const balance = useBalance();
  const tr_no = useRef('');
  useEffect(() => void userStore.getUserInfo(), []);
  useKnownUser();

  const ask = async (pay_method: number) => {
    const payment = await projectOrderApi.projectToPay({ order_no, password: '', pay_method });
    tr_no.current = payment.tr_no;
    return payment.str;
  };

  const isPaid = async () => {
    const status = await projectOrderApi.projectOrderStatus({ tr_no: tr_no.current }).catch(Toast.errorHandle);
    if (status !== paid) return false;
    Toast.show('支付成功', { duration: 1000 });
    return true;
  };

  return (
    <Cashier
      price={price}
      balance={balance}
      needsPassword={userStore.userinfo.has_pay_password}
      payFromBalance={password => projectOrderApi.projectToPay({ order_no, password, pay_method: 4 })}
      askAlipay={() => ask(1)}
      askWeChat={async () => {
        const text = await ask(2);
        const request = fromJson(text);
        if (text && !isRecord(request)) throw { message: serverFault };
        return request as WxPayAnswer | undefined;
      }}
      isPaid={isPaid}
      onPaid={() => {
        localOrdersChanged();
        screen.replace('OtoPaySuccess', { order_id, business_type: 'share_project', pageType });
      }}
      onLeave={() => (pageType === 'detail' ? screen.close() : screen.replace('ShareDetailOrder', { id: order_id }))}
    />
  );
});
