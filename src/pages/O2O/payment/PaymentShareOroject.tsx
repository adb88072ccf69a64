import { useRef, useState } from 'react';
import { Cashier } from '~/component/payment/Cashier';
import { useBalance } from '~/component/payment/useBalance';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { getProjectDetail, type WxPayAnswer } from '~/services/otoOrderApi';
import type { Amount } from '~/services/userCenterTypes';
import { isNewTotal } from '~/stores/isNewTotal';
import { localOrdersChanged } from '~/utils/appEvents';
import { isRecord } from '~/utils/checks';
import { serverFault } from '~/utils/failureText';
import { money } from '~/utils/money';
import { fromJson } from '~/utils/replies';
import { projectOrderApi } from '../project/projectOrderApi';
import { amountDue, paidInstalments } from '../project/projectRules';

interface PaymentShareOrojectParams {
  order_no: string;
  /** What is due now. */
  price: Amount;
  order_id: number;
  /** "detail": opened from the project's own screen. */
  pageType?: string;
}

const paid = 2;

const readPaid = async (order_id: number) => paidInstalments(await getProjectDetail({ order_id }));

/** Takes the payment of a shared project's order, or of its next instalment. */
export default function PaymentShareOroject({ route }: { route: { params: PaymentShareOrojectParams } }) {
  const screen = useScreen();
  const { order_no, order_id, pageType } = route.params;
  const [price, setPrice] = useState(route.params.price);
  const wallet = useBalance();
  /** Of the payment in another app. */
  const tr_no = useRef('');
  const paidBefore = useRef<number>(undefined);

  const ask = async (pay_method: number) => {
    const payment = await projectOrderApi.projectToPay({ order_no, password: '', pay_method });
    tr_no.current = payment.tr_no;
    return payment.str;
  };

  const payFromBalance = async (password: string) => {
    // If the answer gets lost, only this tells whether the instalment was paid; a second payment would be for the next one.
    paidBefore.current ??= await readPaid(order_id);
    tr_no.current = '';
    await projectOrderApi.projectToPay({ order_no, password, pay_method: 4 });
  };

  /** The shop may have changed the last instalment since the order was listed. */
  const isSeen = async () => {
    // Paid, though its answer got lost: the cashier finds out.
    if ((await readPaid(order_id)) > (paidBefore.current ?? Number.POSITIVE_INFINITY)) return true;
    const order = await projectOrderApi.customerProject({ order_id });
    const due = amountDue(order);
    if (order.final_pay || money(due).lte(0) || !isNewTotal(price, due)) return true;
    setPrice(due);
    return false;
  };

  const isPaid = async () => {
    if (!tr_no.current) {
      const now = await readPaid(order_id);
      paidBefore.current ??= now;
      return now > paidBefore.current;
    }
    const status = await projectOrderApi.projectOrderStatus({ tr_no: tr_no.current }).catch(error => {
      // The cashier passes over it after a return from the payment app.
      Toast.errorHandle(error);
      throw error;
    });
    if (status !== paid) return false;
    Toast.show('支付成功', { duration: 1000 });
    return true;
  };

  return (
    <Cashier
      price={price}
      {...wallet}
      prepare={isSeen}
      payFromBalance={payFromBalance}
      askAlipay={() => ask(1)}
      askWeChat={async () => {
        const text = await ask(2);
        const request = fromJson(text);
        if (text && !isRecord(request)) throw { message: serverFault };
        return request as WxPayAnswer | undefined;
      }}
      isPaid={isPaid}
      tellPaid={() => localOrdersChanged()}
      onPaid={() => screen.replace('OtoPaySuccess', { order_id, business_type: 'share_project', pageType })}
      onLeave={() => (pageType === 'detail' ? screen.close() : screen.replace('ShareDetailOrder', { id: order_id }))}
    />
  );
}
