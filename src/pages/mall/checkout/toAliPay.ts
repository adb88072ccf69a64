import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { payBridge } from '~/native/payBridge';
import type { PayRequest } from '~/services/mallOrderTypes';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

/**
 * Pays an order by instalments, which only Alipay does. A paid one ends on the payment's result. Fulfils with whether it
 * was paid, or with nothing when the server refused it.
 */
export async function toAliPay({ order_no, order_type }: Pick<PayRequest, 'order_no' | 'order_type'>): Promise<boolean | undefined> {
  const request = { order_no, order_type, payment_type: 2, pay_method: 1, pay_password: '' };
  const orderText = await zyOrderConfirmStore.toPay<string>(request, { needDecrypt: false });
  if (!orderText) return undefined;
  const { resultStatus } = await new Promise<{ resultStatus: string }>(done => payBridge.alipay(orderText, done));
  const isPaid = resultStatus === '9000';
  Toast.show(isPaid ? '支付成功' : '支付失败');
  if (isPaid) {
    await new Promise(seen => setTimeout(seen, 1000));
    navigationService.payRoute();
  }
  return isPaid;
}
