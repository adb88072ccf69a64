import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { payBridge } from '~/native/payBridge';
import { makerOrderApi } from '~/services/makerOrderApi';
import type { PayRequest } from '~/services/mallOrderTypes';
import { appEvents } from '~/utils/appEvents';
import { pause } from '~/utils/pause';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

type Order = Pick<PayRequest, 'order_no' | 'order_type'> & { order_id: number | string };

/** A payment's news take this long to reach the server, and Alipay's own answer to reach the app. */
const newsTime = 1000;

/** Fulfils with whether the order is paid, once its buyer has come back to the app. `end` stops the wait. */
function buyerReturns(order_id: Order['order_id']) {
  let end = () => {};
  const isPaid = new Promise<boolean>((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const unsubscribe = appEvents.on('TOVIPayBackNotif', () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        unsubscribe();
        makerOrderApi.fetchOrderDetail({ order_id }).then(({ pay_status }) => resolve(Boolean(pay_status)), reject);
      }, newsTime);
    });
    end = () => {
      unsubscribe();
      clearTimeout(timer);
    };
  });
  return { isPaid, end };
}

async function showResult() {
  Toast.show('支付成功');
  await pause(1000);
  navigationService.payRoute();
}

/**
 * Pays an order by instalments, which only Alipay does. A paid one ends on the payment's result. Fulfils with whether it
 * was paid, or with nothing when the server refused it or can't tell.
 */
export async function toAliPay({ order_no, order_type, order_id }: Order): Promise<boolean | undefined> {
  const request = { order_no, order_type, payment_type: 2, pay_method: 1, pay_password: '' };
  const orderText = await zyOrderConfirmStore.toPay<string>(request, { needDecrypt: false });
  if (!orderText) return undefined;
  // Alipay may never answer: the server decides then.
  const returned = buyerReturns(order_id);
  const answer = new Promise<boolean>(done => payBridge.alipay(orderText, ({ resultStatus }) => done(resultStatus === '9000')));
  const isPaid = await Promise.race([answer, returned.isPaid]).catch(error => {
    Toast.errorHandle(error);
    return undefined;
  });
  returned.end();
  if (isPaid) await showResult();
  else {
    if (isPaid === false) Toast.show('支付失败');
    void answer.then(async isPaidAfterAll => {
      if (isPaidAfterAll) await showResult();
    });
  }
  return isPaid;
}
