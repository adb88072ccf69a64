/*
 * Passes payments to the native module ZarqPay and its events to listeners.
 */
import { nativeModule, onNativeEvent } from '../nativeModule';
import type { ZarqPay } from './types';

const name = 'ZarqPay';
/**
 * The fallbacks avoid the values that mean paid, "9000" and 0, so a cashier can't take them for a
 * payment.
 */
const module = nativeModule<Omit<ZarqPay, 'on'>>(name, {
  alipay: (_orderText, done) => done({ resultStatus: '4000' }),
  wxPay: (_request, done) => done({ errCode: -1 }),
});

export const zarqPay: ZarqPay = {
  alipay: (orderText, done) => module.alipay(orderText, done),
  wxPay: (request, done) => module.wxPay(request, done),
  openMiniProgramUserName: (...program) => module.openMiniProgramUserName(...program),
  on: (event, listener) => onNativeEvent(name, event, listener),
};
