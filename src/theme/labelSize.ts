import { px2dp } from './px2dp';

/** For texts in boxes that narrow with the window: as given at the common width, smaller on narrow phones, never larger. */
export const labelSize = (size: number) => Math.min(size, px2dp._px2dp(size, 375));
