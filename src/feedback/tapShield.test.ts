import { createElement } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { overlay } from './overlay/overlay';
import { movedUnderFinger, tapShield } from './tapShield';

let time = 0;

/** Whether a tap so many ms after the last one, and that far from the usual place, reaches anything. */
function tap(wait: number, aside = 0) {
  time += wait;
  const stopPropagation = jest.fn();
  const event = { nativeEvent: { pageX: 100 + aside, pageY: 100, timestamp: time }, stopPropagation };
  // Whoever took the touch would keep lists from scrolling.
  expect(tapShield.onStartShouldSetResponderCapture?.(event as unknown as GestureResponderEvent)).toBe(false);
  return stopPropagation.mock.calls.length === 0;
}

const open = (layer: Parameters<typeof overlay.mount>[1]) => overlay.mount(createElement('dialog'), layer, { animated: true });

test('a double tap counts twice on the same screen, and once where the first tap changed it', () => {
  tap(1000);
  expect(tap(100)).toBe(true);
  const toasts = [open('toast'), open('busy')];
  expect(tap(100)).toBe(true);
  const dialog = open('dialog');
  expect([tap(100), tap(100), tap(200)]).toEqual([false, false, true]); // it can't be held off by tapping on
  const sheet = open('sheet'); // below the dialog
  expect(tap(100)).toBe(true);
  dialog.destroy();
  expect(tap(100, 30)).toBe(true); // elsewhere: another finger
  movedUnderFinger();
  expect(tap(100, 20)).toBe(false);
  for (const { destroy } of [sheet, ...toasts]) destroy();
});
