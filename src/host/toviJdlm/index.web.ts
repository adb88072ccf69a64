/*
 * Plays the JD SDK in a browser: it answers 200 by default, and only that code shows the notice.
 */
import { hostControl } from '~/host/control';
import { notice } from '../notice';
import type { ToviJdlm } from './types';

export const toviJdlm: ToviJdlm = {
  openJdAppByUrl(url, done) {
    const [code, message] = hostControl.call<[number, string]>('toviJdlm.openJdAppByUrl', [url], [200, '']);
    if (code === 200) notice(`打开京东 ${url}`);
    Promise.resolve().then(() => done(code, message));
  },
};
