/*
 * Plays the Taobao SDK in a browser: calls are recorded through hostControl, and a notice tells
 * what would have opened.
 */
import { settings } from '~/config/settings';
import { hostControl } from '~/host/control';
import { notice } from '../notice';
import type { ToviAlbc } from './types';

/**
 * A relative address resolves against `baseUrl` and so gets the app server's host; an absolute one
 * keeps its own.
 */
const hostOf = (url: string) => new URL(url, settings.baseUrl).hostname;

export const toviAlbc: ToviAlbc = {
  authByUrl(url) {
    hostControl.call('toviAlbc.authByUrl', [url], undefined);
    notice(`打开淘宝 ${url}`);
    // To the sandbox server a visit of its binding page binds the user's account.
    if (hostOf(url) === hostOf(settings.baseUrl)) void fetch(url, { mode: 'no-cors' }).catch(() => {});
  },
  openShopCar() {
    hostControl.call('toviAlbc.openShopCar', [], undefined);
    notice('打开淘宝购物车');
  },
  getCoupon(argument) {
    notice('打开淘宝优惠券');
    return hostControl.call('toviAlbc.getCoupon', [argument], undefined);
  },
};
