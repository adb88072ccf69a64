/*
 * Plays the chat SDK in a browser: calls are recorded with their arguments through hostControl,
 * and opening a chat shows a notice in place of a screen.
 */
import { hostControl } from '~/host/control';
import { notice } from '../notice';
import type { RongCloud } from './types';

const record = (method: keyof RongCloud, ...args: unknown[]) => hostControl.call(`rongCloud.${method}`, args, undefined);

export const rongCloud: RongCloud = {
  connectRongCloud(token, done) {
    record('connectRongCloud', token);
    // The answer comes a microtask later, not inside the call, and carries no arguments.
    Promise.resolve().then(() => done());
  },
  rongCloudCurrentUserId: (...users) => record('rongCloudCurrentUserId', ...users),
  rongCloudRefreshUserInfoCache: (a, b, c) => record('rongCloudRefreshUserInfoCache', a, b, c),
  openPrivateChatPage(targetId, title) {
    record('openPrivateChatPage', targetId, title);
    notice(`打开与 ${title} 的聊天`);
  },
  rongCloudDisconnect: () => record('rongCloudDisconnect'),
};
