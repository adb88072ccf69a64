import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { payBridge } from '~/native/payBridge';
import { ToviShare } from '~/native/ToviShare';
import type { WxPayAnswer } from '~/services/otoOrderApi';

/** 0 the wallet, 1 Alipay, 2 WeChat. */
export type PayMethod = 0 | 1 | 2;

export interface PaymentSwitch {
  balance: boolean;
  alipay: boolean;
  wechat: boolean;
}

/** What the operator has switched on. */
export function paymentSwitch(): PaymentSwitch {
  const { balance_payment, alipay_payment, wechat_payment } = appStore.appConfig.payment;
  return { balance: balance_payment === 'true', alipay: alipay_payment === 'true', wechat: wechat_payment === 'true' };
}

/** A method that the operator has switched off must not be the one chosen unseen. */
export const firstMethod = ({ balance, alipay, wechat }: PaymentSwitch): PayMethod | undefined =>
  balance ? 0 : alipay ? 1 : wechat ? 2 : undefined;

const weChat = '1';

/** Hands a payment to WeChat, where it is installed. Only the server knows whether it came through. */
export const handToWeChat = (
  { partnerid: partnerId, prepayid: prepayId, noncestr: nonceStr, timestamp: timeStamp, ...rest }: WxPayAnswer,
  onMissing: () => void = noop,
) =>
  ToviShare.isInstallPlatform(weChat, (_, isInstalled) => {
    if (!isInstalled) {
      Toast.show('您当前未安装微信，请下载微信再支付');
      return onMissing();
    }
    payBridge.wxPay({ partnerId, prepayId, package: rest.package, nonceStr, timeStamp, sign: rest.sign }, () => {});
  });
