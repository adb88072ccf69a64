import { hostApp } from '~/host/app';
import { Diment, statusBarHeight } from '~/host/metrics';
import { px2dp } from '~/theme/px2dp';

/** Of a player that stands in a page. */
export const screenWidth = Diment.size.width - px2dp._px2dp(40);
export const defaultVideoHeight = (9 * screenWidth) / 16;

const isIPhoneX = hostApp.os === 'ios' && statusBarHeight() > 20;

/** In landscape the notch cuts into the film's side. */
export const notchInset = isIPhoneX ? 44 : 0;
