/*
 * Plays Alipay and WeChat payments in a browser, paid by default. Both go through one function,
 * which after a pause gives the answer to the callback, repeats it as an event on Android and last
 * reports the app as active.
 */
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { notice } from '../notice';
import type { AliPayAnswer, WxPayAnswer, ZarqPay } from './types';

/** How long the user is away in the payment app. */
const away = 300;

function pay<Answer>(call: string, event: string, paid: Answer, request: unknown, done: (answer: Answer) => void) {
  // The answer is settled when the payment starts; only its delivery waits.
  const answer = hostControl.call(`zarqPay.${call}`, [request], paid);
  setTimeout(() => {
    done(answer);
    if (hostApp.os === 'android') hostControl.emit(`zarqPay.${event}`, answer);
    // Back from the other app: cashiers now ask the server about the order.
    hostControl.emit('app.state', 'active');
  }, away);
}

export const zarqPay: ZarqPay = {
  alipay(orderText, done) {
    notice('支付宝付款');
    pay<AliPayAnswer>('alipay', 'AliPayResult', { resultStatus: '9000' }, orderText, done);
  },
  wxPay(request, done) {
    notice('微信付款');
    pay<WxPayAnswer>('wxPay', 'WXPayResult', { errCode: 0 }, request, done);
  },
  openMiniProgramUserName(userName, path, miniType, extra, done) {
    hostControl.call('zarqPay.openMiniProgramUserName', [userName, path, miniType, extra], undefined);
    notice(`打开微信小程序 ${path}`);
    // No time away is played here: the callback follows in a microtask, and no app state is
    // emitted.
    Promise.resolve().then(() => done());
  },
  on: (event, listener) => hostControl.on(`zarqPay.${event}`, listener),
};
