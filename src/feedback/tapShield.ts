import type { GestureResponderEvent, ViewProps } from 'react-native';
import { navigationRef } from '~/core/navigationRef';
import { dropClicks } from './dropClicks';
import { overlay } from './overlay/overlay';

const doubleTapTime = 350;
const fingerWidth = 25;

/** The last tap that counted, and what it met. */
let last = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY, ground: '' };
let isStray = false;
let moves = 0;

/** Names what a tap meets. Bottom tabs, toasts and busy overlays make no difference. */
const groundNow = () => [navigationRef.current?.getRootState()?.routes.at(-1)?.key, overlay.topPanel(), moves].join();

/**
 * The second tap of a double tap must not press what the first one brought up. On an unchanged screen both count.
 * The time is the event's own (browsers: `timeStamp`), not the clock's: a tap made while a screen is drawn comes late.
 */
function judge({ nativeEvent: { pageX: x, pageY: y, timestamp: time } }: GestureResponderEvent) {
  const ground = groundNow();
  const isDouble = time - last.time < doubleTapTime && Math.hypot(x - last.x, y - last.y) < fingerWidth;
  isStray = isDouble && ground !== last.ground;
  if (!isStray) last = { x, y, time, ground };
}

/**
 * For the view around the whole app. A stray tap is offered to no view, so nothing is pressed. This view doesn't take it
 * either, or Android would keep the lists below from scrolling. Screen readers and keys press by another way.
 */
export const tapShield: ViewProps = {
  onStartShouldSetResponderCapture(event) {
    judge(event);
    if (isStray) event.stopPropagation();
    return false;
  },
};

// In browsers a press is a click, whoever took the touch.
dropClicks(() => isStray);

/**
 * For what changes under the finger without a new screen, dialog or sheet, like the row after a deleted one: the second
 * tap of a double tap then does nothing.
 */
export function movedUnderFinger() {
  moves += 1;
}
